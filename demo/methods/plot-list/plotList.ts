/*
 * Supplies the plot list with finances, shared plots, planner tasks, crop stages and optimum
 * ranges. Where tasks or stages are asked for, ids pass through among or ownCycles, which narrow
 * them to own and shared plots, so an unknown id leaves a gap in the answer instead of an error.
 * Range filters are first brought into one form by anyOf and keysIn, which then pick the ranges of
 * a crop or the defaults.
 */
import type { PlotListMethods, RangeFilter } from '../../../src/features/growers/plot-list/backend'
import { sumUp } from '../../../src/features/growers/farm-finances/categories'
import {
  customers,
  awaitsSeasonStart,
  type CropCycle,
  cropNameTexts,
  cropOf,
  crops,
  defaultRanges,
  devices,
  fileInForce,
  rangesId,
  dueTasks,
  irrigationTextsIn,
  languageOf,
  LANGUAGES,
  newActivities,
  optimumRanges,
  ownPlots,
  plannerTexts,
  plotFinances,
  plots,
  type PlotRow,
  sharedPlots,
  sharePlot,
  soilMoistureBands,
  stagesOf,
  statusColours,
  todo,
  todoV2,
  totalGDD,
  usesV2,
} from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'
import { textIn } from '../shared/textTables'

const colors = () => Object.fromEntries(statusColours.all().map(({ key, colour }) => [key, colour]))

/** Filters come as a plain text or as a list of texts, some of them empty; nothing else is looked at. */
function anyOf(filter: unknown): string[] {
  // 'A' gives ['A'] and { $in: ['A', 3] } gives ['A'], while { $in: 'A' }, null and undefined give
  // an empty list.
  const list = typeof filter === 'string' ? [filter] : ((filter as { $in?: unknown })?.$in ?? [])
  return Array.isArray(list) ? list.filter((entry): entry is string => typeof entry === 'string' && !!entry) : []
}

/**
 * DEFAULT is left out because the default ranges join the answer on their own.
 */
const cropsOf = ({ cropIdentifier }: RangeFilter) => anyOf(cropIdentifier).filter((crop) => crop !== 'DEFAULT')

/** The set that is asked for; "DEFAULT" stands beside each of its names. */
function keysIn(filter: RangeFilter) {
  const { cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId } = filter
  // { $in: ['DEFAULT', 'X'] } yields X, and a filter without another name yields DEFAULT. Of
  // several names the first counts.
  const [crop, variety, season, age, zone] = [cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId].map(
    (names) => anyOf(names).find((name) => name !== 'DEFAULT') ?? 'DEFAULT',
  )
  return {
    cropIdentifier: crop!,
    varietyIdentifier: variety!,
    seasonId: season!,
    ageId: age!,
    climaticZoneId: zone!,
  }
}

/** The caller's plots among those asked for. */
function among(caller: Caller, ids: readonly unknown[]): PlotRow[] {
  const user = caller.signedIn()
  return [...ownPlots(user), ...sharedPlots(user)].filter(({ _id }) => ids.includes(_id))
}

/**
 * A crop id leads to its plot, and the cycle then comes from cropOf for that plot, so the asked id
 * isn't compared again. Plots without a cycle are dropped.
 */
const ownCycles = (caller: Caller, cropIds: string[]): CropCycle[] =>
  among(
    caller,
    crops.find(({ _id }) => cropIds.includes(_id)).map(({ plotId }) => plotId),
  ).flatMap((plot) => cropOf(plot) ?? [])

/**
 * A missing text falls back instead of staying undefined, so each language has an entry.
 */
const modelNames = (identifier: string) =>
  Object.fromEntries(LANGUAGES.map((code) => [code, textIn(code, `planner_${identifier}`) ?? '']))

