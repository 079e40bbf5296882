import { computed, shallowRef } from 'vue'
import { call, sameValue } from '@/backend'
import { formatAs, today } from '@/format'
import { createToast } from '@/notices'
import { hasAccess } from '@/session'
import {
  cropPlannerLocalization,
  mergeIrrigationTexts,
  replacePlannerTexts,
  t,
  tCrop,
  updateCropV2Localization,
  type LocaleDocument,
} from '@/texts'
import { addDays } from '@/ui/dates/days'
import { onReturn } from '@/ui/onReturn'
import { sharedByPage } from '@/ui/sharedByPage'
import { useLoad } from '@/ui/useLoad'
import { useSaving } from '@/ui/useSaving'
import type { PlannerActivity, PlannerRecord } from '../backend'
import { isTextThere, serviceKey } from './irrigationTexts'
import { generations, type Generation, type Rules } from './rules'
import { goesByWarmth, layOut, type Ahead, type Row } from './timeline'
import { useMarks } from './useMarks'

/** What comes next reaches so far. */
export const DAYS_AHEAD = 14

/** A season's planner as the page holds it: its entries, what is ticked off, and the texts that come after. */
function usePlanner(seasonId: string, generation: Generation) {
  const rules: Rules = generations[generation]
  const isV2 = generation === 'v2'
  const marks = useMarks(rules)
  const ahead = shallowRef<Ahead>()
  const later = shallowRef<PlannerActivity[]>()

  const {
    data: planner,
    state,
    renew: readAgain,
  } = useLoad(async (): Promise<PlannerRecord> => {
    const forgetMarks = marks.whileAsked()
    const asked = call(rules.methods.get, seasonId)
    // Nobody waits for it: it only takes the number off the plot's card.
    call(rules.methods.visit, seasonId).catch(() => {})
    const answer: PlannerRecord = (await asked) ?? {}
    if (isV2) updateCropV2Localization(answer.locale as LocaleDocument[])
    else if (answer.locale) replacePlannerTexts(answer.locale as Record<string, string>)
    const found = { ...answer, timeline: answer.timeline?.filter((entry) => !!entry) }
    forgetMarks(found.timeline)
    // What belongs to it is asked for only when something has changed.
    return planner.value && sameValue(found, planner.value) ? planner.value : found
  })

  const first = computed(() => layOut(planner.value ?? {}, rules))
  const timeline = computed(() => (ahead.value ? layOut(planner.value ?? {}, rules, ahead.value) : first.value))
  const hasEntries = computed(() => !!planner.value?.timeline?.length)

  const { data: disclaimers } = useLoad(
    () =>
      planner.value && hasEntries.value && !isV2
        ? call('getCropSpecificAdvisoryForDiseasePests', first.value.advisories, planner.value.plotDetails?._id)
        : undefined,
    [() => hasEntries.value && JSON.stringify(first.value.advisories)],
    { quiet: generation === 'first' },
  )
  const { data: sprayedPests, state: sprayLists } = useLoad(
    () =>
      planner.value && hasEntries.value && isV2
        ? call('getPestSprayMapForCrop', planner.value.plotDetails?.crop?.cropIdentifier)
        : undefined,
    [() => hasEntries.value && planner.value?.plotDetails?.crop?.cropIdentifier],
  )
  const texts = useLoad(
    async () => {
      const keys = planner.value?.timeline?.flatMap((activity) => serviceKey(activity) ?? []) ?? []
      const missing = [...new Set(keys)].filter((key) => !isTextThere(key))
      if (missing.length) mergeIrrigationTexts(await call('getAllSmartIrrigationLocalization', missing))
    },
    [planner],
    { quiet: generation === 'first' },
  )

  /** The second framework sends what comes next; the first has it already, and asks at most how warm it will be. */
  async function findMore() {
    const { plotDetails, cropDetails, cropProperties, totalGDD } = planner.value!
    if (isV2) {
      const answer = await call(
        'get14DaysActivitiestV2',
        plotDetails?._id,
        plotDetails?.seasonId,
        cropDetails?.transplantedOn,
        cropProperties?.calStagesDetails,
        first.value.stagesPassed,
      )
      later.value = answer?.futureActivities ?? []
    } else if (goesByWarmth(planner.value!, rules)) {
      const warmth = await call('get14DaysGDDForecast', plotDetails?._id, plotDetails?.gdd)
      if (warmth) ahead.value = { warmth: Number(warmth) + Number(totalGDD) }
      return !!warmth
    } else ahead.value = { day: formatAs('YYYYMMDD', addDays(today.value, DAYS_AHEAD))! }
    return true
  }
  const more = useSaving({
    isQuestion: true,
    send: findMore,
    done: (isThere) => isThere || createToast('info', t('planner_no_forecast_yet')),
  })

  const wasAsked = computed(() => !!later.value || !!ahead.value)

  /** The server may know better by now what is done: water can be stopped early, and other phones tick off, too. */
  async function renew() {
    const before = planner.value
    await readAgain()
    // What comes next follows on what is there.
    if (planner.value !== before && wasAsked.value) await findMore().catch(() => {})
  }
  onReturn(() => state.loading || renew())

  const offersMore = computed(() => {
    const { cropDetails, futureGDD, currentSeason, timeline = [], cropProperties } = planner.value ?? {}
    if (!hasEntries.value || wasAsked.value || first.value.today === undefined) return false
    if (!isV2) return !!cropDetails?.hasPlanner && !futureGDD
    return (
      !!currentSeason &&
      !!cropDetails &&
      !!cropProperties?.stages?.length &&
      timeline.some(({ isDynamicActivity }) => !isDynamicActivity) &&
      !timeline.some(({ isLastActivity }) => isLastActivity)
    )
  })

  return {
    generation,
    isV2,
    rules,
    seasonId,
    planner,
    state,
    renew,
    timeline,
    later,
    marks,
    disclaimers,
    sprayedPests,
    sprayLists,
    irrigationTexts: texts.state,
    offersMore,
    /** Somebody has asked for the next days, and nothing is planned for them. */
    hasNoMore: computed(
      () =>
        wasAsked.value &&
        !later.value?.some(({ showThisActivity }) => showThisActivity) &&
        timeline.value.rows.length === first.value.rows.length,
    ),
    more,
    mayMark: computed(() => hasAccess('MANAGE_PLANNER_ACTIVITY')),
    controlsIrrigation: computed(() => hasAccess('MANAGE_FARM_IRRIGATION_TRIGGER')),
    /** Of the element that holds a row. */
    idOf: (row: Row) =>
      row === timeline.value.rows[timeline.value.today ?? -1] ? 'todays-activity' : `activity-${row.index}`,
    /** What the crop's calendar says. */
    wordsOf: (key: string) => (isV2 ? tCrop(key) : cropPlannerLocalization(key)),
  }
}

/** The second is the planner around a card. */
export const [providePlanner, thePlanner] = sharedByPage(usePlanner)
