// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import type { Component } from 'vue'
import { RemoteError } from '@/backend'
import { hasUnsaved, openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn, type Answers } from '@/testing'
import { show } from '@/testing/page'
import { takeBack } from '@/ui/overlays/backStack'
import SoilContributionPage from './crop-defaults/soils/SoilContributionPage.vue'
import SetPage from './first-framework/property/PropertyPage.vue'
import ModelPage from './model-administration/model-details/ModelPage.vue'
import { thresholds, weights } from './model-administration/models/parameters'
import MonitoringWindowPage from './model-administration/monitoring-window/MonitoringWindowPage.vue'
import RiskCategoriesPage from './model-administration/risk-categories/RiskCategoriesPage.vue'
import ColoursPage from './optimum-ranges/colours/ColoursPage.vue'
import ZonesPage from './seasons-ages-zones/zones/ZonesPage.vue'
import SetV2Page from './second-framework/property/PropertyPage.vue'

const params = { crop: 'GRAPE', variety: 'SONAKA', season: 's', ageId: 'a', zoneId: 'z', propertyId: 'p' }
/**
 * `stage('Bud', 0)` runs from "0" to "9", so that a stage starting at 10 follows without an
 * overlap.
 */
const stage = (stageName: string, start: number) => ({
  stageName,
  stageStartGDD: String(start),
  stageEndGDD: String(start + 9),
})
const risk = (_id: string, thresholdMin: number, thresholdMax: number) => ({
  _id,
  riskLevel: _id,
  thresholdMin,
  thresholdMax,
})
const monitored = (stopWindow: number) => ({
  cropIdentifier: 'BANANA',
  cropName: 'Banana',
  startWindow: 4,
  stopWindow,
})
const zone = (pincodes: string[]) => ({ _id: 'z', name: 'Hills', country: 'India', pincodes })
/**
 * Each number gets a range one wide: `clay(10, 35)` gives 10 from 0 to 1 and 35 from 1 to 2.
 */
const clay = (...contributions: number[]) => ({
  soilIdentifier: 'CLAY',
  soil: 'Clay',
  moistureInformation: contributions.map((contribution, at) => ({ min: at, max: at + 1, contribution })),
})
/**
 * The cast lets a case name just the block that it is about instead of a whole record.
 */
const set = (block: object) => ({ getCropPropertyBySeasonAgeZoneId: { _id: 'p', ...block } }) as Answers
const setV2 = (block: object) =>
  ({ getCropV2Variety: { configData: { cropIdentifier: 'GUAVA', ...block } } }) as Answers

/**
 * One editor and a change that comes in before it opens. `kept` has to occur in `now` but not in
 * `read`; otherwise the test would pass even if the editor worked with what the page had read.
 */
interface Case {
  page: Component
  props?: object
  /** What the page reads, and what is there once a colleague has changed it. */
  read: Answers
  now: Answers
  button: string
  /** Into the first field, where only a change is saved. */
  types?: string
  saves: keyof Answers
  /** Of the colleague's change. */
  kept: string
}
/**
 * `as const` keeps `saves` a literal; as a plain string it would no longer fit `keyof Answers`
 * once spread into a case.
 */
const ofSet = { page: SetPage, props: params, saves: 'updateCropVarietyProprtiesBySeasonAgeZone' } as const
const ofSetV2 = { page: SetV2Page, props: { propertyId: 'p' } }
/**
 * The same in both answers, so that `totalGDD` is the one difference.
 */
const amounts = { harvestType: 'single', baseTemperature: 8, enableChillingHours: false } as const

