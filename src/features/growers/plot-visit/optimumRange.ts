import dayjs from 'dayjs'
import { minute, type OptimumRangeBand, type OptimumRangeStage } from '@/format'

const holds = (start: unknown, end: unknown, value: number) =>
  typeof start === 'number' && typeof end === 'number' && start <= value && value <= end

/**
 * The bands of the growth stage that a crop is in: by its degree days, or by its days in the ground where these are
 * unreadable; else those of the stage that stands for all others.
 */
export function rangesOfStage(
  stages: readonly OptimumRangeStage[],
  totalGDD: unknown,
  transplantedOn?: Date | null,
): OptimumRangeBand[] | undefined {
  const gdd = Math.floor(Number(totalGDD ?? 0))
  const days = dayjs(minute.value).diff(transplantedOn, 'day')
  const stage = Number.isFinite(gdd)
    ? stages.find(({ gddStart, gddEnd }) => holds(gddStart, gddEnd, gdd))
    : stages.find(({ datStart, datEnd }) => holds(datStart, datEnd, days))
  return stage?.ranges ?? stages.find(({ gddStart }) => gddStart === 'DEFAULT')?.ranges
}
