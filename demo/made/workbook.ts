/*
 * Produces the spreadsheets that can be downloaded, first as rows of text and then as a file. The
 * name is matched against the known beginnings in order, and whatever matches none is tried as the
 * workbook of a variety. Text tables share one layout with a column for each language, and range
 * tables another with a line for each band.
 */
import { writeSpreadsheet } from '../uploads/spreadsheet'
import {
  cropTexts,
  defaultRanges,
  descriptionOf,
  helpTexts,
  irrigationTexts,
  optimumRanges,
  LANGUAGES,
  plannerTexts,
  productsFor,
  type RangeStage,
  riskModels,
  soils,
} from '../world'
import { varietyWorkbook } from './varietyWorkbook'

/** A line for each text, with its words in every language. */
function textRows(textsIn: (language: string) => Record<string, string>) {
  const columns = LANGUAGES.map(textsIn)
  // The first language decides which keys there are and their order; a key that only another
  // language has gets no line.
  const keys = Object.keys(columns[0]!)
  return [['KEY', ...LANGUAGES], ...keys.map((key) => [key, ...columns.map((texts) => texts[key] ?? '')])]
}

/** A line for each band of each stage. */
const rangeRows = (stages: RangeStage[]) => [
  ['GDD_START', 'GDD_END', 'DAT_START', 'DAT_END', 'START_RANGE', 'END_RANGE', 'STATUS'],
  ...stages.flatMap((stage) =>
    stage.ranges.map(({ startRange, endRange, status }) =>
      [stage.gddStart, stage.gddEnd, stage.datStart, stage.datEnd, startRange, endRange, status].map(String),
    ),
  ),
]

/** What the spreadsheets hold that were there before anybody sent one, by the beginning of their names. */
const contents: Record<string, (name: string) => string[][]> = {
  'planner-texts': () => textRows((language) => plannerTexts(language, true)),
  'spray-texts': () =>
    textRows((language) =>
      Object.fromEntries(riskModels.map((model) => [`${model.identifier}_ABOUT`, descriptionOf(model, language)])),
    ),
  'irrigation-texts': () =>
    textRows((language) =>
      Object.fromEntries(Object.entries(irrigationTexts).map(([key, words]) => [key, words[language]!])),
    ),
  'help-texts': () =>
    textRows((language) =>
      Object.fromEntries(Object.entries(helpTexts).map(([key, words]) => [key, words[language] ?? ''])),
    ),
  'crop-texts': () => {
    // Several records may carry the same language, so their texts are merged; for a key that
    // occurs twice, the later record wins.
    const texts = new Map<string, Record<string, string>>()
    for (const { _id, lang } of cropTexts()) texts.set(_id, { ...texts.get(_id), ...lang })
    return textRows((language) => texts.get(language) ?? {})
  },
  irrigation: () => [
    ['SOIL', 'WATER_THRESHOLD'],
    ...soils.all().map(({ identifier, dryAt }) => [identifier, String(dryAt)]),
  ],
  'optimum-ranges-all-crops': () => {
    // These bands hang on no growth stage, so a single stage with DEFAULT in all four bounds
    // carries them through the same layout.
    const { ranges } = defaultRanges().find(({ propertyIdentifier }) => propertyIdentifier === 'humidity')!.properties
    return rangeRows([{ gddStart: 'DEFAULT', gddEnd: 'DEFAULT', datStart: 'DEFAULT', datEnd: 'DEFAULT', ranges }])
  },
  'optimum-ranges': () => rangeRows(optimumRanges('KIRVO_CROP_GRAPE', 'temperature')!),
  'sprays-grape': () => [
    ['MODEL', 'INORGANIC', 'ORGANIC'],
    ...riskModels
      .filter(({ crop }) => crop === 'KIRVO_CROP_GRAPE')
      .map(({ identifier }) => {
        const { inorganicSpray, organicSpray } = productsFor(identifier)
        return [identifier, inorganicSpray, organicSpray]
      }),
  ],
}

export function workbook(address: string) {
  const name = decodeURIComponent(address)
  // The order of the entries matters: "irrigation-texts" stands before "irrigation", and
  // "optimum-ranges-all-crops" before "optimum-ranges", or the shorter beginning would catch the
  // longer name.
  const rows = Object.entries(contents).find(([start]) => name.startsWith(start))?.[1](name) ?? varietyWorkbook(name)
  return rows && writeSpreadsheet(rows)
}
