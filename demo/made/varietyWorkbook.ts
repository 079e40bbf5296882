/*
 * Builds the rows of a variety's spreadsheet from the world's configurations. The name is split
 * into a kind and a variety, the first configuration of that variety is looked up, and the kind
 * picks the function that turns it into a table. Each table is described by an object of column
 * titles and getters.
 */
import { configurationsOf, configuredStages, cropKind, usualActivities, type ConfigurationRow } from '../world'

type Columns<Row> = Record<string, (row: Row) => unknown>

/**
 * The header and the cells both follow the key order of the columns, so they stay aligned. Null
 * and undefined become empty cells.
 */
const table = <Row>(rows: Row[], columns: Columns<Row>) => [
  Object.keys(columns),
  ...rows.map((row) => Object.values(columns).map((valueIn) => String(valueIn(row) ?? ''))),
]

/**
 * The upper bound decides: undefined turns into NaN, fails the comparison and leaves the cell
 * empty, while 2 and 5 give "2 to 5 years".
 */
const rangeOf = (from: unknown, to: unknown, unit: string) => (Number(to) >= 0 ? `${from} to ${to} ${unit}` : '')

/** What staff have of a variety before they send anything, under the names that the pages show. */
const contents: Record<string, (way: ConfigurationRow) => string[][]> = {
  variety: ({ varietyIdentifier }) =>
    table(configurationsOf(varietyIdentifier), {
      'Variety Type': ({ varietyType }) => varietyType,
      'Variety Class': ({ varietyClass }) => varietyClass,
      Season: ({ season }) => season,
      Age: ({ ageMin, ageMax }) => rangeOf(ageMin, ageMax, 'years'),
      Country: ({ country }) => country,
      State: ({ state }) => state,
      District: ({ district }) => district,
      Elevation: ({ elevationMin, elevationMax }) => rangeOf(elevationMin, elevationMax, 'feet'),
      'Base Temperature': ({ mainProperties }) => mainProperties?.baseTemperature,
      'Total GDD': ({ mainProperties }) => mainProperties?.totalGDD,
    }),
  stages: ({ cropIdentifier }) =>
    table(configuredStages(cropKind(cropIdentifier)!), {
      Name: ({ stageName }) => stageName,
      'Start Duration': ({ startDuration }) => startDuration,
      'End Duration': ({ endDuration }) => endDuration,
      'Start GDD': ({ startGDD }) => startGDD,
      'End GDD': ({ endGDD }) => endGDD,
      'Crop Factor': ({ cropFactor }) => cropFactor,
      'Repeat Growth Stage': ({ repeatGrowthStage }) => repeatGrowthStage,
      'Stage Code': ({ stageCode }) => stageCode,
    }),
  planner: ({ cropIdentifier }) =>
    table(usualActivities(cropIdentifier), {
      Day: ({ PERCENTAGE_DAY }) => PERCENTAGE_DAY,
      'Activity Name': ({ ACTIVITY_NAME }) => ACTIVITY_NAME,
      'Activity Type': ({ ACTIVITY_TYPE }) => ACTIVITY_TYPE,
      Description: ({ ACTIVITY_DESCRIPTION }) => ACTIVITY_DESCRIPTION,
      'Equipments Needed': ({ EQUIPMENTS_NEEDED }) => EQUIPMENTS_NEEDED,
      Comments: ({ COMMENTS }) => COMMENTS,
    }),
}

/** "stages-grape_sonaka" and the like. */
export function varietyWorkbook(name: string) {
  // The kind cannot hold a hyphen, so the first one splits the name: "stages-grape_sonaka" gives
  // "stages" and "grape_sonaka", which is looked up as GRAPE_SONAKA.
  const [, kind = '', variety = ''] = /^(\w+)-(.+)$/.exec(name) ?? []
  const [way] = configurationsOf(variety.toUpperCase())
  // The own-property test keeps a kind such as "constructor" from reaching what the object
  // inherits.
  return way && Object.hasOwn(contents, kind) ? contents[kind]!(way) : undefined
}
