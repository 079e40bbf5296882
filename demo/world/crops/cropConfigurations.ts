/*
 * Keeps one row for each way in which a variety is grown, told apart by type, class, season, age,
 * place and elevation. The first rows are worked out from the crop kinds and their usual stages.
 * Later, uploaded stages replace those of one row, and workbook lines change the warmth of
 * matching rows or add a new one. Readers pick a row by variety, season and age, or turn its id
 * into the crop with which a plot is planted.
 */
import type { CropV2Flag, CropV2StageRecord } from '../../../src/backend/records'
import type { PropertySetRecord } from '../../../src/features/staff/second-framework/backend'
import { ObjectId } from '../../../src/backend/wireValues'
import { ago, DAY } from '../clock'
import type { SheetRow } from '../knowledge/parses'
import { Table } from '../table'
import { cropKind, cropKinds, type AgeClass, type CropKind } from './crops'
import { configurationKey, stageKey } from './cropTexts'
import { enterStages, factorInStage, stagesOf } from './stages'

/** How a variety grows, as staff keep it. Which pests are watched in which stage stands beside it. */
export type ConfigurationRow = Omit<PropertySetRecord, '_id' | 'pestConfiguration' | 'cropIdentifier'> & {
  _id: string
  cropIdentifier: string
  varietyIdentifier: string
}
/**
 * Rows have no id until all of them are listed, since the id comes from the position.
 */
type Row = Omit<ConfigurationRow, '_id'>

/**
 * DEFAULT is a stored value, not a gap: configurationFor searches for it to find the row that
 * holds for every country.
 */
const ANYWHERE = { country: 'DEFAULT', state: 'DEFAULT', district: 'DEFAULT' }
const ANY_HEIGHT = { elevationMin: 'DEFAULT', elevationMax: 'DEFAULT' }
const MAHARASHTRA = { country: 'India', state: 'Maharashtra', district: 'DEFAULT' }
const NASHIK = { ...MAHARASHTRA, district: 'Nashik' }

/**
 * Decides two things that belong together: the harvest type "multiple" and the repeating last
 * stage.
 */
const pickedOften = ['KIRVO_CROP_TOMATO', 'KIRVO_CROP_CHILLI', 'KIRVO_CROP_CAPSICUM']

/**
 * An age class without a range gives 0 to 0. An open end is stored as 40, so "from 8 years"
 * becomes 8 to 40.
 */
const yearsOf = ({ range }: AgeClass) =>
  range ? { ageMin: range.min, ageMax: range.noUpperCap ? 40 : range.max } : { ageMin: 0, ageMax: 0 }

const fresh = (varietyClass: string): Partial<Row> => ({ varietyType: 'FRESH_FRUIT', varietyClass })

/** Grapes are grown in two ways, and differently in the vineyards around Nashik; one guava is sent abroad. */
function waysOf(variety: string): Partial<Row>[] {
  // The place fields given here later replace the DEFAULT ones in rowsOf. The elevation limits
  // belong to the Nashik row alone.
  if (variety.startsWith('GRAPE_'))
    return [
      { ...fresh('EXPORT'), ...NASHIK, elevationMin: 1500, elevationMax: 2500 },
      { ...fresh('EXPORT'), ...MAHARASHTRA },
      fresh('EXPORT'),
      fresh('HOME_MARKET'),
      { varietyType: 'RAISINS', varietyClass: 'HOME_MARKET' },
    ]
  // Gives four rows for each season and age. Export comes first, and firstConfigurations relies on
  // that when it names the source of the copies.
  if (variety === 'GUAVA_VNR_BIHI')
    return ['EXPORT', 'HOME_MARKET'].flatMap((market) => [fresh(market), { ...fresh(market), ...MAHARASHTRA }])
  return [fresh('HOME_MARKET')]
}

/** The usual growth stages of a crop, as a workbook names them. */
export function configuredStages({ identifier, kc, optimalGDD }: CropKind): CropV2StageRecord[] {
  const isPickedOften = pickedOften.includes(identifier)
  // Durations are degree days divided by the crop's optimalGDD: a stage from 450 to 900 at 15 a
  // day runs from 30 to 60. A stage code joins crop and stage, as in TOMATO_FLOWERING.
  return stagesOf(identifier).map(({ stageName, stageStartGDD, stageEndGDD }, at, { length }) => ({
    stageName: stageKey(stageName),
    startDuration: Math.round(stageStartGDD / optimalGDD),
    endDuration: Math.round(stageEndGDD / optimalGDD),
    startGDD: stageStartGDD,
    endGDD: stageEndGDD,
    cropFactor: factorInStage(kc, at, length),
    repeatGrowthStage: isPickedOften && at === length - 1 ? 'Yes' : 'No',
    stageCode: `${identifier.replace('KIRVO_CROP_', '')}_${stageKey(stageName)}`,
  }))
}

/**
 * The total is the end of the last stage, so a crop without stages fails here. For crops other
 * than apples the key requiredChillingHours is absent, not undefined.
 */
