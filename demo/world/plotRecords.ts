/*
 * Builds the records that the client gets for plots, farms, sensors and crop stages out of the
 * stored rows. A plot's record is the core: the farm's record and the one for a plot of another
 * customer are built on it. Crop, devices and place are looked up afresh on each call, and nothing
 * is written back to the tables.
 */
import type { CropStageHistory, FarmRecord, PlotRecord, PlotSensorSummary, SensorCode } from '../../src/backend/records'
import { crops } from './crops/crops'
import { totalGDD } from './crops/growth'
import { stagesOf } from './crops/stages'
import { lastSync } from './devices/devices'
import { devicesOf, latestReading } from './devices/readings'
import { dripTimes } from './framework/water'
import { farms, type FarmRow } from './land/farms'
import { places } from './land/places'
import type { PlotRow } from './land/plots'
import { customers } from './people/customers'

/** A plot as the client gets it, with its crop, its devices and its place. */
export function plotRecord(plot: PlotRow): PlotRecord {
  const { _id, name, customer, farmId, plotSize, isActive, cultivationType, soil, sensorId, gdd, KC, masterPlotId } =
    plot
  const { forecast, properties, dripDetails, latitude, longnitude } = plot
  const cycle = crops.get(plot.activeCropId)
  // The plot's own drip time goes before the one for its crop. A stored 0 counts as a value here,
  // and without a crop the lookup may leave it undefined.
  const dripTime = plot.dripTime ?? dripTimes.get(cycle?.crop.cropIdentifier)?.dripTime
  // A plot without coordinates gets no elevation or geoCode either, even though its row names a
  // place.
  const place = latitude === undefined ? undefined : places[plot.place]
  // The conditional spreads leave a key out altogether instead of sending it empty. A gdd or KC of
  // 0 is left out too, while a dripTime of 0 is sent because it is compared with undefined.
  return {
    _id,
    name,
    customer,
    farmId,
    plotSize,
    isActive,
    cultivationType,
    soil,
    sensorId,
    sensorNodes: devicesOf(_id).map((device) => device.deviceSerialNo),
    forecast,
    properties,
    ...(place && { latitude, longnitude, elevation: place.elevation, geoCode: place.geoCode }),
    ...(gdd && { gdd }),
    ...(KC && { KC }),
    ...(masterPlotId && { masterPlotId }),
    ...(dripDetails && { dripDetails }),
    ...(cycle && {
      activeCropId: cycle._id,
      seasonId: cycle._id,
      crop: {
        ...cycle.crop,
        totalGDD: totalGDD(cycle),
        ...(dripDetails && { dripDetails }),
        ...(dripTime !== undefined && { dripTime }),
      },
    }),
  }
}

/** A plot of another customer: it names its owner and its farm. */
export const sharedPlotRecord = (plot: PlotRow): PlotRecord => ({
  ...plotRecord(plot),
  customer: [{ _id: plot.customer, name: customers.get(plot.customer)?.name ?? '' }],
  farm: [{ name: farms.get(plot.farmId)?.name ?? '' }],
})

/**
 * The plots are filtered by farm here, so a caller may pass those of several farms.
 */
export const farmRecord = ({ _id, name, city, size }: FarmRow, plots: PlotRow[]): FarmRecord => ({
  _id,
  name,
  city,
  size,
  plots: plots.filter((plot) => plot.farmId === _id).map(plotRecord),
})

/** Latest readings of a plot's first device; none while it has never spoken. */
export function sensorSummary(plot: PlotRow, sensors: SensorCode[]): PlotSensorSummary | undefined {
  // Without devices this is undefined, and so the check below looks at the device as well as at
  // its last sync.
  const [device] = devicesOf(plot._id)
  const lastsync = lastSync(device)
  if (!device || !lastsync) return undefined
  // Each reading stays paired with its sensor, so that sensors without one can be dropped below
  // while a reading of 0 is kept.
  const latest = sensors.map((sensor) => ({ sensor, reading: latestReading(plot, sensor) }))
  return {
    deviceType: device.deviceType,
    version: device.version,
    lastsync,
    battery: device.battery,
    sensorSpecificData: latest.flatMap(({ sensor, reading }) => (reading ? [{ sensor, value: reading.value }] : [])),
  }
}

/**
 * Both maps are keyed by plot id and filled together; a plot without a crop is in neither.
 */
export function stageHistory(plots: PlotRow[]): CropStageHistory {
  const history: CropStageHistory = { cropStagesMap: {}, plotGDDMap: {} }
  for (const plot of plots) {
    const cycle = crops.get(plot.activeCropId)
    if (!cycle) continue
    history.cropStagesMap[plot._id] = stagesOf(cycle)
    history.plotGDDMap[plot._id] = totalGDD(cycle)
  }
  return history
}