const cases: Record<string, Case> = {
  'growth stages': {
    ...ofSet,
    read: set({ stages: [stage('Bud', 0)] }),
    now: set({ stages: [stage('Bud', 0), stage('Flower', 10)] }),
    button: 'Manage stages',
    kept: 'Flower',
  },
  'main properties': {
    ...ofSet,
    read: set({ mainProperties: { totalYield: '8' } }),
    now: set({ mainProperties: { totalYield: '12.5' } }),
    button: 'Manage properties',
    kept: '12.5',
  },
  'the climate': {
    ...ofSet,
    read: set({}),
    now: set({ climateProperties: { phMax: '7.25' } }),
    button: 'Manage conditions',
    kept: '7.25',
  },
  'the need for water': {
    ...ofSet,
    read: set({}),
    now: set({ waterRequirement: { CLAY: { waterRatio: 0.75, waterThreshold: 3 } } }),
    button: 'Manage water requirement',
    kept: '0.75',
  },
  'status colours': {
    page: ColoursPage,
    read: { getColourCodeList: [{ key: 'LOW', colour: '#f00' }] },
    now: {
      getColourCodeList: [
        { key: 'LOW', colour: '#f00' },
        { key: 'HIGH', colour: '#00f' },
      ],
    },
    button: 'Manage status and colour codes',
    saves: 'storeStatusColorCodes',
    kept: 'HIGH',
  },
  'main properties of the second framework': {
    ...ofSetV2,
    read: setV2({ mainProperties: { ...amounts, totalGDD: 900 } }),
    now: setV2({ mainProperties: { ...amounts, totalGDD: 1234 } }),
    button: 'Add/Manage Properties',
    saves: 'updateMainPropertiesForVariety',
    kept: '1234',
  },
  'the pests of a stage': {
    ...ofSetV2,
    read: setV2({ pestConfiguration: { BUD: { pestList: ['THRIPS'] } } }),
    now: setV2({ pestConfiguration: { BUD: { pestList: ['THRIPS', 'MITES'] } } }),
    button: 'Edit BUD',
    saves: 'setPestToStage',
    kept: 'MITES',
  },
  'risk categories': {
    page: RiskCategoriesPage,
    read: { getRiskCategory: [risk('LOW', 0, 50), risk('HIGH', 50.1, 100)] },
    now: { getRiskCategory: [risk('LOW', 0, 33.3), risk('HIGH', 33.4, 100)] },
    button: 'Edit',
    saves: 'updateRiskCategory',
    kept: '33.4',
  },
  'the monitoring window of a crop': {
    page: MonitoringWindowPage,
    read: { getMonitoringWindows: [monitored(12)] },
    now: { getMonitoringWindows: [monitored(17)] },
    button: 'Edit Banana',
    saves: 'updatePestMonitoringWindow',
    kept: '17',
  },
  'the pincodes of a zone': {
    page: ZonesPage,
    read: { getAgroClimaticZones: [zone(['422001'])] },
    now: { getAgroClimaticZones: [zone(['422001', '422002'])] },
    button: 'Edit',
    saves: 'updateAgroClimaticZone',
    kept: '422002',
  },
  'what a soil gives': {
    page: SoilContributionPage,
    read: { getAllSoilMoistureContributionInfoRecords: [clay(10, 20)] },
    now: { getAllSoilMoistureContributionInfoRecords: [clay(10, 35)] },
    button: 'Edit',
    types: '12',
    saves: 'addSoilMoistureContributionInfoRecord',
    kept: '35',
  },
}

/**
 * The `aria-label` counts before the text, and the first match in the document wins: with two risk
 * categories, "Edit" is the button of the upper one. Without a match the result is undefined in
 * spite of the `!`, and the click after it throws.
 */
const button = (name: string) =>
  [...document.querySelectorAll('button')].find((one) =>
    (one.getAttribute('aria-label') ?? one.textContent).trim().startsWith(name),
  )!

async function submit() {
  // Sent straight to the form, so the browser's own validation does not run first. It has to be
  // cancelable for a handler to prevent the default.
  document.querySelector('[role=dialog] form')!.dispatchEvent(new Event('submit', { cancelable: true }))
  await settled()
}

// What the pages need besides the data under test; the tests add their own answers to these.
beforeEach(() => {
  signedIn({ rights: ['ADD_INFORMATION_MANAGEMENT', 'ADD_CROP_V2_INFO_MGMT', 'VIEW_CROP_V2_INFO_MGMT'] })
  answer({
    isCopyInProgress: false,
    getSeasonAgeClimaticZoneName: { age: { isForAgeDisabledSeason: true } },
    getAllSoilTypes: [{ identifier: 'CLAY', soil: 'Clay' }],
  })
})

test.each(Object.entries(cases))(
  '%s: what a colleague has changed since the page was read is saved along, and nothing later is lost unasked',
  async (_, at) => {
    answer(at.read)
    await show(at.page, { ...at.props })
    // Changed after the page has read but before the editor opens, so `kept` can get into the
    // editor only by a fresh read.
    answer(at.now)
    button(at.button).click()
    await settled()
    // Some are saved only once something was typed.
    const field = document.querySelector<HTMLInputElement>('[role=dialog] input')
    if (at.types) field!.value = at.types
    // Assigning `value` fires no event, so the form is told by hand. Without `types` the value
    // stays as it was, and a dialog that has no input is passed over.
    field?.dispatchEvent(new Event('input', { bubbles: true }))
    await settled()
    // The stored data changes a second time, now while the editor is open. Going back to `read` is
    // enough, since it differs from the `now` that the editor began with.
    answer(at.read)
    await submit()
    // The question has to come before anything is sent, so the list of calls is still empty.
    expect([openQuestion.value?.title, callsOf(at.saves)]).toEqual(['save_over_question', []])
    openQuestion.value!.answer('yes')
    await settled()
    expect(JSON.stringify(callsOf(at.saves))).toContain(at.kept)
  },
)

