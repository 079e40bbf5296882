/*
 * Tests the rules behind the customer forms without drawing them: what an update or a new customer
 * sends, which entitlements are given or taken, and how the list finds and sorts names. Drafts
 * come from `storedDraft` or `emptyDraft`, as in the forms, and are changed in one or two fields
 * before being turned into a payload.
 */
import { expect, it } from 'vitest'
import type { Customer } from '@/backend'
import { listed } from '../list/listed'
import { noFilter } from '../filter/filter'
import { emptyDraft, storedDraft } from './draft'
import { changeOf, withGrowthStage, wouldClash } from './entitlementRules'
import { customerUpdate, newCustomer } from './payloads'

const stored: Customer = {
  _id: 'c1',
  name: 'Patil',
  type: 'TRIAL',
  ssl: 1,
  distributor: 'd1',
  billingName: 'Patil',
  billingAddress: '12 Market Road',
  billingAddressLine: 'Second floor',
  billingCountry: 'India',
  billingState: 'Maharashtra',
  billingDistrict: 'Nashik',
  town: 'Niphad',
  pincode: '422303',
  GSTNumber: '27A',
  billingPlan: 'ENTERPRISE',
  totalLandSize: 14,
}

it('keeps what a form does not show or was left empty', () => {
  // Takes the address line and the postal code out of the expectation; everything else stored must
  // come through a mere change of name.
  const { billingAddressLine: _line, pincode: _pincode, ...hidden } = stored
  const renamed = customerUpdate({ ...storedDraft(stored), name: ' Patil Estate ' }, stored, undefined, false)
  expect(renamed).toMatchObject({ ...hidden, name: 'Patil Estate' })
  expect(renamed).not.toHaveProperty('pincode')

  const draft = storedDraft(stored)
  // A blank name and an emptied GST number don't erase what is stored. SSL goes in as the number 1
  // and comes out as '1', because a draft holds text.
  const paid = { ...draft, type: 'PAID' as const, billing: { ...draft.billing, billingName: ' ', GSTNumber: '' } }
  expect(customerUpdate(paid, stored, undefined, true)).toMatchObject({ ...stored, type: 'PAID', ssl: '1' })
})

it('gives nobody a time zone, a language or SSL by another change', () => {
  // With no SSL stored the draft has an empty text, which must be sent as undefined and not as
  // off.
  const { ssl: _ssl, ...bare } = stored
  const renamed = customerUpdate({ ...storedDraft(bare), name: 'Patil Estate' }, bare, undefined, true)
  expect([renamed.timezone, renamed.lang, renamed.ssl]).toEqual([undefined, undefined, undefined])
})

it('sends of a new organisation neither bills nor plan', () => {
  const draft = { ...emptyDraft(), type: 'SUPPORT' as const, landSize: '1.5' }
  const sent = newCustomer(draft, ['ENABLE_AUDIT'], undefined)
  // Looks at the keys alone, so even a billing field set to undefined would fail.
  expect(Object.keys(sent).filter((field) => /billing|plan|GST|town|pincode|Distributor/i.test(field))).toEqual([])
  expect(sent).toMatchObject({ entitlements: ['ENABLE_AUDIT'], totalLandSize: 1.5 })
})

const rows = ['ENABLE_SMS', 'ENABLE_VPD', 'ENABLE_MICRO_CLIMATE'].map((entitlement) => ({
  entitlement,
  name: entitlement,
}))

it('gives and takes only what has a row', () => {
  // SMS is held and kept, so it is in neither list. Billing is held and not among the keys, but
  // has no row and is left alone. Micro climate has a row here and no key, so it goes.
  const held = ['ENABLE_MICRO_CLIMATE', 'ENABLE_SMS', 'ENABLE_BILLING']
  expect(changeOf(rows, held, ['ENABLE_VPD', 'ENABLE_SMS'])).toMatchObject({
    added: ['ENABLE_VPD'],
    deleted: ['ENABLE_MICRO_CLIMATE'],
  })
  // No change gives undefined, not an object with empty lists.
  expect(changeOf(rows, ['ENABLE_SMS'], ['ENABLE_SMS'])).toBeUndefined()
})

/**
 * `now` is the key for nowcasting, not a time.
 */
const [now, radar, gdd] = ['ENABLE_NOWCASTING_FORECAST', 'ENABLE_RAINFALL_RADAR_FORECAST', 'ENABLE_GROWING_DEGREE_DAYS']

// In the second case both are already on, so the tap would turn one off and can't clash.
it.each([
  [[radar], now, true],
  [[now, radar], now, false],
  [[], radar, false],
  [[radar], gdd, false],
])('with %j held, a tap on %s clashes: %s', (held, key, clashes) => {
  expect(wouldClash(held, key)).toBe(clashes)
})

// On trial, degree days bring the growth stage along, which makes 2; a demo keeps its 1; with the
// second crop framework nothing is added and 2 stay 2.
it.each([
  ['TRIAL', [gdd], 2],
  ['DEMO', [gdd], 1],
  ['PAID', [gdd, 'ENABLE_CROP_FRAMEWORK_V2'], 2],
])('a new %s customer with %j gets %d entitlements', (type, keys, count) => {
  expect(withGrowthStage(keys, type)).toHaveLength(count)
})

it('finds names by text or pattern, newest first, and takes a broken pattern as text', () => {
  const on = (day: number) => new Date(2026, 1, day)
  const customers: Customer[] = [
    { _id: '1', name: 'Patil (Nashik)', type: 'PAID', createdOn: on(1) },
    { _id: '2', name: 'Pawar', type: 'PAID', createdOn: on(2) },
    { _id: '3', name: 'Patel', type: 'DEMO', createdOn: on(3) },
  ]
  const find = (search: string, types: Customer['type'][] = []) =>
    listed(customers, { search, filter: { ...noFilter(), types: types as [] }, growers: [] }).map(({ _id }) => _id)
  // As a pattern, 'pat.l' fits Patel and Patil but not Pawar. '(nas' has an unclosed group, so it
  // is searched as plain text, whatever the case of its letters. The last search drops Patel by
  // type.
  expect([find(''), find('pat.l'), find('(nas'), find('pa', ['PAID'])]).toEqual([
    ['3', '2', '1'],
    ['3', '1'],
    ['1'],
    ['2', '1'],
  ])
})
