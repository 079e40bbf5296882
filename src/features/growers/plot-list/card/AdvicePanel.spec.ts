// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import { keepTime } from '@/format/now'
import { answer, onPage, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import { useExtras } from '../extras'
import AdvicePanel from './AdvicePanel.vue'

// Only Date is faked, so real timers still run while the page settles. Months count from 0, so 11
// is December.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 11, 24, 20), toFake: ['Date'] }))
afterEach(() => vi.useRealTimers())

test("advice names the day on which it came, and is not called today's once that day is over", async () => {
  signedIn()
  keepTime()
  const plots = ['advised', 'free', 'never asked about'].map((_id) => plot({ _id }))
  const say = (message: string) =>
    answer({ getActionableNotificationByPlotIds: { filteredNotifications: { advised: [{ type: 'TEXT', message }] } } })
  const extras = onPage(useExtras)
  say('Irrigate')
  // The third plot is left out, so its panel shows the state of a plot that nobody asked about.
  await extras.loadAdvice(plots.slice(0, 2))

  const page = await show({ render: () => plots.map((of) => h(AdvicePanel, { extras: extras.extrasOf(of) })) })
  const panels = () => page.findAll('section').map((panel) => panel.text())
  const nothing = 'No actionable items are there.'
  const said = (head: string) => [' - Irrigate', nothing, nothing].map((text) => head + text)
  expect(panels()).toEqual(said('Today on this plot24th Dec 2026'))

  // The phone is taken up in the morning, out of reach.
  vi.setSystemTime(new Date(2026, 11, 25, 6))
  // Setting the clock fires nothing by itself; the event stands for the return to the page, after
  // which the old advice must keep its date but lose "Today".
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(panels()).toEqual(said('Earlier advice24th Dec 2026'))

  answer({ getActionableNotificationByPlotIds: new Error('busy') })
  await extras.loadAdvice(plots)
  // The failure notice must follow the new date directly, with no trace of "Irrigate" between
  // them. The pattern has no end anchor, so what comes after the notice stays open.
  expect(panels()[0]).toMatch(/^Today on this plot25th Dec 2026Today's advice did not load/)
  say('Rest')
  await extras.loadAdvice(plots)
  expect(panels()[0]).toBe('Today on this plot25th Dec 2026 - Rest')
})