test('an editor opens anew with what a colleague has changed meanwhile, and asks nothing about other blocks', async () => {
  answer(set({ mainProperties: { totalYield: '8' } }))
  await show(SetPage, params)
  button('Manage properties').click()
  await settled()
  // Changes the very block that is being edited, so the submit has to ask.
  answer(set({ mainProperties: { totalYield: '12.5' } }))
  await submit()
  // With "no" nothing is saved and the editor stays open, now offering to show the newer data.
  openQuestion.value!.answer('no')
  await settled()
  button('Show it').click()
  await settled()
  // The yield is still the 12.5 with which the editor opened anew; just the stages differ, and
  // this editor doesn't save them. So the submit goes through without a question.
  answer(set({ mainProperties: { totalYield: '12.5' }, stages: [stage('Bud', 0)] }))
  await submit()
  // Exactly one call is expected, which also shows that the refused submit sent nothing.
  expect(callsOf('updateCropVarietyProprtiesBySeasonAgeZone')).toMatchObject([
    [{ mainProperties: { totalYield: '12.5' } }, {}],
  ])
})

test('a stage that gets one more pest keeps those that it has, and none of another stage', async () => {
  const pestConfiguration = { BUD: { pestList: ['THRIPS'] }, FLOWER: { pestList: ['MITES', 'MILDEW'] } }
  answer(setV2({ pestConfiguration, stages: [{ stageCode: 'BUD' }, { stageCode: 'FLOWER' }] }))
  answer({ getPestListForCrop: [{ pestIdentifier: 'APHIDS' }] })
  const page = await show(SetV2Page, { propertyId: 'p' })
  const openers = page.findAll('button').filter((one) => one.text() === 'Add/Manage Stages')
  // Several buttons can bear this text; the last one opens the dialog that has the field for a
  // pest.
  await openers.at(-1)!.trigger('click')
  await settled()
  const choose = async (field: string, value: string) => {
    const list = document.querySelector<HTMLSelectElement>(field)!
    list.value = value
    list.dispatchEvent(new Event('change'))
    await settled()
  }
  // The pest is chosen before the stage, and the stage is then changed once more. Both steps
  // matter: `APHIDS` has to outlast the change of stage, while `THRIPS` of `BUD` must not stay
  // behind in the list for `FLOWER`.
  await choose('[aria-label=Pest]', 'APHIDS')
  await choose('#stage-code', 'BUD')
  await choose('#stage-code', 'FLOWER')
  await submit()
  expect(callsOf('setPestToStage')).toMatchObject([[{ stageCode: 'FLOWER', pestList: ['MITES', 'MILDEW', 'APHIDS'] }]])
})

test('a section of a model is edited as the model is now, and lost only if one says so', async () => {
  const model = (defaultMonitoringInterval: number) => ({ getPestModel: { model: { defaultMonitoringInterval } } })
  answer(model(3))
  const page = await show(ModelPage, { pestIdentifier: 'MILDEW' })
  answer(model(7))
  button('Edit Additional details').click()
  await settled()
  const field = page.get<HTMLInputElement>('#monitoring-interval').element
  // The section lies in the page itself and its fields are disabled until it is edited. It shows
  // 7, the interval at the time of the tap, and not the 3 that the page had read.
  expect([field.disabled, field.value]).toEqual([false, '7'])

  // Taking over the newer 7 is not a change by the user, so there is nothing to lose before
  // something is typed.
  expect(hasUnsaved()).toBe(false)
  await page.get('#monitoring-interval').setValue('8')
  takeBack()
  expect(openQuestion.value?.title).toBe('unsaved_question')
  openQuestion.value!.answer('yes')
  await settled()
  // "Yes" drops the typed 8: the field is locked again and shows the 7 with which editing began.
  expect([field.disabled, field.value, hasUnsaved()]).toEqual([true, '7', false])
})

