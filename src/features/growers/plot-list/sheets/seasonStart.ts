import { call, type PlotRecord } from '@/backend'
import { SEASON_START_LABELS, today, type SeasonStart } from '@/format'
import { hasEntitlement } from '@/session'
import { t, tCrop } from '@/texts'
import { addDays } from '@/ui/dates/days'

/** Texts of the event with which the season of a crop begins, in the first crop framework. */
const processes: Record<SeasonStart, { label: string; success: string }> = {
  TRANSPLANTATION: {
    label: 'activity_create_activity_transplantation_date_lable',
    success: 'plot_select_transplantation_date_added_successfully',
  },
  PRUNING: {
    label: 'page_plot_select_card_add_pruning_date',
    success: 'plot_select_pruning_date_added_successfully',
  },
  SILVER_TIP: {
    label: 'page_add_crop_add_silver_tip_date',
    success: 'plot_select_silver_tip_added_successfully',
  },
  ETHREL_DATE: {
    label: 'page_add_crop_add_ethrel_date',
    success: 'plot_select_ethrel_date_added_successfully',
  },
}

const known = (process: string) => (process in processes ? (process as SeasonStart) : 'TRANSPLANTATION')

const isV2 = () => hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')

/** The second crop framework names the event itself; its texts only frame the name. */
export function seasonStartTexts(process: string) {
  const event = process.charAt(0).toUpperCase() + process.slice(1)
  const v2 = (part: string) => t(t(`page_add_crop_transplantation_date_${part}_v2`, { process: event }))
  if (isV2()) return { title: v2('title'), label: v2('label'), success: v2('added_successfully') }
  const { label, success } = processes[known(process)]
  return { title: t(SEASON_START_LABELS[known(process)]), label: t(label), success: t(success) }
}

/** What the first generation's lists say besides: for which plot the day is asked, and what for. */
export function seasonStartReasons(process: string, { crop }: PlotRecord) {
  const key = `page_plot_select_${process === 'PRUNING' ? 'pruning' : 'transplantation'}_modal_`
  const cropName = { cropName: tCrop(crop?.cropName || crop?.cropIdentifier) }
  return {
    message: t(`${key}message`, cropName),
    label: t(`${key}date_label`),
    warning: t(`${key}warning_message`, cropName),
    success: t(processes[known(process)].success),
  }
}

/** Where the backend names no first day, any one will do. */
const LONG_AGO = new Date(2000, 0, 1)

/** The first day that may be chosen. A length that fails says nothing in a toast. */
export async function earliestSeasonStart(activeCropId: string, plotId: string): Promise<Date> {
  if (!activeCropId) return LONG_AGO
  const { createdOn } = (await call('getCropCreatedDate', activeCropId)) ?? {}
  if (!createdOn) return LONG_AGO
  if (!isV2()) return createdOn
  const answer = await call('getCropDurationForTransplantation', plotId, false).catch(() => {
    throw undefined
  })
  return answer?.duration ? addDays(today.value, -answer.duration) : today.value
}
