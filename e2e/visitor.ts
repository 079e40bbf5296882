import type { Browser, Page } from '@playwright/test'
import { closeCelebrations, collectFaults, signIn } from './app'
import { followLine, type Line } from './line'

/** A window that stays open from test to test, for those that go through many pages. */
export interface Visitor {
  page: Page
  line: Line
  /** What the browser has reported as an error since the visit began. */
  faults: string[]
}

let present: { mobile: string | null; visitor: Visitor } | undefined

async function arrive(browser: Browser, mobile: string | null): Promise<Visitor> {
  const farm = process.env.SHARED_FARM
  const context = await browser.newContext({ baseURL: farm })
  const page = await context.newPage()
  const line = await followLine(page)
  const faults = collectFaults(page)
  await closeCelebrations(page)
  if (mobile) await signIn(page, mobile, '/profile', farm)
  return { page, line, faults }
}

/** Each worker keeps one window and signs in once for each user, so tests stand in the order of their users. */
export async function visit(browser: Browser, mobile: string | null) {
  if (present?.mobile !== mobile) {
    await present?.visitor.page.context().close()
    present = { mobile, visitor: await arrive(browser, mobile) }
  }
  const { visitor } = present!
  visitor.faults.length = 0
  return visitor
}
