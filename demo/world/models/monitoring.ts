/*
 * Holds the starting values for watching crops: the bands of risk, how many days may pass between
 * two looks in each growth stage, and a window for some crops. Intervals are worked out from
 * shares for every crop kind and pest type, with stage names turned into keys by stageCodes.
 */
import type {
  MonitoringIntervalRecord,
  MonitoringWindowRecord,
  PestType,
  RiskCategoryRecord,
} from '../../../src/features/staff/model-administration/backend'
import { cropKinds } from '../crops/crops'
import { stageKey } from '../crops/cropTexts'
import { stagesOf } from '../crops/stages'
import { Table } from '../table'

/**
 * Not in order of risk. Each band starts 0.1 above the end of the one below.
 */
export const riskCategories = new Table<RiskCategoryRecord>('riskCategories', () => [
  { _id: 'risk-medium', riskLevel: 'MEDIUM', thresholdMin: 33.4, thresholdMax: 66.6 },
  { _id: 'risk-low', riskLevel: 'LOW', thresholdMin: 0, thresholdMax: 33.3 },
  { _id: 'risk-high', riskLevel: 'HIGH', thresholdMin: 66.7, thresholdMax: 100 },
])

/** By crop and type: how often one has to look for it in which growth stage. */
type IntervalRow = MonitoringIntervalRecord & { _id: string; crop: string; pestType: string }

export const stageCodes = (crop: string) => stagesOf(crop).map(({ stageName }) => stageKey(stageName))

export const intervalId = (crop: string, pestType: string, stage: string) => `${crop}/${pestType}/${stage}`

/**
 * Type, step between stages, days. The first stage never gets an interval. INSECTS takes the
 * stages at 2, 4, 6 and 8, with 7, 8, 9 and again 7 days, as the days count only the stages kept.
 */
const shares: [PestType, number, number][] = [
  ['FUNGAL', 1, 3],
  ['INSECTS', 2, 7],
  ['BACTERIAL', 3, 5],
]

/** Some stages have none yet. */
export const monitoringIntervals = new Table<IntervalRow>('monitoringIntervals', () =>
  cropKinds.all().flatMap(({ identifier: crop }) =>
    shares.flatMap(([pestType, every, days]) =>
      stageCodes(crop)
        .filter((_, at) => at && at % every === 0)
        .map((growthStageName, at) => ({
          _id: intervalId(crop, pestType, growthStageName),
          crop,
          pestType,
          growthStageName,
          pestMonitoringInterval: days + (at % 3),
        })),
    ),
  ),
)

/**
 * The first six crops only, from 0–14 up to 10–49.
 */
export const monitoringWindows = new Table<MonitoringWindowRecord & { _id: string }>('monitoringWindows', () =>
  cropKinds
    .all()
    .slice(0, 6)
    .map(({ identifier, crop }, at) => ({
      _id: identifier,
      cropIdentifier: identifier,
      cropName: crop,
      startWindow: at * 2,
      stopWindow: 14 + at * 7,
    })),
)
