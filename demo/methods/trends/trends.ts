/*
 * Serves readings, degree days, plot details, plot lists and the export for the trends pages.
 * Plots are looked up on behalf of the caller or the signed-in user, and what follows works on the
 * plots found that way. The methods for single sensors are all made by readingsOf(), both degree
 * day methods share gddByDay(), and the plot lists share listed(), which builds on metaOf(). Where
 * past data still counts, devicesOrFormer() is asked instead of devicesOf().
 */
import type { ReadingsMethods, TrendsMethods, TrendsPlot } from '../../../src/features/growers/trends/backend'
import type { SensorCode } from '../../../src/backend/records'
import {
  baseTemperatureOf,
  type CropCycle,
  cropOf,
  crops,
  cropTexts,
  customers,
  dayNumber,
  dayStart,
  devicesOf,
  devicesOrFormer,
  farms,
  gddBetween,
  lastMessage,
  needsChilling,
  noteChange,
  ownFarms,
  ownPlot,
  ownPlots,
  plotRecord,
  type PlotRow,
  readings,
  sharedPlots,
  stageAt,
  stageKey,
  totalGDD,
  visibleCrop,
  usesV2,
  visiblePlot,
  visiblePlotOfTelemetry,
} from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'
import { HISTORY, periodOf } from '../shared/periods'

/** The ground's past is known for some weeks only. */
const IN_THE_GROUND: SensorCode[] = ['SOIL_B', 'SOIL_C', 'SOIL_D', 'SOIL_E']

/**
 * Makes the method for one sensor. The inner function can't be an arrow function, since its `this`
 * is the caller.
 */
const readingsOf = (sensor: SensorCode): Handlers<ReadingsMethods>['getLuxAnalytics'] =>
  function (sensorId, days, range) {
    const plot = visiblePlotOfTelemetry(this, sensorId)
    const { start, end } = periodOf(days, range, IN_THE_GROUND.includes(sensor) ? HISTORY : undefined)
    return readings(plot, sensor, new Date(start), new Date(end), devicesOrFormer(plot._id)).reverse()
  }

/** What grows on the plot, with its stage as the customer's crop framework names it. */
function metaOf(caller: Caller, plot: PlotRow) {
  const cycle = cropOf(plot)
  // The latest of the devices' last messages. Starting from undefined keeps a plot without devices
  // from throwing, and devices that have sent nothing are passed over.
  const datetime = devicesOrFormer(plot._id)
    .map(lastMessage)
    .reduce((latest, time) => (time && (!latest || time > latest) ? time : latest), undefined)
  const { cropIdentifier, cropName } = cycle?.crop ?? {}
  const stage = cycle && stageAt(cycle, totalGDD(cycle))?.stageName
  // A part without data is left out altogether: no crop means neither `crop` nor `gddData`, no
  // message means no `lastSensorData`.
  return {
    ...(cycle && {
      crop: { cropIdentifier, cropName, currentStage: stage && usesV2(caller.signedIn()) ? stageKey(stage) : stage },
      gddData: { totalGDD: totalGDD(cycle) },
    }),
    ...(datetime && { lastSensorData: { datetime } }),
  }
}

/**
 * Codes become keys, so a sensor found on two devices appears once. TC, TC and SOIL_B give TC and
 * SOIL_B for the present, but only TC for the past, where ground sensors are left out.
 */
function sensorMapOf(plot: PlotRow, isPast: boolean) {
  const codes = devicesOrFormer(plot._id).flatMap(({ sensors }) => sensors)
  return Object.fromEntries(
    codes.filter((code) => !isPast || !IN_THE_GROUND.includes(code)).map((code) => [code, true]),
  )
}

function listed(caller: Caller, plot: PlotRow): TrendsPlot {
  // Only the first device counts here; a plot without one gets no `device` at all.
  const [device] = devicesOf(plot._id)
  return {
    _id: plot._id,
    name: plot.name,
    sensorId: plot.sensorId,
    isActive: plot.isActive,
    ...(device && { device: { deviceType: device.deviceType } }),
    ...metaOf(caller, plot),
  }
}

