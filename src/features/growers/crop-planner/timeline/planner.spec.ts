// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { formatAs } from '@/format'
import type { IrrigationStatus, IrrigationSystemDetails } from '@/features/growers/irrigation-controller'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, later, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'
import type { Completion, PlannerActivity } from '../backend'

/** Everything is near the screen. */
class Near {
  /**
   * Keeps the callback, because `observe` has to call it later.
   */
  constructor(private tell: IntersectionObserverCallback) {}
  /**
   * Reports the element as visible at once, within the call itself, so that content which waits to
   * come into sight is drawn without any scrolling.
   */
  observe = () => this.tell([{ isIntersecting: true } as IntersectionObserverEntry], this as never)
  unobserve() {}
  disconnect() {}
}

// The stub has to be in place before a page is opened, since observers are created from the global
// class.
beforeEach(() => {
  vi.stubGlobal('IntersectionObserver', Near)
  signedIn({ rights: ['MANAGE_PLANNER_ACTIVITY'] })
})

/**
 * Written as the server writes an entry's `date`, and always today, so that the tests do not
 * depend on the day they run.
 */
const date = formatAs('DD-MM-YYYY', new Date())
const weeding: PlannerActivity = { _id: 'weed', date, ACTIVITY_NAME: 'Clear the weeds' }

it('draws everything else when records have holes', async () => {
  // The last kind stands for an entry that a newer server might send and this app does not know.
  const kinds = [
    'DISEASE_PREDICTION',
    'SMART_IRRIGATION',
    'RAINFALL_CHANCE',
    'RAINFALL_CHANCE_V2',
    'RADAR_FORECAST',
    'NOWCASTING_ALERT',
    'ACTUAL_RAINFALL',
    'POST_RAINFALL_ALERT',
    'COORINATES_SELECTION_MESSAGE',
    'SOMETHING_NEW',
  ]
  // Null is harder than a missing field: default values in destructuring step in for undefined
  // only, so taking fields out of null would throw. The cast is needed because the types do not
  // allow null here.
  const nothing = { data: null, rainfallChanceData: null, irrigationData: null, radarForecastData: null } as object
  const bare = kinds.map((ACTIVITY_TYPE) => ({ _id: ACTIVITY_TYPE, ACTIVITY_TYPE, date, isDynamicActivity: true }))
  const decision = { message: 'smart_irrigation_decision_irrigate_with_water_requirement' }
  // Built on the second kind, SMART_IRRIGATION. Its decision has a message but neither water nor
  // hour, so the dash has to stand in for the amount, which gives "— lit" below.
  const thirsty = { ...bare[1]!, _id: 'thirsty', irrigationData: { decision } }
  answer({
    getCurrentPlanner: { timeline: [...bare.map((entry) => ({ ...entry, ...nothing })), null!, thirsty, weeding] },
  })

  const page = await openPage('/crop-planner-vue/season/s1')
  // Ten kinds plus the thirsty entry and the weeding make twelve cards; the null in the timeline
  // draws none and must not stop the others.
  expect(page.findAll('.invisible-card-wrapper')).toHaveLength(kinds.length + 2)
  expect(page.text()).toContain('Clear the weeds')
  expect(page.text()).toContain('Update the app to read this advice.')
  expect(page.text()).toContain('— mm of rain fell')
  expect(page.text()).toMatch(/— lit/)
  expect(page.text()).not.toMatch(/undefined|null|NaN|__/)
})

it('sends one mark for two taps, and says so when it was not taken', async () => {
  // Stays open until `give` is called, so the second tap falls into the time when the first mark
  // is still under way.
  const taken = later<Completion | false>()
  answer({ getCurrentPlanner: { timeline: [weeding] }, markActivityAsComplete: () => taken.promise })
  const page = await openPage('/crop-planner-vue/season/s1')
  const progress = () => page.get('.planner-timeline-container-vue').text()

  await page.get('.mark-activity').trigger('click')
  await page.get('.mark-activity').trigger('click')
  taken.give({ completedOn: new Date(2026, 2, 5) })
  await settled()
  expect(callsOf('markActivityAsComplete')).toEqual([['weed']])
  // Months count from zero in `Date`, so 2 is March. The date shown is the one from the server's
  // answer.
  expect(progress()).toContain('on 05/03/2026')

  await page.get('.more-options').trigger('click')
  // False is an answer and not an error: the server declined to take the mark back. The tick must
  // therefore stay, and the user is told.
  answer({ markActivityAsIncomplete: false })
  await page.get('.not-done-yet').trigger('click')
  await settled()
  expect(progress()).toContain('on 05/03/2026')
  expect(toast.value?.style).toBe('error')
})

