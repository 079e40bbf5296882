import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { call } from '@/backend'
import { ageName } from '@/format'
import { patiently, showError } from '@/notices'
import type { CropAgeRecord, CropSeasonRecord } from './backend'

/** A season or an age, with the name under which the grower saw it. */
export interface NamedChoice {
  id: string
  name: string
}

export interface VarietyChoice {
  varietyIdentifier: string
  varietyName: string
}

/** Asks one question at a time: the answer to an earlier one, or after the page's end, is dropped. */
function useQuestion() {
  const state = ref<'asking' | 'failed'>()
  let latest = 0
  function drop() {
    latest++
    state.value = undefined
  }
  async function ask<T>(question: Promise<T | undefined>, use: (answer?: T) => void) {
    const request = ++latest
    state.value = 'asking'
    try {
      const answer = await patiently(question, () => request === latest)
      if (request !== latest) return
      state.value = undefined
      use(answer)
    } catch (error) {
      if (request !== latest) return
      state.value = 'failed'
      showError(error)
    }
  }
  onScopeDispose(drop)
  return { ask, drop, state }
}

/** What the crop steps share within one page: the tapped crop's only variety, and the season and age of the planting. */
export function useCropChoice() {
  const tapped = ref<string>()
  const onlyVariety = shallowRef<VarietyChoice>()
  const seasons = shallowRef<CropSeasonRecord[]>([])
  const season = shallowRef<NamedChoice>()
  const ages = shallowRef<CropAgeRecord[]>([])
  const age = shallowRef<NamedChoice>()
  const varietyQuestion = useQuestion()
  const seasonQuestion = useQuestion()
  const ageQuestion = useQuestion()
  let planted: [string, string] | undefined

  /** Looks up whether a tapped crop leaves a choice of varieties. */
  function tapCrop(cropIdentifier: string) {
    if (tapped.value === cropIdentifier && varietyQuestion.state.value !== 'failed') return
    tapped.value = cropIdentifier
    onlyVariety.value = undefined
    void varietyQuestion.ask(call('getCropVarieties', cropIdentifier), (found = []) => {
      const [first, ...others] = found
      if (first && !others.length)
        onlyVariety.value = { varietyIdentifier: first.identifier, varietyName: first.variety }
    })
  }

  /** The variety of a crop that has just one; nothing while that isn't known. */
  const onlyVarietyOf = (cropIdentifier: string) => (tapped.value === cropIdentifier ? onlyVariety.value : undefined)

  function clearAges() {
    ageQuestion.drop()
    ages.value = []
    age.value = undefined
  }

  /** Fills the ages of a season and chooses the first. */
  function setAgeDataForCropSeason(seasonId: string) {
    void ageQuestion.ask(call('getSeasonDetails', seasonId), (details) => {
      ages.value = details?.ages ?? []
      const [first] = ages.value
      age.value = first && { id: first._id, name: ageName(first) }
    })
  }

  function chooseSeason(chosen: NamedChoice) {
    if (season.value?.id !== chosen.id) clearAges()
    season.value = chosen
    setAgeDataForCropSeason(chosen.id)
  }

  /** Fills the seasons of a planting and chooses the first, with its first age. */
  function setSeasonDataForCrop(cropIdentifier: string, varietyIdentifier: string) {
    if (planted?.[0] !== cropIdentifier || planted[1] !== varietyIdentifier) {
      seasons.value = []
      season.value = undefined
      clearAges()
    }
    planted = [cropIdentifier, varietyIdentifier]
    void seasonQuestion.ask(call('getCropSeasons', { cropIdentifier, varietyIdentifier }), (found = []) => {
      const [first] = found
      if (!first) return
      seasons.value = found
      // What the grower has chosen meanwhile stays.
      const { _id: id, name } = found.find(({ _id }) => _id === season.value?.id) ?? first
      chooseSeason({ id, name })
    })
  }

  /** Asks again for what did not come. */
  function retry() {
    if (seasonQuestion.state.value === 'failed') setSeasonDataForCrop(...planted!)
    else if (season.value) setAgeDataForCropSeason(season.value.id)
  }

  return {
    tapCrop,
    onlyVarietyOf,
    setSeasonDataForCrop,
    setAgeDataForCropSeason,
    chooseSeason,
    chooseAge: (chosen: NamedChoice) => void (age.value = chosen),
    retry,
    season,
    age,
    /** For `<CropGrowingDetails v-bind>`. */
    lists: computed(() => ({
      listOfSeasons: seasons.value,
      listOfCropSeasonAges: ages.value,
      season: season.value,
      age: age.value,
      listsState: seasonQuestion.state.value ?? ageQuestion.state.value,
    })),
  }
}