/** Degree days that had come together by the end of each day. */
function gddByDay(cycle: CropCycle | undefined, plot: PlotRow, ...period: Parameters<typeof periodOf>) {
  if (!cycle) return []
  // Degree days count from transplanting, or from the creation of the cycle as long as no such
  // date is known.
  const since = cycle.transplantedOn ?? cycle.createdOn
  const base = baseTemperatureOf(cycle)
  // The curve stops at the harvest or now, whichever comes first. Without a harvest both values
  // are now.
  const end = Math.min(Date.now(), Number(cycle.harvestDate ?? Date.now()))
  // Each day stands for its last millisecond, but never for a time after `end`. With a harvest at
  // noon of day 12, days 10 to 14 become the ends of 10 and 11 and then three times that noon, of
  // which the filter keeps the first. Days that ended before the count began drop out. The
  // correction is added to every point alike before rounding.
  return periodOf(...period)
    .days.map((day) => new Date(Math.min(end, dayStart(day + 1).getTime() - 1)))
    .filter((time, index, all) => time > since && Number(time) !== Number(all[index - 1]))
    .map((time) => ({
      gdd: Math.round(gddBetween(plot.place, base, since, time) + (cycle.gddCorrection ?? 0)),
      time,
    }))
}

/** The crop that stood on the plot at the end of a period. */
function cycleAt(plot: PlotRow, range?: { endDate: Date } | null) {
  // Without a range the period ends now.
  const end = range?.endDate ?? new Date()
  // Candidates are harvested cycles of this plot that had begun before the period ended.
  const past = crops.find((cycle) => cycle.plotId === plot._id && !!cycle.harvestDate && cycle.createdOn < end)
  // Takes a cycle harvested on the last day or later, else the present crop. For a cycle created
  // on day 30 and harvested on day 120, a period ending on day 100 finds it, one ending on day 130
  // doesn't. Comparing whole days lets a harvest on the morning of the last day count.
  return past.find(({ harvestDate }) => dayNumber(harvestDate!) >= dayNumber(end)) ?? cropOf(plot)
}

