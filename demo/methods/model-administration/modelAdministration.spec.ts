/*
 * Tests the staff calls for pest models: callers without the right to edit are refused, and an
 * uploaded sheet of chemicals becomes advice for the growers it is meant for. Handlers are run
 * through `call`, with a user made by `as` taking the place of `this`. The second test depends on
 * its order, since each upload adds to what the earlier ones left in the stores.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { SprayUploadRecord } from '../../../src/features/staff/model-administration/backend'
import { as } from '../../testing'
import { writeSpreadsheet } from '../../uploads/spreadsheet'
import { keep } from '../../uploads/store'
import { cropOf, pestModels, plots, productsFor, riskCategories, sprayConfigs, type Growing } from '../../world'
import { monitoring } from './monitoring'
import { pestModelAdministration as models } from './pestModels'
import { sprayAdministration as sprays } from './sprayConfigs'

afterEach(() => void vi.useRealTimers())

const editor = as('9000000032')
const viewer = as('9000000036')
const grower = as('9000000001')
const [model] = pestModels.all()
const { pestIdentifier, cropIdentifier } = model!
const chemicals = [
  ['Risk', 'Chemical', 'Organic'],
  ['LOW', 'Sulphur', ''],
  ['HIGH', 'Cymoxanil', 'Neem oil'],
]

test('who may look changes nothing, and growers see nothing', () => {
  const [config] = sprayConfigs.all()
  const window = { newValue: { cropIdentifier, cropName: '', startWindow: 1, stopWindow: 2 } }
  const interval = { pestType: 'FUNGAL', growthStageName: 'FLOWERING', pestMonitoringInterval: 4, crop: cropIdentifier }
  // Two callers times seven changes make 14 refusals. Each change is wrapped in a function so that
  // `expect` can catch what it throws.
  for (const who of [viewer, grower])
    for (const change of [
      () => models.submitPestModel.call(who, { ...model!, localisation: [] }),
      () => models.saveEditedPestModel.call(who, { pestIdentifier, data: { defaultMonitoringInterval: 1 } }),
      () => monitoring.updateRiskCategory.call(who, riskCategories.all()),
      () => monitoring.addNewPestMonitoringInterval.call(who, interval, 'added', undefined, ''),
      () => monitoring.updatePestMonitoringWindow.call(who, window),
      () => sprays.deactivateSprayConfig.call(who, { configId: config!._id, status: 'DEACTIVE' }),
      () => sprays.removeCropv2SprayConfig.call(who, config!),
    ])
      expect(change).toThrow('not allowed')
  expect(models.getPestModel.call(viewer, pestIdentifier)).toMatchObject({ model: { pestIdentifier } })
  expect(() => models.getPestModel.call(grower, pestIdentifier)).toThrow()
  expect(() => monitoring.getMonitoringWindows.call(grower)).toThrow()
})

test('a file of chemicals comes from the own store, is noted as sent by who sent it, and reaches its growers', () => {
  // The record names a wrong crop and a wrong sender on purpose; the stored configuration must
  // show the model's crop and the editor instead.
  const upload = (Location: string, target: object = { country: 'KENYA' }): SprayUploadRecord => ({
    awsResponse: { Location },
    uploadInfo: {
      uploadedOn: new Date(),
      cropIdentifier: 'other',
      uploadedBy: 'user-9000000001',
      pestIdentifier,
      ...target,
      fileName: 'a.xlsx',
    },
  })
  const queue = (Location: string, target?: object) =>
    sprays.queueCropV2SprayRecommendationExcelForParsing.call(editor, upload(Location, target))
  expect(() => queue('https://elsewhere.example/a.xlsx')).toThrow()
  // The fake clock has to be in place before anything is queued, so that timers set while queueing
  // are moved by the 40 seconds that follow.
  vi.useFakeTimers()
  const stored = keep({ name: 'a.xlsx', type: '', bytes: writeSpreadsheet(chemicals) })
  queue(stored)
  vi.advanceTimersByTime(40_000)
  expect(sprayConfigs.find(({ uploadInfo }) => uploadInfo.fileName === 'a.xlsx')[0]?.uploadInfo).toMatchObject({
    uploadedBy: 'user-9000000032',
    cropIdentifier,
  })

  const jadhav = cropOf(plots.get('plot-v2-grape')!)!
  // The copy differs in its customer alone, so a difference in advice can only come from whom the
  // upload was aimed at.
  const neighbour = { ...jadhav, customer: 'customer-godavari' }
  const advised = (grower: Growing) => productsFor(model!.watches!, grower).inorganicSpray
  expect([jadhav, neighbour].map(advised)).not.toContain('Cymoxanil')
  queue(stored, { customerId: jadhav.customer })
  vi.advanceTimersByTime(40_000)
  expect(advised(jadhav)).toBe('Cymoxanil')
  expect(advised(neighbour)).not.toBe('Cymoxanil')
  // The customer upload left the neighbour without the chemical; the one for the country must
  // reach him, and still not the plot checked last.
  queue(stored, { country: 'INDIA' })
  vi.advanceTimersByTime(40_000)
  expect(advised(neighbour)).toBe('Cymoxanil')
  expect(advised(cropOf(plots.get('plot-thompson')!)!)).not.toBe('Cymoxanil')
})
