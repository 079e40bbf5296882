/*
 * Prepares the audit log of a device for display: entries are grouped by day, and an entry yields
 * an icon, a detail and a phrase for what was done. These three start from the verb of its action;
 * without an action they come down to the 'info' icon and empty texts.
 */
import { formatAs, getNameOfDevice, getSensorName, plainText } from '@/format'
import { t } from '@/texts'
import type { DeviceAuditEntry } from '../backend'

/** Entries under their day, both in the order in which they came. */
export function daysOf(entries: readonly DeviceAuditEntry[]) {
  const days = new Map<string, DeviceAuditEntry[]>()
  for (const entry of entries) {
    // Entries whose date gives no text share the heading '—'.
    const day = formatAs('MMM DD, YYYY', entry.createdOn) ?? '—'
    // A Map keeps a key where it was first set, so a day that turns up again joins its earlier
    // heading.
    days.set(day, [...(days.get(day) ?? []), entry])
  }
  return [...days].map(([key, auditLogs]) => ({ key, auditLogs }))
}

/** What can change by itself, as it stands between "device_" and "_change". */
const PROPERTIES = new Set(
  (
    'status tags ssl sim inital_credits claim_status network_provider vendor batch firmware frequency broker hardware ' +
    'billable stage shared type sensors'
  ).split(' '),
)
const propertyOf = (verb = '') => {
  // 'device_type_change' gives 'type', whereas 'device_colour_change' fits the pattern but isn't
  // listed and gives undefined.
  const [, property = ''] = /^device_(.+)_change$/.exec(verb) ?? []
  return PROPERTIES.has(property) ? property : undefined
}

const icons = { added: 'plus', detached: 'minus', device_attach: 'link', device_update: 'edit' } as const

export function iconOf({ auditData: { action } }: DeviceAuditEntry) {
  const { verb } = action ?? {}
  // The own-key check keeps a verb such as 'toString' from finding an inherited member.
  if (verb && Object.hasOwn(icons, verb)) return icons[verb as keyof typeof icons]
  const property = propertyOf(verb)
  return property === 'shared' ? 'share' : property ? 'edit' : 'info'
}

function valueText(property: string, value: unknown) {
  if (property === 'type' && typeof value === 'string') return getNameOfDevice(value)
  if (property === 'sensors' && Array.isArray(value)) return value.map(getSensorName).join(',')
  return plainText(value)
}

/** Which plot, or what it was before and is now. */
export function detailOf({ auditData: { action, object } }: DeviceAuditEntry) {
  const { verb } = action ?? {}
  if (verb === 'detached' || verb === 'device_attach') return object?.name ?? ''
  const property = propertyOf(verb)
  return property ? `( ${valueText(property, object?.oldValue)} 👉 ${valueText(property, object?.newValue)} )` : ''
}

/** "changed the type of the device" */
export const deedOf = ({ auditData: { action } }: DeviceAuditEntry) =>
  [action?.verb, action?.type].flatMap((word) => (word ? [t(`page_audit_${word}`)] : [])).join(' ')
