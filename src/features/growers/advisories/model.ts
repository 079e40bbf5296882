import { organicOf, type AdvisoryRecord, type ProductField } from './record'

/** The keys of texts that suit a record, best first. One that lacks a value that it names is passed over. */
export type Keys = (record: AdvisoryRecord, stem: string) => (string | undefined | false)[]

/** A risk in words, for records that name no product. */
export interface Risk {
  /** Keys of the phrases that make up the headline. */
  says: string[]
  /** The key of what to do; preventive sprays, unless given. */
  advice?: string
  /** The key of the word before the place. Nothing: the headline itself leads to the place and never goes without. */
  before?: string | null
}

export interface Model {
  /** The wordings with and without products, by the model's name, unless given. */
  keys?: Keys
  /** The field to read the product from before all others. */
  product?: ProductField
  risk?: (record: AdvisoryRecord) => Risk | undefined
  /** What an alert says in place of `keys`. */
  alert?: Keys
}

export const PREVENTIVE = 'page_alert_take_preventive_sprays'

const choose = (
  { advisoryWithoutMolecule }: AdvisoryRecord,
  organic: string | false,
  plain: string,
  without?: string,
) => (advisoryWithoutMolecule && without ? [without] : [organic, plain, without])

/** Three texts without a common start. */
export const texts =
  (plain: string, organic: string, without?: string): Keys =>
  (record) =>
    choose(record, !!organicOf(record) && organic, plain, without)

interface Endings {
  stem?: string
  plain?: string
  organic?: string
  /** Nothing: the model always names its products. */
  without?: string | null
  last?: (record: AdvisoryRecord) => string
}

/** One product, one for each kind of grower, or none: the same stem with another ending. */
export const molecules =
  ({ stem, plain = '', organic = '_with_organic', without = '_without_molecule', last }: Endings = {}): Keys =>
  (record, ruled) => {
    const start = stem ?? ruled
    const end = last?.(record) ?? ''
    return choose(
      record,
      !!organicOf(record) && start + organic + end,
      start + plain + end,
      without === null ? undefined : start + without + end,
    )
  }

/** So the server's tables spell it. */
export const ORGANIC = { organic: '_with_oraganic' }
/** Models that name their products even where the advisory is to go without. */
export const ALWAYS_NAMED = { without: null }
export const initial = (record: AdvisoryRecord) => (record.isFirstNotification ? '_initial' : '')
export const beforeHarvest = (record: AdvisoryRecord) => (record.harvest ? '_harvest' : '')

export const always =
  (...keys: string[]): Keys =>
  () =>
    keys

export const firstOrGeneral =
  (stem: string, end: (record: AdvisoryRecord) => string = () => ''): Keys =>
  (record) => [`${stem}${record.isFirstNotification ? 'first' : 'general'}_message${end(record)}`]

export const byInfection =
  (primary: string, secondary: string): Keys =>
  ({ infectionType }) => [infectionType === 'PRIMARY' ? primary : secondary]

export type Level = 'low' | 'moderate' | 'high'

/** An index that is not there has no level. */
export const levelOf = (index: number | undefined, low: number, moderate: number): Level | undefined =>
  typeof index !== 'number' ? undefined : index <= low ? 'low' : index <= moderate ? 'moderate' : 'high'

export const headline = (key: string, before?: null) => (): Risk => ({ says: [key], before })
