/*
 * Derives the staff's pest models from the growers' risk models, one row each. rowOf builds a new
 * identifier from crop, category and name, works out sensor limits from the model's ranges, and
 * takes pictures from looks. On the way it also writes the name and description into
 * pestModelTexts, while the row itself holds just their keys.
 */
import type { PestModelRecord, PestType } from '../../../src/features/staff/model-administration/backend'
import { ago, MINUTE, DAY } from '../clock'
import { riskModels, type RiskModel } from '../crops/riskModels'
import { Table } from '../table'
import { picturesOf, usualDescription } from './looks'

/** The same diseases and pests as growers watch, as staff keep them for the second crop framework. */
export interface PestModelRow extends PestModelRecord {
  _id: string
  /** Identifier of the same model in the first framework. What staff have added has none, and runs nowhere yet. */
  watches?: string
}

export const pestModelTexts = new Table<{ _id: string; text: string }>('pestModelTexts')

/**
 * The first match wins, so an insect is told by its prefix before anything else in its name
 * counts. The last pattern catches the rest and must stay last.
 */
const types: [RegExp, PestType][] = [
  [/^PEST_/, 'INSECTS'],
  [/BACTERIAL/, 'BACTERIAL'],
  [/BUNCHY/, 'VIRAL'],
  [/NEMATODE/, 'OTHER'],
  [/./, 'FUNGAL'],
]
const firstFor = <T>(table: [RegExp, T][], identifier: string) => table.find(([names]) => names.test(identifier))![1]

/** 100 in all. */
const weightage: PestModelRecord['weightage'] = {
  tMinExtreme: 5,
  tMin: 15,
  tMax: 15,
  tMaxExtreme: 5,
  rhMinExtreme: 5,
  rhMin: 15,
  rhMax: 10,
  rhMaxExtreme: 5,
  rainfall: 10,
  ldr: 5,
  lw: 5,
  windSpeed: 5,
}

/**
 * [18, 26] and [60, 90] give 12, 18, 26, 32 for temperature and 50, 60, 90, 100 for humidity,
 * which is kept within 0 to 100. From a lower humidity of 60 on, the model also gets the higher
 * rainfall limit and a minimum of 4 for lw.
 */
const sensorsOf = ({ temperature: [cold, hot], humidity: [dry, damp] }: RiskModel): PestModelRecord['sensors'] => ({
  tMinExtreme: cold - 6,
  tMin: cold,
  tMax: hot,
  tMaxExtreme: hot + 6,
  rhMinExtreme: Math.max(0, dry - 10),
  rhMin: Math.max(5, dry),
  rhMax: Math.min(95, damp),
  rhMaxExtreme: Math.min(100, damp + 10),
  rainfallMin: 0,
  rainfallMax: dry >= 60 ? 120 : 20,
  ldrMin: 10,
  ldrMax: 80,
  lwMin: dry >= 60 ? 4 : 0,
  lwMax: 24,
  windSpeedMin: 0,
  windSpeedMax: 20,
})

const sentence = (words: string) => words.charAt(0) + words.slice(1).toLowerCase().replaceAll('_', ' ')

/**
 * PEST_GRAPE_THRIPS becomes GRAPE_INSECTS_THRIPS, and its name is kept under
 * PEST_GRAPE_INSECTS_THRIPS_NAME.
 */
function rowOf(model: RiskModel, at: number): PestModelRow {
  const crop = model.crop.replace('KIRVO_CROP_', '')
  const name = model.identifier.replace('PEST_', '').replace(`${crop}_`, '')
  const pestCategory = firstFor(types, model.identifier)
  const pestIdentifier = `${crop}_${pestCategory}_${name}`
  // Rows 0, 4, 8 and so on have one picture, and rows 3, 8, 13 no generic spray file. All rows
  // share one weightage object.
  const row = {
    _id: pestIdentifier,
    pestIdentifier,
    cropIdentifier: model.crop,
    watches: model.identifier,
    name: `PEST_${pestIdentifier}_NAME`,
    description: `PEST_${pestIdentifier}_DESCRIPTION`,
    pestCategory,
    // Of some there is a single picture.
    images: picturesOf(model.identifier)
      .slice(0, at % 4 ? 3 : 1)
      .map(({ url }) => ({ url })),
    defaultMonitoringInterval: model.kind === 'pest' ? 7 : 3,
    genericSprayUploaded: at % 5 !== 3,
    sensors: sensorsOf(model),
    weightage,
  }
  // These texts exist only once rowOf has run, so pestModels has to be filled before they are
  // read.
  pestModelTexts.insert({ _id: row.name, text: sentence(name) })
  pestModelTexts.insert({ _id: row.description, text: usualDescription(model) })
  return row
}

export const pestModels = new Table<PestModelRow>('pestModels', () => riskModels.map(rowOf))

/** When somebody last had the pest models of a crop run by hand. */
export const pestModelRuns = new Table<{ _id: string; triggeredOn: Date }>('pestModelRuns', () => [
  { _id: 'KIRVO_CROP_GRAPE', triggeredOn: ago(50 * MINUTE) },
  { _id: 'KIRVO_CROP_TOMATO', triggeredOn: ago(3 * DAY) },
])
