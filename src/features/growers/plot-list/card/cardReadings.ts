import type { call, IrrigationAdviceRecord, PlotRecord } from '@/backend'
import { inParts } from '@/ui/inParts'
import { dialLabels } from './dials'
import { askForBands, rangeFilter, type OptimumBands } from './optimumBands'

export interface CardReadings extends OptimumBands {
  irrigation?: IrrigationAdviceRecord
}

interface Wanted {
  ask: typeof call
  plot: PlotRecord
  seasonStart: () => Promise<Date | undefined>
  /** The second framework advises on irrigation; soil moisture then has no ranges, and no zone counts. */
  advisesIrrigation: boolean
  showIrrigationDial: () => Promise<boolean>
  meanwhile: (found: CardReadings) => void
}

const unjudged = (sensors: object): CardReadings => ({
  bands: Object.fromEntries(Object.keys(sensors).map((sensor) => [sensor, []])),
  statusColors: {},
})

/** Readings that nothing is known to measure against: they show all the same. */
const UNJUDGED = unjudged(dialLabels)

/** What a device has measured long ago keeps its value, and nothing that follows from it. */
export const withoutVerdicts = ({ bands }: CardReadings) => unjudged(bands)

export async function loadCardReadings({
  ask,
  plot,
  seasonStart,
  advisesIrrigation,
  showIrrigationDial,
  meanwhile,
}: Wanted): Promise<CardReadings> {
  let climaticZoneId: string | undefined
  let started: Promise<Date | undefined> | undefined
  if (!advisesIrrigation) {
    const zipcode = plot.geoCode?.zipcode
    if (!zipcode) return UNJUDGED
    started = seasonStart()
    climaticZoneId = (await ask('getClimaticZoneByZipcode', zipcode))?._id
    if (!climaticZoneId) return UNJUDGED
  }

  const deviceType = plot.sensorData?.deviceType
  const isSoilUnit = deviceType === 'GSM_NODE4'
  const { found, loadAir, loadSoilMoisture } = askForBands({
    ask,
    plot,
    deviceType,
    filter: rangeFilter(plot, climaticZoneId),
    started,
    sensors: isSoilUnit ? ['SOILTC'] : ['TC', 'HUM'],
    bothDepths: isSoilUnit,
  })

  let irrigation: IrrigationAdviceRecord | undefined
  async function loadIrrigation() {
    if (!(await showIrrigationDial())) return
    const advice = (await ask('getV2IrrigationStatusData', plot))?.irrigationData
    // Without a time nothing has been worked out yet.
    if (advice?.datetime) irrigation = advice
  }

  const parts = [loadAir(), advisesIrrigation ? loadIrrigation() : loadSoilMoisture()]
  return inParts(parts, () => ({ ...found, irrigation }), meanwhile)
}
