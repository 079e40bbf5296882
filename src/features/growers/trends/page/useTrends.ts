import dayjs from 'dayjs'
import { computed, ref, shallowRef, watch } from 'vue'
import { call, needed, sameValue, type CropCycleRecord } from '@/backend'
import { now, today } from '@/format'
import { updateTopNavigationData } from '@/notices'
import { addMonths, endOfDay, startOfDay, type DateRange, type EmptyRange, type RangeLimit } from '@/ui/dates'
import { currentRoute } from '@/session'
import { sharedByPage } from '@/ui/sharedByPage'
import { useLoad } from '@/ui/useLoad'
import type { TrendsRecord } from '../backend'
import { DAYS, VIEWS, type Period, type View } from './period'

/** No period is longer. */
const MONTHS = 6
const earlier = (...dates: Date[]) => new Date(Math.min(...dates.map(Number)))
const daysOf = (date: Date): DateRange => ({ startDate: startOfDay(date), endDate: endOfDay(date) })

/** From its first day to its harvest, or to now while that is unknown, at most half a year. */
export function seasonRange({ createdOn, harvestDate }: CropCycleRecord): DateRange {
  const longest = dayjs(createdOn).add(MONTHS, 'month').toDate()
  return { startDate: createdOn, endDate: earlier(harvestDate ?? now(), longest) }
}

/** The last day on which a period from this start may end. */
export const lastEnd = (start: Date, harvest?: Date) =>
  earlier(endOfDay(addMonths(start, MONTHS)), endOfDay(harvest ?? today.value), endOfDay(today.value))

/** How the device stands of a plot that is shown as it is now. */
function conditionOf({ sensorId, sensorNodes, oldDeviceData, isActive }: TrendsRecord) {
  const isBare = !sensorId || !sensorNodes?.length
  return { hasNoDevice: isBare && !oldDeviceData, isDetached: isBare && !!oldDeviceData, isInactive: !isActive }
}

/** The page begins with other days once this has changed: the ends of the season, or whether a device is there. */
const basisOf = ({ found, season }: { found: TrendsRecord; season?: CropCycleRecord }) =>
  season ? [season.createdOn, season.harvestDate] : conditionOf(found)

/** What the trends of one plot have in common: of now, or of a season that is over. */
function trends(plotId: string, seasonId?: string) {
  const view = ref<View>(VIEWS.find((name) => currentRoute()?.hash === `#${name}`) ?? 'day')
  const picked = shallowRef<DateRange>({ startDate: dayjs(now()).subtract(1, 'day').toDate(), endDate: now() })
  const startLimit = shallowRef<RangeLimit['startDate']>()
  const harvest = shallowRef<Date>()
  /** A new first day, until the last one is picked, too. */
  const start = shallowRef<Date>()
  watch(view, () => (start.value = undefined))
  const limits = computed((): RangeLimit => {
    const first = start.value ?? picked.value.startDate
    return {
      startDate: startLimit.value ?? { max: today.value },
      endDate: { min: startOfDay(first), max: lastEnd(first, harvest.value) },
    }
  })
  /** The one thing that the cards follow: a picked range is none of their business in the other views. */
  const period = computed<Period>(() =>
    view.value === 'custom' ? { days: 'CUSTOM', range: picked.value } : { days: DAYS[view.value]! },
  )

  /** Counts the ranges that nobody has picked: the fields begin with each. */
  const edition = ref(0)

  function showDays(range: DateRange, limit: RangeLimit['startDate']) {
    edition.value++
    start.value = undefined
    picked.value = range
    startLimit.value = limit
    view.value = 'custom'
  }

  const chilling = useLoad(() => call('isChillingHoursEnabledForPlot', plotId))
  const { data: answer, state } = useLoad(async () => {
    const season = seasonId === undefined ? undefined : await needed(call('getCropHistoryData', seasonId))
    const range = season && seasonRange(season)
    const found = await needed(call('getPlantationDetailsForTrends', plotId, ...(range ? [range] : [])))
    return { found, season, range }
  })
  const record = computed(() => answer.value?.found)
  // However often the plot is asked for, what somebody has chosen stays.
  watch(answer, (now, before) => {
    if (!now || (before && sameValue(basisOf(now), basisOf(before)))) return
    const { found, season, range } = now
    const last = found.lastSensorData?.datetime
    const { isDetached, isInactive } = conditionOf(found)
    startLimit.value = undefined
    if (season && range) {
      harvest.value = season.harvestDate
      showDays(range, { min: startOfDay(season.createdOn), max: endOfDay(range.endDate) })
    } else if ((isDetached || isInactive) && last) showDays(daysOf(last), { max: endOfDay(last) })
    else if (isDetached) view.value = 'custom'
  })
  watch(record, (found) => found && updateTopNavigationData(found.name, 'analytics'))

  /** The crop of now; asked for once, and again after a failure. */
  let crop: Promise<string | undefined> | undefined
  const activeCrop = () =>
    (crop ??= needed(call('getPlotDetails', plotId)).then(
      ({ activeCropId }) => activeCropId,
      (error) => {
        crop = undefined
        throw error
      },
    ))

  return {
    plotId,
    isPast: seasonId !== undefined,
    view,
    picked,
    edition,
    limits,
    period,
    record,
    state,
    chilling,
    condition: computed(() => (record.value && seasonId === undefined ? conditionOf(record.value) : undefined)),
    cropId: async () => seasonId ?? (await activeCrop()),

    /** The fields name other days than the cards. */
    awaitsEnd: computed(() => !!start.value),
    pickStart: (day: Date) => void (start.value = day),
    pickRange({ startDate, endDate }: DateRange | EmptyRange) {
      start.value = undefined
      if (startDate && endDate) picked.value = { startDate, endDate }
    },
  }
}

export type Trends = ReturnType<typeof trends>

export const [provideTrends, useTrends] = sharedByPage(trends)