it('has words in place of an advice whose text did not come', async () => {
  // With `withIrrigationFramework` set, the advice is only a key, and its text comes from a
  // separate call, which fails at first. The bare key must never reach the screen.
  const decision = { water: 4, messages: { plannerActionItem: 'advice_17' } }
  const advice = { _id: 'water', date, ACTIVITY_TYPE: 'SMART_IRRIGATION', isDynamicActivity: true }
  answer({
    getCurrentPlanner: { timeline: [{ ...advice, irrigationData: { withIrrigationFramework: true, decision } }] },
    getAllSmartIrrigationLocalization: new Error('Busy'),
  })
  const page = await openPage('/crop-planner-vue/season/s1')
  expect(page.text()).toContain('The advice did not load.')
  expect(page.text()).not.toContain('advice_17')

  answer({ getAllSmartIrrigationLocalization: { advice_17: 'Give @cropwater litres.' } })
  await page.get('.retry-line button').trigger('click')
  await settled()
  expect(page.text()).toContain('Give 4 litres.')
})

it('never calls a plan empty whose first work is still ahead, and says when nothing is planned next', async () => {
  // The work begins at 400 degree days. The season stands at 0 and the forecast adds 90, so it is
  // due neither today nor within the next 14 days, though a plan exists.
  const ahead = { ...weeding, GDD_START: 400, GDD_END: 500 }
  answer({
    getCurrentPlanner: { timeline: [ahead], gddBasedPlanner: true, totalGDD: 0, cropDetails: { hasPlanner: true } },
    get14DaysGDDForecast: 90,
  })
  const page = await openPage('/crop-planner-vue/season/s1')
  expect(page.text()).toContain('Nothing to do today.')
  expect(page.text()).not.toContain('No plan')
  await page.get('.more-gdd-activities').trigger('click')
  await settled()
  expect(page.text()).toContain('Nothing is planned for the next 14 days.')
})

it('knows what is done as the server does once the water has stopped, and after a while in another app', async () => {
  signedIn({
    rights: ['MANAGE_PLANNER_ACTIVITY', 'MANAGE_FARM_IRRIGATION_TRIGGER'],
    entitlements: ['FARM_IRRIGATION_AUTOMATION'],
  })
  const water = { _id: 'water', date, ACTIVITY_TYPE: 'SMART_IRRIGATION', isDynamicActivity: true }
  // Marks as done just the entries whose ids are passed; the others get `completed: false`, which
  // is how the server says not done.
  const planner = (...done: string[]) => ({
    getCurrentPlanner: {
      timeline: [water, weeding].map((entry) => ({
        ...entry,
        completed: done.includes(entry._id) && { completedOn: new Date(2026, 2, 5) },
      })),
      irrigationSystemDetails: { plotId: 'north', system: { identifier: 'VALVE' } } as IrrigationSystemDetails,
    },
  })
  const says = (status: IrrigationStatus) => ({ 'irrigationIntegration.getPlotIrrigationStatus': { status } })
  answer({
    ...planner('water'),
    ...says('IRRIGATING'),
    'irrigationIntegration.stopPlotIrrigation': { status: 'success' },
  })
  const page = await openPage('/crop-planner-vue/season/s1')
  const done = () => page.findAll('.parent-dot').map((dot) => dot.classes('done'))
  expect(done()).toEqual([true, false])

  // The answers change before the click, so the planner read after the stop no longer has the
  // water entry as done. The tick can vanish only if the page really asks again.
  answer({ ...planner(), ...says('STOPPED') })
  await page.get('.irrigation-button button').trigger('click')
  openQuestion.value!.answer('yes')
  await settled()
  await settled()
  expect(done()).toEqual([false, false])

  answer(planner('weed'))
  // Stands for the user coming back from another app. The tick has moved to the weeding on the
  // server, which the page can learn only from a fresh read.
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(done()).toEqual([false, true])
})

it('keeps the ticks of the next days, which a planner that is read again does not know', async () => {
  signedIn({ rights: ['MANAGE_PLANNER_ACTIVITY'], entitlements: ['ENABLE_CROP_FRAMEWORK_V2'] })
  // Comes from the call for the next 14 days and is absent from the planner itself, so reading the
  // planner again cannot bring it back.
  const thinning = { _id: 'thin', date, ACTIVITY_NAME: 'Thin the fruit', showThisActivity: true }
  const planner = (...timeline: PlannerActivity[]) => ({
    getCurrentPlannerV2: { timeline, currentSeason: true, cropDetails: {}, cropProperties: { stages: [{}] } } as object,
  })
  answer({
    ...planner(weeding),
    get14DaysActivitiestV2: { futureActivities: [thinning] },
    markActivityAsCompleteV2: { completedOn: new Date(2026, 2, 5) },
  })
  const page = await openPage('/crop-planner-vue-v2/season/s1')
  await page.get('.more-gdd-activities').trigger('click')
  await settled()
  // The last button belongs to the thinning, as the coming days stand below today's work.
  await page.findAll('.mark-activity').at(-1)!.trigger('click')
  await settled()
  const done = () => page.findAll('.parent-dot').map((dot) => dot.classes('done'))
  expect(done()).toEqual([false, true])

  // A new entry now stands in front, and the call for the next days fails. The thinning moves from
  // second to third place and must keep its tick there, so ticks have to follow the entry and not
  // its position.
  answer({ ...planner({ ...weeding, _id: 'new' }, weeding), get14DaysActivitiestV2: new Error('Busy') })
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(done()).toEqual([false, false, true])
})
