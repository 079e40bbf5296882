/*
 * Checks which entries the side menu and the bottom tabs offer for given rights, entitlements,
 * customer category and known pages. The session module is replaced by functions that read one
 * plain object, and the tests change this object before they ask for the lists. Both lists are
 * computed anew on each call, so no module has to be loaded again between cases.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { bottomTabs } from './bottomTabs'
import { menuEntries } from './menuEntries'

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted as well.
 */
const session = vi.hoisted(() => ({
  rights: [] as string[],
  /** Unknown until the customer has arrived. */
  entitlements: undefined as string[] | undefined,
  customer: { value: undefined as { category: string } | undefined },
  unknown: [] as string[],
}))

// The functions look into `session` when called, so a test may replace its lists. `customer` is
// handed over once as an object, so tests must set its `value` and not replace the object itself.
vi.mock('@/session', () => ({
  customer: session.customer,
  hasAccess: (right: string) => session.rights.includes(right),
  hasEntitlement: (name: string) => !!session.entitlements?.includes(name),
  entitlementsKnown: () => !!session.entitlements,
  isKnown: (path: string) => !session.unknown.includes(path),
}))

beforeEach(() => {
  // An empty list means that the entitlements are known and there are none, unlike `undefined`.
  Object.assign(session, { rights: [], entitlements: [], unknown: [] })
  session.customer.value = { category: 'RETAIL_CUSTOMER' }
})

const menu = () => menuEntries().map(({ target }) => target)
const tabs = () => bottomTabs().map(({ url }) => url)

// Each case gives its name, the rights, the entitlements and the targets expected, whose order
// counts too.
it.each<[string, string[], string[], string[]]>([
  [
    'a viewer of farms',
    ['VIEW_FARM'],
    ['ENABLE_FARM_MANAGEMENT'],
    ['/diesease-prediction', '/pest-detection', '/alarmdashboard', '/farm', '/crop-history'],
  ],
  ['the second crop framework without its models', [], ['ENABLE_CROP_FRAMEWORK_V2'], ['/alarmdashboard']],
  [
    'the second crop framework with its models',
    [],
    ['ENABLE_CROP_FRAMEWORK_V2', 'ENABLE_DISEASE_PEST_V2'],
    ['/pest-models-v2/PEST', '/pest-models-v2/DISEASE', '/alarmdashboard'],
  ],
  [
    'staff who read device data',
    ['VIEW_DEVICE_DATA', 'VIEW_CUSTOMER'],
    ['ENABLE_CROP_FRAMEWORK_V2'],
    ['/manage-customer', '/alarmdashboard', '/debug-data'],
  ],
  [
    'a customer who reads device data',
    [],
    ['ENABLE_CROP_FRAMEWORK_V2', 'ENABLE_DEVICE_DATA_VIEWER'],
    ['/alarmdashboard', '/debug-data'],
  ],
])('offers in the menu what is open to %s', (_, rights, entitlements, expected) => {
  Object.assign(session, { rights, entitlements })
  expect(menu()).toEqual(expected)
})

it('leads to the trends until it is known that the customer has none', () => {
  // Overrides the empty list set before each test, to stand for a customer who hasn't arrived.
  session.entitlements = undefined
  expect(tabs()).toEqual(['/dashboard', '/analytics', '/notifications'])
  session.entitlements = ['ENABLE_HELP_SECTION']
  expect(tabs()).toEqual(['/dashboard', '/upgrade', '/notifications', '/help-section'])
})

it('offers to sell fresh produce to retail customers alone', () => {
  Object.assign(session, { rights: ['VIEW_KIRVO_FRESH'], entitlements: ['ENABLE_KIRVO_FRESH'] })
  expect(tabs()).toContain('/kirvo-fresh')
  // Rights and entitlements stay the same, so the category alone makes the tab go.
  session.customer.value = { category: 'IB_CUSTOMER' }
  expect(tabs()).not.toContain('/kirvo-fresh')
})

it('draws no way to a page that the app does not have', () => {
  // Both pages are otherwise shown to everybody, so only `isKnown` can remove them.
  session.unknown = ['/notifications', '/alarmdashboard']
  expect(tabs()).not.toContain('/notifications')
  expect(menu()).not.toContain('/alarmdashboard')
})
