import type { CustomerFile, CustomerFilters } from '../../../src/features/staff/staff-messaging/targeting/backend'
import { noFilters } from '../../../src/features/staff/staff-messaging/targeting/targeting'
import { storedFile } from '../../uploads/store'
import { LANGUAGES, world } from '../../world'

const texts = (list: unknown) => (Array.isArray(list) ? list.filter((value) => typeof value === 'string') : [])
/** What a client sends may be of any kind and length. */
export const text = (value: unknown, most = 2000) => (typeof value === 'string' ? value.slice(0, most) : '')
export const knownLanguages = (codes: readonly string[] = []) =>
  codes.filter((code) => LANGUAGES.some((known) => known === code))

/** Ids of those customers that there are. */
export const existing = (ids: unknown) => texts(ids).filter((id) => world.customers.get(id))

interface Given {
  customerFilters?: CustomerFilters
  ids?: string[]
  file?: CustomerFile
}

/** The file of a list as the store knows it, or as it stands at something that was sent before. */
function ownFile(given: CustomerFile | undefined, earlier: CustomerFile[]): CustomerFile | undefined {
  const key = String(given?.Key ?? '')
  const bytes = storedFile(`/${key}`)
  if (!bytes) return earlier.find(({ Key }) => Key === key)
  return { Location: `/${key}`, Key: key, name: String(given!.name).slice(0, 200), sizeBytes: bytes.length }
}

/** For whom staff say something is: by traits or by a list, and nothing but what belongs there. */
export function ownTargeting({ customerFilters, ids, file }: Given, earlier: CustomerFile[]): Given {
  if (!customerFilters) return { ids: existing(ids), file: ownFile(file, earlier) }
  const groups = Object.keys(noFilters()) as (keyof CustomerFilters)[]
  const filters = groups.map((group) => [group, texts(customerFilters[group])])
  return { customerFilters: Object.fromEntries(filters) as CustomerFilters }
}