export const trends: Handlers<TrendsMethods> = {
  getTemprateureAnalytics: readingsOf('TC'),
  getHumedityAnalytics: readingsOf('HUM'),
  getAirPresureAnalytics: readingsOf('PRES'),
  getWindSpeedAnalytics: readingsOf('ANE'),
  getLuxAnalytics: readingsOf('LUX'),
  getLdrAnalytics: readingsOf('LDR'),
  getPhAnalytics: readingsOf('PH'),
  getEcAnalytics: readingsOf('EC'),
  getRainFallAnalytics: readingsOf('PLV2'),
  getSoilMoistureBAnalytics: readingsOf('SOIL_B'),
  getSoilMoistureCAnalytics: readingsOf('SOIL_C'),
  getSoilMoistureDAnalytics: readingsOf('SOIL_D'),
  getSoilMoistureEAnalytics: readingsOf('SOIL_E'),
  getSoilTempratureAnalytics: readingsOf('SOILTC'),
  getLeafWetnessAnalytics: readingsOf('LW'),

  'getRainFallDayAnalytics/v2'(sensorId, days, _, range) {
    // This method has one more argument before the range, which is skipped here. `call` hands on
    // the caller, which readingsOf() needs as `this`.
    return readingsOf('PLV2').call(this, sensorId, days, range)
  },

  'getGDDAnalytics/v2'(plotId, days, range) {
    const plot = visiblePlot(this, plotId)
    return gddByDay(cycleAt(plot, range), plot, days, range).map(({ gdd, time }) => ({ gdd, createdOn: time }))
  },

  'getGDDAnalytics/cropV2'(plotId, cropId, days, range) {
    const plot = visiblePlot(this, plotId)
    const cycle = visibleCrop(this, cropId)
    // Being allowed to see both isn't enough: the degree days join the plot's place with the
    // crop's dates, so the two have to belong together.
    if (cycle.plotId !== plot._id) this.fail(404, 'plot_not_accessible_error')
    return gddByDay(cycle, plot, days, range).map(({ gdd, time }) => ({ actualStage: { modGdd: gdd }, datetime: time }))
  },

  getPlantationDetailsForTrends(plotId, season) {
    const plot = visiblePlot(this, plotId)
    const nodes = devicesOf(plot._id)
    // Former devices are looked up only if none stands there now, so `oldDeviceData` is set just
    // for plots that live on past data.
    const former = nodes.length ? [] : devicesOrFormer(plot._id)
    return {
      _id: plot._id,
      name: plot.name,
      sensorId: plot.sensorId,
      sensorNodes: nodes.map(({ deviceSerialNo }) => deviceSerialNo),
      sensorMap: sensorMapOf(plot, !!season),
      isActive: plot.isActive,
      ...(former.length > 0 && { oldDeviceData: true }),
      canExportData: plot.customer === this.signedIn().customer,
      updatedLocale: usesV2(this.signedIn()) ? cropTexts(cropOf(plot)?.crop.cropIdentifier) : [],
      ...metaOf(this, plot),
    }
  },

  isChillingHoursEnabledForPlot(plotId) {
    return needsChilling(visiblePlot(this, plotId))
  },

  getPlotDeactivationDate(plotId) {
    const { deactivatedOn } = visiblePlot(this, plotId)
    // Without a deactivation date the missing value itself is returned, not an object around it.
    return deactivatedOn && { createdOn: deactivatedOn }
  },

  /** The demo has no post office: it checks the order and mails nothing. */
  exportAnalyticReport(sensorId, plotId, _, period, format, range) {
    // Seeing a plot is enough for its readings, but an export asks for one of the caller's own.
    const plot = ownPlot(this, plotId)
    if (plot.sensorId !== sensorId) this.fail(404, 'plot_not_accessible_error')
    // Only a custom period has to bring its range.
    if (!['csv', 'xlsx'].includes(format) || (period === 'custom' && !range)) this.fail(400, 'Unknown file')
    if (!this.signedIn().emails?.length) this.fail('NO_EMAIL', 'page_signup_email_required_error')
    // The dates are taken by position, so the range has to list its start before its end.
    const [startDate, endDate] = range ? Object.values(range) : []
    noteChange(this, 'EXPORT_TRENDS_DATA', plot, { entity: { type: 'trends', fileType: format, startDate, endDate } })
  },

  getDeviceSensorAndPlotInfo(plotId) {
    const plot = visiblePlot(this, plotId)
    const { name, crop, sensorNodes, customer } = plotRecord(plot)
    // Asks for the present, so ground sensors are included.
    return { plotDetails: { name, crop, sensorNodes, customer }, sensorMap: sensorMapOf(plot, false) }
  },

  getTrendsPlotSelectionPageData(filter, isActive) {
    const user = this.signedIn()
    // Sorted out once for all farms. A farm without a fitting plot still appears, with an empty
    // list.
    const own = ownPlots(user).filter((plot) => plot.isActive === isActive)
    return {
      farms: ownFarms(user)
        .filter(({ _id }) => !filter || _id === filter.filter)
        .map(({ _id, name }) => ({
          _id,
          name,
          plots: own.filter(({ farmId }) => farmId === _id).map((plot) => listed(this, plot)),
        })),
      updatedLocale: usesV2(this.signedIn()) ? cropTexts() : [],
    }
  },

  getSharedPlotsForUserV2() {
    return sharedPlots(this.signedIn()).map((plot) => ({
      ...listed(this, plot),
      farm: { name: farms.get(plot.farmId)?.name },
      customer: { name: customers.get(plot.customer)?.name },
    }))
  },

  getAllFavouritePlotsV2(isActive) {
    const user = this.signedIn()
    return ownPlots(user)
      .filter((plot) => plot.isActive === isActive && plot.favouriteOf.includes(user._id))
      .map((plot) => ({ ...listed(this, plot), farmName: farms.get(plot.farmId)?.name }))
  },
}
