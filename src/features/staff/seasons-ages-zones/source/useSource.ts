/*
 * Offers a chain of dependent choices, from variety through season and age to a set of properties.
 * Each level loads its options when the value above it changes, and its own value in turn drives
 * the level below. The backend calls read the choices above through `chosen`, so `levels` is the
 * one state they all share.
 */
import { computed, reactive, ref, watch } from 'vue'
import { call } from '@/backend'
import { ageName } from '@/format'
import { useLoad } from '@/ui/useLoad'
import type { ZonePropertiesRecord } from '../backend'

interface Option {
  value: string
  label: string
  set?: ZonePropertiesRecord
}

/**
 * The order matters: each step hangs on the one before it, and `last` cuts the list off.
 */
const steps = ['variety', 'season', 'age', 'set'] as const
export type Step = (typeof steps)[number]

/** One choice: its options follow from the choice above, and the first of them counts until another is picked. */
function useLevel(step: Step, above: () => string, ask: () => Promise<Option[]>, choosesFirst: boolean) {
  // With nothing chosen above, no call is made and the options are empty, which empties the levels
  // below in turn.
  const { data, state } = useLoad(() => (above() ? ask() : []), [above])
  const options = computed(() => data.value ?? [])
  const picked = ref('')
  // Synchronous, so that a pick from the old options is gone before anyone reads `value`;
  // otherwise the level below could ask with an id that is no longer offered.
  watch(options, () => (picked.value = ''), { flush: 'sync' })
  const value = computed({
    get: () => picked.value || (choosesFirst && options.value[0]?.value) || '',
    set: (chosen) => (picked.value = chosen),
  })
  // `reactive` unwraps the refs, so callers read and set `level.value` directly.
  return reactive({ step, options, value, state })
}

/** From where something of the same crop is copied: a variety, its season, and so on up to `last`. */
export function useSource(crop: string, last: Step, { chooseLast = true } = {}) {
  const ask: Record<Step, () => Promise<Option[]>> = {
    variety: async () =>
      ((await call('getVarietiesForSpecificCrop', crop)) ?? []).map(({ identifier, variety }) => ({
        value: identifier,
        label: variety,
      })),
    season: async () => {
      const asked = { varietyIdentifier: chosen('variety'), cropIdentifier: crop }
      return ((await call('getCropSeasons', asked)) ?? []).map(({ _id, name }) => ({ value: _id, label: name }))
    },
    age: async () =>
      ((await call('getSeasonDetails', chosen('season')))?.ages ?? []).map((age) => ({
        value: age._id,
        label: ageName(age),
      })),
    set: async () =>
      ((await call('getClimaticZonesForAgeSeason', chosen('age')))?.properties ?? []).map((set) => ({
        value: set._id,
        label: set.zone?.name ?? set.climaticZoneId,
        set,
      })),
  }

  const levels: ReturnType<typeof useLevel>[] = []
  // Gives an empty string for a step that isn't in the chain.
  const chosen = (step: Step) => levels.find((level) => level.step === step)?.value ?? ''
  // With `age` as `last`, three levels arise: the first hangs on the crop, the others on their
  // predecessor. Levels are pushed in order, so the one above exists before it is read.
  // `chooseLast` false leaves only the last level unchosen at first.
  for (const [at, step] of steps.slice(0, steps.indexOf(last) + 1).entries())
    levels.push(useLevel(step, () => (at ? levels[at - 1]!.value : crop), ask[step], chooseLast || step !== last))

  return {
    levels,
    chosen,
    isComplete: () => levels.every(({ value }) => value),
    // Only options of the `set` step carry a set, so a chain that ends earlier gives undefined.
    chosenSet: () => levels.at(-1)!.options.find(({ value }) => value === chosen('set'))?.set,
  }
}

export type Source = ReturnType<typeof useSource>
