/** What a farm keeps in store. */
export const INVENTORY_TYPES = ['SAPLINGS', 'SEEDS', 'FERTILIZERS', 'SPRAYS'] as const
export type InventoryType = (typeof INVENTORY_TYPES)[number]

/** Single saplings are filed as weight, trays of them as volume. */
const WEIGHT_UNITS = ['GRAM', 'KILO_GRAM', 'QUINTAL', 'OZ', 'LBS', 'SAPLINGS'] as const
type VolumeUnit = 'MILLI_LITRE' | 'LITRE' | 'FL_OZ' | 'QT' | 'TRAYS'

export type StockUnit = (typeof WEIGHT_UNITS)[number] | VolumeUnit
export type MeasurementStandard = 'SI' | 'USU'
export type MeasurementType = 'WEIGHT' | 'VOLUME'

/** Whatever is not SI counts as US units; nobody's choice is SI. */
export const standardOf = (standard: string | undefined): MeasurementStandard =>
  (standard ?? 'SI') === 'SI' ? 'SI' : 'USU'

export const measurementTypeOf = (unit: StockUnit): MeasurementType =>
  (WEIGHT_UNITS as readonly string[]).includes(unit) ? 'WEIGHT' : 'VOLUME'

/** Plants are counted alike in both. */
export const standardOfUnit = (unit: StockUnit): MeasurementStandard =>
  ['OZ', 'LBS', 'FL_OZ', 'QT'].includes(unit) ? 'USU' : 'SI'

type Sizes = Partial<Record<StockUnit, number>>

/**
 * The units of a standard with what they hold of its base unit, largest first. In the store's
 * amounts the base units of both standards count one to one, so that each is read in the standard it was bought in.
 */
export const UNIT_SIZES: Record<MeasurementStandard, Record<MeasurementType, Sizes>> = {
  SI: { WEIGHT: { QUINTAL: 100_000, KILO_GRAM: 1000, GRAM: 1 }, VOLUME: { LITRE: 1000, MILLI_LITRE: 1 } },
  USU: { WEIGHT: { LBS: 16, OZ: 1 }, VOLUME: { QT: 32, FL_OZ: 1 } },
}

const entries = (sizes: Sizes) => Object.entries(sizes) as [StockUnit, number][]
const mapped = <T>(sizes: Sizes, value: (size: number) => T) =>
  Object.fromEntries(entries(sizes).map(([unit, size]) => [unit, value(size)])) as Partial<Record<StockUnit, T>>

function measurementInfo(standard: MeasurementStandard, type: MeasurementType) {
  const all = { ...UNIT_SIZES.SI[type], ...UNIT_SIZES.USU[type] }
  const own = UNIT_SIZES[standard][type]
  return {
    baseUnit: entries(own).find(([, size]) => size === 1)![0],
    /** An amount in the first unit, times the factor under the second, is the amount in the second. */
    conversion: mapped(own, (from) => mapped(all, (to) => from / to)),
  }
}

const bothTypes = (standard: MeasurementStandard) => ({
  WEIGHT: measurementInfo(standard, 'WEIGHT'),
  VOLUME: measurementInfo(standard, 'VOLUME'),
})

export const MEASUREMENT_INFO = { SI: bothTypes('SI'), USU: bothTypes('USU') }

const offered: Record<MeasurementStandard, Record<Exclude<InventoryType, 'SAPLINGS'>, StockUnit[]>> = {
  SI: {
    FERTILIZERS: ['GRAM', 'KILO_GRAM', 'MILLI_LITRE', 'LITRE'],
    SPRAYS: ['GRAM', 'KILO_GRAM', 'MILLI_LITRE', 'LITRE'],
    SEEDS: ['GRAM', 'KILO_GRAM', 'QUINTAL'],
  },
  USU: { FERTILIZERS: ['OZ', 'LBS', 'FL_OZ', 'QT'], SPRAYS: ['OZ', 'LBS', 'FL_OZ', 'QT'], SEEDS: ['OZ', 'LBS'] },
}

/** The units in which one enters what was bought. */
export function unitsToBuy(standard: string | undefined, type: InventoryType | undefined): StockUnit[] {
  if (!type) return []
  return type === 'SAPLINGS' ? ['TRAYS', 'SAPLINGS'] : offered[standardOf(standard)][type]
}

/** Units to choose from. What was entered in another one can stay in it. */
export const unitsWith = <Unit extends string>(entered: Unit, offered: readonly Unit[]): Unit[] => [
  ...new Set([...offered, entered]),
]