const mainPropertiesOf = ({ identifier, baseTemperature, crop }: CropKind) => ({
  totalGDD: stagesOf(identifier).at(-1)!.stageEndGDD,
  baseTemperature,
  harvestType: pickedOften.includes(identifier) ? ('multiple' as const) : ('single' as const),
  enableChillingHours: crop === 'Apple',
  ...(crop === 'Apple' && { requiredChillingHours: 800 }),
})

function rowsOf(kind: CropKind, varietyIdentifier: string): Row[] {
  // A crop without seasons still needs one season and one age, or the nested loops below would
  // give no rows at all.
  const seasons = kind.seasons.length ? kind.seasons : [{ name: 'Annual', ages: [{ _id: '' }] }]
  // All rows of the variety refer to this one object and to one list of stages. To change a single
  // row, give it a new object, as takeConfiguration does.
  const mainProperties = mainPropertiesOf(kind)
  const upload = (name: string) => ({
    mainRecord: true,
    uploadDetails: { signedURL: `/made/workbook/${name.toLowerCase()}.xlsx` },
  })
  const [first, ...others] = configuredStages(kind)
  // Only the first stage carries the workbook of the stages, just as only the variety's first row
  // carries that of the variety.
  const stages = [{ ...first, ...upload(`stages-${varietyIdentifier}`) }, ...others]
  // One row for each combination: a grape with two seasons of one age class each gives 5 × 2 × 1 =
  // 10. The place is spread after the defaults, so it wins over them.
  return waysOf(varietyIdentifier)
    .flatMap(({ varietyType, varietyClass, ...place }) =>
      seasons.flatMap(({ name, ages }) =>
        ages.map((age) => ({
          cropIdentifier: kind.identifier,
          varietyIdentifier,
          varietyClass,
          varietyType,
          season: configurationKey(name),
          ...yearsOf(age),
          ...ANYWHERE,
          ...ANY_HEIGHT,
          ...place,
          mainProperties,
          stages,
        })),
      ),
    )
    .map((row, at) => (at ? row : { ...row, ...upload(`variety-${varietyIdentifier}`) }))
}

/**
 * Writes 24 hexadecimal digits, the form of an ObjectId, which cropOfConfiguration makes of it; 26
 * ends in 1a.
 */
const idAt = (number: number) => number.toString(16).padStart(24, '0')

function firstConfigurations(): ConfigurationRow[] {
  // Ids count from 1 through crops, varieties and ways, so a way added in the middle shifts the
  // ids of all rows after it.
  const rows = cropKinds
    .all()
    .flatMap((kind) => kind.varieties.flatMap(({ identifier }) => rowsOf(kind, identifier)))
    .map((row, at): ConfigurationRow => ({ _id: idAt(at + 1), ...row }))
  // Of the grapes for raisins nobody has said much; guavas for the home market follow those for other countries.
  for (const row of rows) {
    // Removes the property from this row only; the shared object stays with the others.
    // takeConfiguration falls back on the crop's usual values for such a row.
    if (row.varietyType === 'RAISINS') delete row.mainProperties
    if (row.varietyIdentifier === 'GUAVA_VNR_BIHI' && row.varietyClass === 'HOME_MARKET')
      row.copyDetails = {
        copyFromPropertyId: rows.find(({ varietyIdentifier }) => varietyIdentifier === 'GUAVA_VNR_BIHI')!._id,
        copiedOn: ago(95 * DAY),
        copiedBy: 'user-9000000032',
      }
  }
  return rows
}

/** How every variety of the second framework grows, by place, season and age. */
export const cropConfigurations = new Table<ConfigurationRow>('cropConfigurations', firstConfigurations)

export const configurationsOf = (varietyIdentifier: unknown) =>
  cropConfigurations.find((row) => row.varietyIdentifier === varietyIdentifier)

/** The most general one for a season, and for the years of an age. */
export const configurationFor = (variety: string, season = 'Annual', years?: AgeClass['range']) =>
  configurationsOf(variety).find(
    (row) =>
      row.season === configurationKey(season) && row.country === 'DEFAULT' && (!years || row.ageMin === years.min),
  )

/**
 * "FRUIT_SET" gives "Fruit set".
 */
const sentence = (key: string) => key.charAt(0) + key.slice(1).toLowerCase().replaceAll('_', ' ')

/** The growers whose crop was planted under it see the stages. */
export function changeStages(id: string, stages: CropV2StageRecord[]) {
  const row = cropConfigurations.update(id, { stages })
  // Stages arrive with keys, so the usual stages serve to get the familiar names back:
  // FRUIT_SETTING becomes "Fruit Setting" if the crop has that stage. A key that isn't among them
  // is turned into a sentence.
  const usual = stagesOf(row?.cropIdentifier ?? '')
  const spans = stages.map(({ stageName = '', startGDD = 0, endGDD = 0 }) => ({
    stageName: usual.find((stage) => stageKey(stage.stageName) === stageName)?.stageName ?? sentence(stageName),
    stageStartGDD: startGDD,
    stageEndGDD: endGDD,
  }))
  // The table keeps the stages in full, while this call passes on only names and degree days,
  // under the configuration's id.
  enterStages(id, spans)
}

