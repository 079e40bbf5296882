/*
 * Keeps the soil types together with the tension at which each counts as dry. Importing the module
 * fills the table and then adds details to sandy loam, an update that needs its row to be there
 * already.
 */
import type { SoilTypeRecord } from '../../../src/features/staff/first-framework/backend'
import { ago, DAY } from '../clock'
import { codeOf } from '../codes'
import { Table } from '../table'

interface SoilRow extends SoilTypeRecord {
  _id: string
  /** Driest tension (cb) at which plants on this soil still drink with ease. */
  dryAt: number
}

export const soils = new Table<SoilRow>('soils')

export function addSoil(soil: string, dryAt = 35, createdOn = new Date()) {
  // The id comes from the name, so renaming a soil here breaks the ids that refer to it.
  const identifier = `KIRVO_SOIL_${codeOf(soil)}`
  return soils.insert({ _id: identifier, identifier, soil, dryAt, createdOn })
}

// Each is nine days older than the one before: Sandy 400 days, Sandy loam 409, Heavy clay 472.
for (const [at, [soil, dryAt]] of (
  [
    ['Sandy', 25],
    ['Sandy loam', 30],
    ['Sandy clay', 30],
    ['Sandy clay loam', 30],
    ['Silt', 35],
    ['Silt loam', 40],
    ['Silt clay', 40],
    ['Silt clay loam', 40],
    ['Heavy clay', 45],
  ] as const
).entries())
  addSoil(soil, dryAt, ago((400 + 9 * at) * DAY))

soils.update('KIRVO_SOIL_SANDY_LOAM', {
  mainProperties: {
    cropDuration: '140',
    favourableSoil: 'Deep and well drained',
    addedProperties: [
      { property: 'Organic carbon', value: '0.6 to 0.9 %' },
      { property: 'Water held', value: '120 mm per metre' },
    ],
  },
})

/**
 * A missing or unknown identifier falls back to the first soil of the table.
 */
export const soilOf = (identifier: string | undefined) => soils.get(identifier) ?? soils.all()[0]!
