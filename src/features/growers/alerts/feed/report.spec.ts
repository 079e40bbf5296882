// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { RemoteError } from '@/backend'
import { answer } from '@/testing'
import { later } from '@/testing/backend'
import { viewReport } from './report'

const alert = { _id: '1', type: 'WEEKLY_REPORT_GENERATED', datetime: new Date(0), awsResponse: { Location: 'stored' } }

const ADDRESS = 'https://files.example/report.pdf'
const MISSING = 'alerts_report_not_fetched'

// Each row gives the backend's answer, what then happens to the window, and the reason that
// viewReport fails with, if it does.
test.each([
  ['shows the report', () => ADDRESS, ADDRESS, undefined],
  ['closes after a refusal', () => Promise.reject(new RemoteError(503, 'Busy')), 'closed', 'Busy'],
  ['closes where there is no report', () => '', 'closed', MISSING],
  ['closes for what is no page', () => 'javascript:alert(1)', 'closed', MISSING],
])('a window that opens with the tap %s', async (_, given, fate, reason) => {
  const fates: string[] = []
  // Takes down what is done to the window, either the address it is sent to or its closing.
  const beside = {
    opener: window as unknown,
    location: { replace: (url: URL) => fates.push(url.href) },
    close: () => fates.push('closed'),
  }
  vi.spyOn(window, 'open').mockReturnValue(beside as unknown as Window)
  const line = later<void>()
  answer({ getWeeklyReportAwsSignedURL: () => line.promise.then(given) })
  const said = viewReport(alert).catch((error: RemoteError) => error.reason)
  // Checked before the address arrives: the window has to be cut off from the app at once, not
  // only when it is sent on.
  expect(beside.opener).toBeNull()

  line.give()
  expect(await said).toBe(reason)
  // Exactly one entry, so a window is either sent on or closed, but not both.
  expect(fates).toEqual([fate])
})
