/*
 * Checks the audit log from both ends: that each kind of change can be shown in words, and that
 * readers get only the entries meant for them. The first part runs over the deeds of the world and
 * passes their records through the app's own views. The second calls the handlers as growers and
 * staff. The last test adds an entry to the shared world, so its place at the end keeps it out of
 * the counts and samples before it.
 */
import { expect, it, test } from 'vitest'
import { detailsOf, kinds } from '../../../src/features/common/audit/changes/kinds'
import { olderKinds } from '../../../src/features/common/audit/older/olderKinds'
import { sentenceOf } from '../../../src/features/common/audit/log/sentence'
import { as } from '../../testing'
import { audits, type AuditRow, deeds, noteChange } from '../../world'
import { deviceRegistry } from '../devices/registry'
import { audit } from './audit'

const ownerOfAll = as('9000000001')
const staff = as('9000000031')

// Both lists are sorted, as only the names have to agree and not their order.
it('has a view for every kind of change', () => expect(Object.keys(kinds).sort()).toEqual(Object.keys(deeds).sort()))

test.each(Object.keys(deeds))('%s is told in words', (type) => {
  // The world must hold at least one record of each kind, or this line fails for it.
  const { _id, auditData } = audits.find(({ details }) => details.type === type)[0]!
  const { changeVector } = deviceRegistry.getAuditDetails.call(staff, _id) as { changeVector: unknown }
  const blocks = detailsOf(type, changeVector, { actor: 'Neha Joshi', id: auditData.object.id })
  const subject = { actor: 'Neha Joshi', id: auditData.object.id }
  const older = detailsOf(type, changeVector, subject, olderKinds)
  const shown = JSON.stringify([blocks, older, sentenceOf({ _id, auditData })])
  expect(blocks.length).toBeGreaterThan(0)
  // These are the traces of something left untranslated or unformatted: bare text keys, missing
  // values, plain objects and raw dates.
  expect(shown).not.toMatch(/"(audit_page|page_|kirvo_)|undefined|\[object|GMT/)
  // An old record lacks everything.
  expect(() =>
    [kinds, olderKinds].map((views) => detailsOf(type, undefined, { actor: '', id: undefined }, views)),
  ).not.toThrow()
})

it('shows growers their own log alone', () => {
  // One entry is internal to the reader's own customer and the other belongs to another customer,
  // so the two reasons for a refusal are tested apart.
  const internal = audits.find((row) => row.customer === 'customer-patil' && row.internal)[0]!
  const ofOthers = audits.find((row) => row.customer === 'customer-krishna')[0]!
  const own = audit.getAuditForCustomer.call(ownerOfAll, 0, 10, false) as { _id: string }[]
  expect(own).toHaveLength(10)
  expect(own.every(({ _id }) => audits.get(_id)!.customer === 'customer-patil' && !audits.get(_id)!.internal)).toBe(
    true,
  )
  // Asking for internal entries without the right throws; they are not silently left out.
  expect(() => audit.getAuditForCustomer.call(ownerOfAll, 0, 10, true)).toThrow()
  expect(() => audit.getTotalCountOfAuditForCustomer.call(as('9000000010'), false)).toThrow()
  expect(deviceRegistry.getAuditDetails.call(ownerOfAll, own[0]!._id)).toBeTruthy()
  expect(() => deviceRegistry.getAuditDetails.call(ownerOfAll, internal._id)).toThrow()
  expect(() => deviceRegistry.getAuditDetails.call(ownerOfAll, ofOthers._id)).toThrow()
  // Staff are refused as well, although the same caller could open the records in the test above.
  expect(() => deviceRegistry.getAuditDetails.call(staff, ofOthers._id)).toThrow()
})

it('shows in each internal log what staff change for all growers', () => {
  // While the customer Patil is chosen.
  const admin = { ...as('9000000032').signedIn(), customer: 'customer-patil' }
  // The change is to a crop, not to something of one customer, and the actor is a copy with a
  // customer chosen.
  noteChange({ signedIn: () => admin }, 'CROP_V2_PEST_MONITORING_WINDOW', { _id: 'KIRVO_CROP_GRAPE' }, {})
  const newest = (reader: string, withInternal: boolean) =>
    (audit.getAuditForCustomer.call(as(reader), 0, 1, withInternal) as AuditRow[])[0]!.auditData.actor.name
  // The same reader finds the entry at the top with internal ones included, and not without them.
  expect(newest('9000000099', true)).toBe('Prakash Rao')
  expect(newest('9000000099', false)).not.toBe('Prakash Rao')
})
