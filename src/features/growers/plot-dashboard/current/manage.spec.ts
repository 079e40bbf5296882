// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, plot, signedIn } from '@/testing'
import { openPage } from '@/testing/page'

/**
 * The `g` flag makes `match` return every hit, so that its length counts the requests on the page.
 */
const ASKS = /Add new crop|Add transplantation date|Add drip details/gi

// The last column is how many requests show on a plot without a crop.
test.each([
  ['the grower', 'MANAGE_FARM', 'patil', 1],
  ['somebody who may only look', 'VIEW_FARM', 'patil', 0],
  ['somebody with whom the plot is shared', 'MANAGE_FARM', 'godavari', 0],
] as const)(
  'what a plot lacks is asked of nobody whose answer would be refused: %s',
  async (_, right, customer, asked) => {
    const entitlements = [
      'ENABLE_DASHBOARD',
      'ENABLE_DASHBOARD_V3',
      'ENABLE_CROP_FRAMEWORK_V2',
      'ENABLE_CROP_V2_IRRIGATION',
    ] as const
    signedIn({ rights: [right], entitlements: [...entitlements], user: { scope: { plot: ['plot-1'] } } })
    answer({ 'dashboardV3.DeviceDetails': { sensors: ['SOIL_B', 'SOIL_C'] }, doesFarmHasMainUnit: true })
    // Each call answers with a changed plot before it opens the page, since the page reads the
    // plot while loading.
    const open = async (more: object) => {
      answer({ getPlotDetails: plot({ customer, ...more }) })
      const text = (await openPage('/plot-dashboard-v3/plot-1/current/my-sensors')).text()
      return text.match(ASKS)?.length ?? 0
    }
    expect(await open({ crop: undefined })).toBe(asked)
    // With the plot's usual crop the grower is asked for two things; for the others twice 0 is
    // still 0.
    expect(await open({})).toBe(2 * asked)
  },
)