test('a section of a model that is refused and then saved has nothing left to lose', async () => {
  // An error given as an answer makes the call fail, so the first attempt to save is refused.
  answer({
    getPestModel: { model: { defaultMonitoringInterval: 3, images: [{ url: '/leaf.png' }] } },
    saveEditedPestModel: new RemoteError(503, 'Busy'),
  })
  const page = await show(ModelPage, { pestIdentifier: 'MILDEW' })
  button('Edit Additional details').click()
  await settled()
  await page.get('#monitoring-interval').setValue('8')
  // Save puts its question at once, before anything is awaited, so it can be answered right after
  // the click. The result tells whether typed changes are still at risk.
  const agree = async () => {
    button('Save').click()
    openQuestion.value!.answer('yes')
    await settled()
    return hasUnsaved()
  }
  // After the refusal the 8 is still unsaved and has to be guarded; the second attempt then clears
  // it.
  expect(await agree()).toBe(true)
  answer({ saveEditedPestModel: null })
  expect(await agree()).toBe(false)
  expect([callsOf('saveEditedPestModel').length, openQuestion.value]).toEqual([2, undefined])
})

test.each([
  ['the thresholds', 'Edit Data parameters', '#tMax', '2.6'],
  ['the interval', 'Edit Additional details', '#monitoring-interval', '26'],
])(
  '%s of a model: no change is saved over unasked, and the section begins anew with it',
  async (_, edit, id, typed) => {
    // One number drives both rows: 2.5 gives a `tMax` of 2.5 and an interval of 25, and 2.7 gives
    // 2.7 and 27. The typed 2.6 and 26 lie between and equal neither. The weights add up to 100,
    // all of it on `tMax`.
    const model = (now: number) => ({
      getPestModel: {
        model: {
          images: [{ url: '/leaf.png' }],
          defaultMonitoringInterval: now * 10,
          sensors: Object.fromEntries(thresholds.map(({ key }, at) => [key, key === 'tMax' ? now : at])),
          weightage: Object.fromEntries(weights.map(({ key }) => [key, key === 'tMax' ? 100 : 0])),
        },
      },
    })
    answer(model(2.5) as Answers)
    const page = await show(ModelPage, { pestIdentifier: 'MILDEW' })
    button(edit).click()
    await settled()
    await page.get(id).setValue(typed)
    answer(model(2.7) as Answers)
    // Answers the usual question of the button and returns the one that is open afterwards: the
    // question about saving over, or undefined if the save went through.
    const save = async () => {
      button('Save').click()
      openQuestion.value!.answer('yes')
      await settled()
      return openQuestion.value
    }
    expect([(await save())?.title, callsOf('saveEditedPestModel')]).toEqual(['save_over_question', []])
    openQuestion.value!.answer('no')
    await settled()
    // "No" must not cost the user what was typed.
    expect(page.get<HTMLInputElement>(id).element.value).toBe(typed)

    button('Show it').click()
    // Showing the newer model would drop the typed value, so this asks as well.
    openQuestion.value!.answer('yes')
    await settled()
    const field = page.get<HTMLInputElement>(id)
    // The section stays open for editing and now starts from the colleague's value.
    expect([field.element.value, field.element.disabled]).toEqual([id === '#tMax' ? '2.7' : '27', false])
    expect([hasUnsaved(), page.text()]).toEqual([false, expect.not.stringContaining('changed meanwhile')])
    await field.setValue(typed)
    // The same value as before is now saved without the second question, since the section began
    // with what the server holds. The single call shows that the earlier attempt sent nothing.
    expect([await save(), callsOf('saveEditedPestModel').length]).toEqual([undefined, 1])
  },
)

test('an interval is saved without a question while a colleague changes the pictures, which are not sent', async () => {
  // The picture differs each time, leaf, shoot and then berry, while the interval stays 3. A
  // comparison of whole models would ask here; one of what the section saves finds no difference.
  const model = (url: string) => ({ getPestModel: { model: { images: [{ url }], defaultMonitoringInterval: 3 } } })
  answer(model('/leaf.png') as Answers)
  const page = await show(ModelPage, { pestIdentifier: 'MILDEW' })
  answer(model('/shoot.png') as Answers)
  button('Edit Additional details').click()
  await settled()
  await page.get('#monitoring-interval').setValue('8')
  answer(model('/berry.png') as Answers)
  button('Save').click()
  openQuestion.value!.answer('yes')
  await settled()
  expect([openQuestion.value, callsOf('saveEditedPestModel')]).toMatchObject([
    undefined,
    [[{ data: { defaultMonitoringInterval: 8 } }]],
  ])
})
