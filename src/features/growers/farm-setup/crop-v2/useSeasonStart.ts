/*
 * Works out the wording of the question for the season's start and the range of days offered for
 * it. The wording follows from the crop's start event, the range from the duration of the chosen
 * property, which is asked for again by its id.
 */
import { computed, type Ref } from 'vue'
import { call, type CropV2PropertyRecord } from '@/backend'
import { today } from '@/format'
import { t } from '@/texts'
import { addDays, addMonths } from '@/ui/dates/days'
import { useLoad } from '@/ui/useLoad'

/** How the start of a crop's season is asked for, and the days on which it can have been. */
export function useSeasonStart(cropIdentifier: string, property: Readonly<Ref<CropV2PropertyRecord | undefined>>) {
  const event = useLoad(async () => (await call('getSeasonStartIdentifier', cropIdentifier)) || 'Transplantation')
  const texts = computed(() => {
    // A failed or slow load must not hold up the form, so a general wording steps in; before that
    // there is none.
    if (event.error.value || event.slow.value)
      return { question: 'crop_addition_v2_season_started', prompt: 'crop_addition_v2_season_start_date' }
    const seasonStartIdentifier = event.data.value
    if (!seasonStartIdentifier) return undefined
    return {
      question: t('crop_addition_v2_season_start_label', { seasonStartIdentifier }),
      prompt: t('crop_addition_v2_season_start_prompt', { seasonStartIdentifier }),
    }
  })

  const id = computed(() => (property.value ? String(property.value._id) : undefined))
  const span = useLoad(
    () => (id.value ? call('getCropDurationForTransplantation', false, id.value) : undefined),
    [id],
    {
      quiet: true,
    },
  )

  // A duration of 120 opens the range 120 days before today; a missing one, or 0, opens it twelve
  // months back.
  const startDate = computed(() => {
    const { duration } = span.data.value || {}
    return duration ? addDays(today.value, -duration) : addMonths(today.value, -12)
  })

  return { texts, startDate, endDate: today }
}