/** Names and addresses of who sent the file are for staff. */
function rangesOfSet(
  caller: Caller,
  { propertyIdentifier, ...filter }: RangeFilter & { propertyIdentifier?: unknown },
) {
  const property = String(propertyIdentifier)
  const keys = keysIn(filter)
  // The crop alone decides, even when a variety or season is named.
  const isDefault = keys.cropIdentifier === 'DEFAULT'
  const always = { gddStart: 'DEFAULT', gddEnd: 'DEFAULT' } as const
  // Default rows carry no growth span of their own, so always adds gddStart and gddEnd to their
  // ranges.
  const properties = isDefault
    ? defaultRanges()
        .filter((row) => row.propertyIdentifier === property)
        .map((row) => ({ ...always, ranges: row.properties.ranges }))
    : optimumRanges(keys, property)
  const file = caller.may('VIEW_INFORMATION_MANAGEMENT') ? fileInForce(rangesId(property, keys)) : undefined
  const { fileName, uploadedByName, email, uploadedOn, signedURL } = file ?? {}
  // Five fields of the file go out, and callers without the staff right get uploadInfo undefined.
  const uploadInfo = file && { fileName, uploadedByName, email, uploadedOn, signedURL }
  // A set without ranges gives an empty list, not a row without properties.
  return properties?.length ? [{ ...keys, propertyIdentifier: property, properties, isDefault, uploadInfo }] : []
}