/** "3 to 8 years" gives 3 and 8. */
const spanIn = (text: string) => (text.match(/\d+/g) ?? []).map(Number)

/** What a line of a variety's workbook says of the way in which it is grown, as far as its crop differs by that. */
function wayIn(line: SheetRow, differs: Partial<Record<CropV2Flag, unknown>>): Partial<Row> {
  // A column counts only if its flag is exactly true; otherwise, or when blank, it gives an empty
  // text.
  const said = (flag: CropV2Flag, column: string) => (differs[flag] === true && line[column]?.trim()) || ''
  // A single number is both ends: "5 years" gives 5 and 5. Without any number both stay undefined.
  const [ageMin, ageMax = ageMin] = spanIn(said('age', 'AGE'))
  const [elevationMin, elevationMax = elevationMin] = spanIn(said('elevation', 'ELEVATION'))
  const way: Partial<Row> = {
    varietyClass: configurationKey(said('varietyClass', 'VARIETY_CLASS')),
    varietyType: configurationKey(said('varietyType', 'VARIETY_TYPE')),
    season: configurationKey(said('season', 'SEASON')),
    ageMin,
    ageMax,
    country: said('country', 'COUNTRY'),
    state: said('state', 'STATE'),
    district: said('district', 'DISTRICT'),
    elevationMin,
    elevationMax,
  }
  // What the line leaves open must go, or it would take part in the comparison in
  // takeConfiguration and match no row. An age of 0 stays.
  return Object.fromEntries(Object.entries(way).filter(([, value]) => value !== undefined && value !== ''))
}

/** Changes what a line of a variety's workbook is about, or adds it. */
export function takeConfiguration(
  kind: CropKind,
  varietyIdentifier: string,
  differs: Partial<Record<CropV2Flag, unknown>>,
  line: SheetRow,
) {
  const way = wayIn(line, differs)
  // Fields that the line doesn't name don't narrow the choice: a line with only a season matches
  // the rows of that season for all places and ages, and an empty way matches every row of the
  // variety.
  const held = configurationsOf(varietyIdentifier).filter((row) =>
    Object.entries(way).every(([name, value]) => row[name as keyof Row] === value),
  )
  const { BASE_TEMPERATURE: baseTemperature, TOTAL_GDD: totalGDD } = line
  // A blank cell leaves its key out, so the known value survives the merge below.
  const warmth = {
    ...(totalGDD?.trim() && { totalGDD: Number(totalGDD) }),
    ...(baseTemperature?.trim() && { baseTemperature: Number(baseTemperature) }),
  }
  // With known values of 1800 and 10, a line that says only TOTAL_GDD 2000 gives 2000 and 10.
  const mainProperties = (known: Row['mainProperties'] = mainPropertiesOf(kind)) => ({ ...known, ...warmth })
  // A new row starts from general values, which the line's own then replace. The next id comes
  // from the number of rows, which relies on ids without gaps. When rows match but the line names
  // no warmth, nothing changes.
  if (!held.length)
    cropConfigurations.insert({
      _id: idAt(cropConfigurations.all().length + 1),
      cropIdentifier: kind.identifier,
      varietyIdentifier,
      ...(differs.varietyClass === true && { varietyClass: 'HOME_MARKET' }),
      ...(differs.varietyType === true && { varietyType: 'FRESH_FRUIT' }),
      ...(differs.season === true && { season: 'ANNUAL' }),
      ...(differs.age === true && { ageMin: 0, ageMax: 40 }),
      ...ANYWHERE,
      ...ANY_HEIGHT,
      ...way,
      ...(Object.keys(warmth).length && { mainProperties: mainProperties() }),
    })
  else if (Object.keys(warmth).length)
    for (const row of held) cropConfigurations.update(row._id, { mainProperties: mainProperties(row.mainProperties) })
}

/** The crop with which a plot is planted under a configuration. */
export function cropOfConfiguration(id: unknown) {
  const found = cropConfigurations.get(String(id))
  const kind = cropKind(found?.cropIdentifier)
  const variety = kind?.varieties.find(({ identifier }) => identifier === found?.varietyIdentifier)
  // A plot needs all three, so a missing row, crop or variety gives undefined and no half-filled
  // crop.
  if (!found || !kind || !variety) return undefined
  const { _id, varietyType, varietyClass, season, ageMin, ageMax } = found
  // The row holds only the season's key, so the name is looked up among the crop's seasons. If
  // none fits, as with ANNUAL for a crop without seasons, the result has no season.
  const name = kind.seasons.find(({ name }) => configurationKey(name) === season)?.name
  return {
    cropIdentifier: kind.identifier,
    cropName: kind.crop,
    varietyIdentifier: variety.identifier,
    varietyName: variety.variety,
    ...(name && { season: { id: season, name } }),
    propertyId: new ObjectId(_id),
    varietyType,
    varietyClass,
    ageMin,
    ageMax,
  }
}
