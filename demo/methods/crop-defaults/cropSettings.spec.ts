// @vitest-environment node
import { expect, test } from 'vitest'
import { as } from '../../testing'
import { ago, audits, cropOf, HOUR, irrigationAdvice, plotRecord, world } from '../../world'
import { cropV2 } from '../farm-setup/cropV2'
import { frameworkIcons } from './icons'
import { cropTools } from './tools'
import { cropValues } from './values'

const staff = as('9000000032')
const reader = as('9000000036')
const crop = 'KIRVO_CROP_GRAPE'
const drip = { emitterSpacing: 1, lateralSpacing: 2, emitterCount: 2, efficiency: 90, flowRate: 4 }
/**
 * One band that covers every moisture from 0 upwards, so its contribution of 50 applies whatever
 * the plot measures.
 */
const band = { min: 0, max: 'ABOVE' as const, contribution: 50 }
const SANDY = 'KIRVO_SOIL_SANDY'
const soilOfPlot = { soilIdentifier: SANDY, soil: '', moistureInformation: [band] }

/** A vineyard, and a moment at which it wanted water. */
function dryVineyard() {
  // Plots on sandy soil are left out, since the test moves the plot to that soil later and needs
  // the move to matter.
  const vineyards = world.plots.find(
    (plot) => cropOf(plot)?.crop.cropIdentifier === crop && !!plot.dripDetails && plot.soil?.identifier !== SANDY,
  )
  // The last 30 days hour by hour, 720 moments from now backwards.
  const hours = Array.from({ length: 30 * 24 }, (_, hour) => ago(hour * HOUR))
  for (const plot of vineyards) {
    const at = hours.find((time) => irrigationAdvice(plot, time).required)
    if (at) return { plot, at }
  }
  // Fails with a clear message if the world has no dry moment, instead of letting the test go on
  // without a plot.
  throw new Error('No vineyard was dry within a month')
}

test('the water that growers are advised to give follows what staff keep', () => {
  const { plot, at } = dryVineyard()
  // Worked out anew at each call for the same plot and moment, so any difference comes from the
  // settings alone.
  const litres = () => irrigationAdvice(plot, at).litres
  const before = litres()
  // The depth is sent as text, and must still count as a number. Twice the water is expected, as
  // for a root zone twice as deep.
  cropValues.storeCropRootZoneDetail.call(staff, { cropName: crop, rootZoneDepth: '180' })
  expect(litres() / before).toBeCloseTo(2, 1)

  world.plots.update(plot._id, { soil: { identifier: SANDY, type: 'Sandy' } })
  cropValues.addSoilMoistureContributionInfoRecord.call(staff, soilOfPlot, 'add')
  // The contribution of 50 halves the doubled amount: 2 x 0.5 brings the ratio back to 1.
  expect(litres() / before).toBeCloseTo(1, 1)

  const cutoff = { cropIdentifier: crop, irrigationCutoffValue: 100_000 }
  // Adding a cutoff where the crop has one answers with an error object and does not throw; only
  // the flag 'updated' replaces the value.
  expect(cropValues.addIrrigationCutoff.call(staff, { ...cutoff, flag: 'added' })).toHaveProperty('error')
  expect(cropValues.addIrrigationCutoff.call(staff, { ...cutoff, flag: 'updated' })).toMatch('updated')
  // The need of the plot stays below so high a cutoff, so the same moment no longer calls for
  // water.
  expect(irrigationAdvice(plot, at).required).toBe(false)
  // The log keeps the value from before, 10, beside the new one.
  expect(audits.all().at(-1)!.details).toMatchObject({
    type: 'CROP_V2_IRRIGATION_CUTOFF',
    changeVector: { entity: { existingData: 10, irrigationCutoffValue: 100_000 } },
  })

  cropValues.addDripTimeInformation.call(staff, { cropIdentifier: crop, cropName: 'Grape', dripTime: 45 }, 'update')
  // The drip time set for the crop reaches the record of a single plot.
  expect(plotRecord(plot).crop?.dripTime).toBe(45)
  cropValues.storeSeasonStartDateDetail.call(staff, { cropName: crop, seasonStartDateIdentiifier: 'BUD_BURST' })
  // The two users read different languages, so each call shows both translations of the identifier
  // that staff stored.
  const starts = () => ['9000000002', '9000000011'].map((who) => cropV2.getSeasonStartIdentifier.call(as(who), crop))
  expect(starts()).toEqual(['Bud burst', 'कली फूटना'])
  cropValues.storeSeasonStartDateDetail.call(staff, { cropName: crop, seasonStartDateIdentiifier: 'PRUNING' })
  expect(starts()).toEqual(['Pruning', 'छँटाई'])
})

test('readers change nothing, and icons come from the own store alone', () => {
  // Wrapped in functions, so that each call runs inside its own expectation and one that fails
  // does not stop the others.
  const writes = [
    () => cropValues.storeCropRootZoneDetail.call(reader, { cropName: crop, rootZoneDepth: 1 }),
    () => cropValues.storeSeasonStartDateDetail.call(reader, { cropName: crop, seasonStartDateIdentiifier: 'X' }),
    () =>
      cropValues.addIrrigationCutoff.call(reader, { cropIdentifier: crop, irrigationCutoffValue: 1, flag: 'added' }),
    () => cropValues.addDripSystemInformation.call(reader, { ...drip, cropIdentifier: crop, cropName: '' }, 'update'),
    () => cropValues.addDripTimeInformation.call(reader, { cropIdentifier: crop, cropName: '', dripTime: 1 }, 'update'),
    () => cropValues.addSoilMoistureContributionInfoRecord.call(reader, soilOfPlot, 'update'),
    () => frameworkIcons.storeCropStageDetail.call(reader, { stageName: 'X' }),
    () => cropTools.triggerPestModel.call(reader, { cropIdentifier: 'KIRVO_CROP_APPLE', cropName: '' }),
  ]
  // The error must be 403: a refusal for a wrong value would not prove that the right was checked.
  for (const write of writes) expect(write).toThrow(expect.objectContaining({ error: 403 }))

  // The path looks like one of the own store, but the host is another.
  const iconUrl = 'https://elsewhere.example/uploads/icon.png'
  expect(() => frameworkIcons.storeCropIconDetail.call(staff, { cropIdentifier: crop, iconUrl })).toThrow(
    'upload_failed',
  )
  expect(cropTools.cropV2LocalizationListing.call(as('9000000001'))).toEqual({})
  // Staff may start the model, so what stops this call is the time since the last run for this
  // crop, as the message tells.
  expect(() => cropTools.triggerPestModel.call(staff, { cropIdentifier: crop, cropName: '' })).toThrow('last hour')
})
