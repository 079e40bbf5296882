import { reactive } from 'vue'
import { call, RemoteError, type PlotRecord } from '@/backend'
import { today } from '@/format'
import { confirm, createToast, errorText, showSuccess } from '@/notices'
import { customer } from '@/session'
import { t } from '@/texts'
import { addMonths } from '@/ui/dates/days'
import { endSeasonOf, OTHER_CROP, seasonEndRefusal } from '@/ui/season'
import SeasonEndDay from './SeasonEndDay.vue'
import type { PlotDetails } from './usePlotDetails'

const lastMinuteOf = (day: Date) => new Date(new Date(day).setHours(23, 59, 0, 0))

/** Takes a plot into use and out of it. A running season ends with it. */
export function usePlotStatus({ plot, change }: PlotDetails) {
  async function activate() {
    const isActive = await confirm({
      title: 'are_you_sure',
      text: 'page_plotDetails_activate_plot_msg',
      tone: 'warning',
      send: () => call('changePlotStatus', plot.value!._id, true),
    })
    if (!isActive) return
    change({ isActive })
    showSuccess('page_plotDetails_plot_status_updated_successfully')
  }

  async function inactivate() {
    const shown = plot.value!
    const { _id, crop } = shown
    const season = reactive({
      end: lastMinuteOf(today.value),
      start: today.value,
      earliest: addMonths(today.value, -12),
    })
    call('getActiveSeasonStartDateForPlot', _id).then(
      (start) => start && Object.assign(season, { start, earliest: start }),
      () => {}, // a year back is a good enough limit
    )
    const note =
      customer.value?.type === 'DEMO'
        ? 'page_plotDetails_deactivate_plot_note_farms_user'
        : 'page_plotDetails_deactivate_plot_note'
    await confirm({
      title: 'page_plotDetails_are_you_sure_inactivate_plot',
      text: crop ? `${t('plot_season_ends_for_good')} ${t(note)}` : note,
      tone: 'warning',
      ...(crop && {
        content: SeasonEndDay,
        contentProps: { season, onPick: (day: Date) => (season.end = lastMinuteOf(day)) },
      }),
      send: () => takeOutOfUse(shown, crop ? season : undefined),
    })
  }

  /** One toast shows at a time, so it tells of both: of the season and of the plot. */
  async function takeOutOfUse(shown: PlotRecord, season?: { end: Date; start: Date }) {
    const { _id: plotId } = shown
    const done: string[] = []
    const refused: string[] = []
    if (season) {
      try {
        await endSeasonOf(plotId, shown, season.end)
        change({ crop: undefined, activeCropId: undefined })
        done.push(t('page_dsahboard_end_cycle_success_msg'))
      } catch (error) {
        const refusal = seasonEndRefusal(error, season.start)
        // With another day it may work: until then the plot stays as it is, and the question open. So does one with a crop
        // that nobody here has seen.
        const { error: code } = error as RemoteError
        if (code === 'INVALID_END_DATE' || code === OTHER_CROP) throw new RemoteError(code, refusal)
        refused.push(refusal)
      }
    }
    try {
      await call('changePlotStatus', plotId, false)
      change({ isActive: false })
      done.push(t('page_plotDetails_plot_status_updated_successfully'))
    } catch (error) {
      refused.push(errorText(error))
    }
    const style = refused.length ? 'error' : 'success'
    createToast(style, [...done, ...refused].join(' '), style)
  }

  return { activate, inactivate }
}