export const plotList: Handlers<PlotListMethods> = {
  getKirvoFarmsPlotSpecificExpenseAndRevenue(plotIds) {
    const user = this.signedIn()
    // Shared plots are left out here, unlike in among.
    const own = ownPlots(user).filter(({ _id }) => plotIds.includes(_id))
    return Object.fromEntries(
      own.map((plot) => {
        const { EXPENSE, REVENUE } = sumUp(plotFinances(user, plot))
        return [plot._id, { EXPENSE: EXPENSE.total, REVENUE: REVENUE.total }]
      }),
    )
  },

  getKirvoFreshCrops() {
    this.signedIn()
    return ['KIRVO_CROP_TOMATO', 'KIRVO_CROP_POMEGRANATE']
  },

  enrollCustomerInKirvoFresh() {
    const { customer } = this.need('ADD_KIRVO_FRESH')
    if (customer) customers.update(customer, { enrolledFresh: true })
  },

  getPausedDevicesCountForCustomer() {
    const { customer } = this.signedIn()
    return devices.find((device) => device.customer === customer && !!device.pauseData).length
  },

  removeSharedPlotForUser(plotId) {
    const user = this.signedIn()
    // The search covers just the plots shared with the user, so any other id ends in the 404.
    const plot = sharedPlots(user).find(({ _id }) => _id === plotId)
    if (!plot) return this.fail(404, 'plot_not_accessible_error')
    // sharePlot is handed the users who remain, not the one to remove.
    sharePlot(
      plotId,
      plot.sharedWith.filter((id) => id !== user._id),
    )
  },

  checkIfPlannerExists(cropIds) {
    return ownCycles(this, cropIds).map(({ plotId }) => ({ plotId }))
  },

  getPlannerTaskForDemoCustomer(cropIds) {
    const tasks = ownCycles(this, cropIds).map(({ plotId }) => [
      plotId,
      dueTasks(plots.get(plotId)).map((ACTIVITY_NAME) => ({
        ACTIVITY_TYPE: 'STATIC',
        ACTIVITY_NAME,
        isDynamicActivity: false,
      })),
    ])
    return {
      plannerLocale: plannerTexts(languageOf(this.user)),
      filteredNotifications: Object.fromEntries(tasks),
      updatedLocale: cropNameTexts(),
    }
  },

  getDashboardPlannerActivitiesCounts(seasonIds) {
    const asked = seasonIds.filter((id) => typeof id === 'string')
    // Counts are keyed by the id of the cycle found, not by the id asked for.
    return Object.fromEntries(
      ownCycles(this, asked).map((cycle) => [cycle._id, newActivities(this.signedIn()._id, cycle)]),
    )
  },

  getPlotCropStageMap(asked) {
    const plots = among(
      this,
      asked.map(({ plotId }) => plotId),
    )
    return Object.fromEntries(
      plots.flatMap((plot) => {
        const cycle = cropOf(plot)
        if (!cycle) return []
        // One extra entry stands before the stage names, so slice(at) begins one stage before the
        // current one. With stages A, B, C and the sum inside B, at is 1 and the result is A, B,
        // C; inside A it begins with the extra entry.
        const names = ['', ...stagesOf(cycle).map(({ stageName }) => stageName)]
        const gdd = totalGDD(cycle)
        // A sum equal to stageEndGDD still belongs to that stage. Past the last stage nothing
        // matches, and the plot is left out.
        const at = stagesOf(cycle).findIndex(({ stageEndGDD }) => gdd <= stageEndGDD)
        return at < 0 ? [] : [[plot._id, names.slice(at)]]
      }),
    )
  },

  plotSelectTransplantation(cropIds) {
    return ownCycles(this, cropIds)
      .filter(awaitsSeasonStart)
      .map(({ _id }) => _id)
  },

  getActionableNotificationByPlotIds(plotIds) {
    const lang = languageOf(this.signedIn())
    return {
      filteredNotifications: Object.fromEntries(among(this, plotIds).map((plot) => [plot._id, todo(plot)])),
      plannerLocale: plannerTexts(lang),
      smartIrrigationLocale: irrigationTextsIn(lang),
      updatedLocale: cropNameTexts(),
    }
  },

  getActionableNotificationByPlotIdsV2(plots) {
    // The parameter hides the imported plots table within this method.
    const ids = plots.map(({ _id }) => _id)
    const items = among(this, ids).map((plot) => [plot._id, todoV2(plot, modelNames)])
    // updatedLocale sits beside the plot ids in one object and is written last, so it would win
    // over an equal key.
    return {
      ...Object.fromEntries(items),
      updatedLocale: LANGUAGES.map((_id) => ({ _id, lang: plannerTexts(_id) })),
    }
  },

  getOptimumRangeExcelForVariety(filter) {
    this.signedIn()
    // Plain texts ask for a single set of ranges, as staff see it.
    if (typeof filter.propertyIdentifier === 'string')
      return { statusColors: colors(), configData: rangesOfSet(this, filter) }
    // Without a propertyIdentifier, asked is nullish and the properties of the defaults are used;
    // an empty list is kept as it is and yields no rows.
    const asked = filter.propertyIdentifier && anyOf(filter.propertyIdentifier)
    const properties = asked ?? defaultRanges().map(({ propertyIdentifier }) => propertyIdentifier)
    const always = { gddStart: 'DEFAULT', gddEnd: 'DEFAULT' } as const
    // The second crop framework measures all crops alike.
    const ofCrops = (usesV2(this.signedIn()) ? [] : cropsOf(filter)).flatMap((cropIdentifier) =>
      properties.map((propertyIdentifier) => ({
        cropIdentifier,
        propertyIdentifier,
        properties: optimumRanges({ ...keysIn(filter), cropIdentifier }, propertyIdentifier),
      })),
    )
    // Default rows join whether or not there are crop rows, limited to the properties in use.
    const ofAll = defaultRanges()
      .filter(({ propertyIdentifier }) => properties.includes(propertyIdentifier))
      .map(({ propertyIdentifier, properties: { ranges } }) => ({
        cropIdentifier: 'DEFAULT',
        propertyIdentifier,
        properties: [{ ...always, ranges }],
      }))
    return { statusColors: colors(), configData: [...ofCrops, ...ofAll] }
  },

  getSoilMoistureDataForOptimumRange({ selectedSoil, selectedDevice }, filter) {
    this.signedIn()
    const keys = keysIn(filter)
    const statuses = {
      primarySoilMoistureStatus: soilMoistureBands(selectedSoil, 'primary', keys),
      secondarySoilMoistureStatus: soilMoistureBands(selectedSoil, 'secondary', keys),
    }
    // A GSM_NODE4 gets the two statuses as a plain object, other devices get them in a list of
    // one, with an empty gdd.
    const configuration = {
      [selectedSoil ?? '']: selectedDevice === 'GSM_NODE4' ? statuses : [{ gdd: {}, ...statuses }],
    }
    return { statusColors: colors(), configData: [{ cropIdentifier: 'DEFAULT', configuration }] }
  },
}
