import { onScopeDispose, reactive } from 'vue'
import { call } from '@/backend'
import { ageName } from '@/format'
import { patiently, showError } from '@/notices'
import type { ZonePropertiesRecord } from '../backend'

interface Option {
  value: string
  text: string
  set?: ZonePropertiesRecord
}

const steps = ['variety', 'season', 'age', 'set'] as const
export type Step = (typeof steps)[number]

interface Level {
  step: Step
  options: Option[]
  /** Empty while nothing is chosen. */
  value: string
}

/**
 * From where something of the same crop is copied: a variety, its season, and so on up to `last`. Each choice empties
 * all below it at once and fills it anew, with the first entry chosen.
 */
export function useSource(crop: string, last: Step, { chooseLast = true } = {}) {
  const levels = reactive(
    steps.slice(0, steps.indexOf(last) + 1).map((step): Level => ({ step, options: [], value: '' })),
  )
  const chosen = (step: Step) => levels.find((level) => level.step === step)?.value ?? ''

  const ask: Record<Step, () => Promise<Option[]>> = {
    variety: async () =>
      ((await call('getVarietiesForSpecificCrop', crop)) ?? []).map(({ identifier, variety }) => ({
        value: identifier,
        text: variety,
      })),
    season: async () => {
      const asked = { varietyIdentifier: chosen('variety'), cropIdentifier: crop }
      return ((await call('getCropSeasons', asked)) ?? []).map(({ _id, name }) => ({ value: _id, text: name }))
    },
    age: async () =>
      ((await call('getSeasonDetails', chosen('season')))?.ages ?? []).map((age) => ({
        value: age._id,
        text: ageName(age),
      })),
    set: async () =>
      ((await call('getClimaticZonesForAgeSeason', chosen('age')))?.properties ?? []).map((set) => ({
        value: set._id,
        text: set.zone?.name ?? set.climaticZoneId,
        set,
      })),
  }

  const state = reactive({ failedAt: -1 })
  let latest = 0
  onScopeDispose(() => latest++)

  async function fill(from: number) {
    const request = ++latest
    const isWanted = () => request === latest
    state.failedAt = -1
    for (const level of levels.slice(from)) Object.assign(level, { options: [], value: '' })
    for (let at = from; at < levels.length && (!at || levels[at - 1]!.value); at++) {
      const level = levels[at]!
      try {
        const options = await patiently(ask[level.step](), isWanted)
        if (!isWanted()) return
        level.options = options
        if (chooseLast || level.step !== last) level.value = options[0]?.value ?? ''
      } catch (error) {
        if (!isWanted()) return
        state.failedAt = at
        showError(error)
        return
      }
    }
  }
  void fill(0)

  return {
    levels,
    state,
    chosen,
    choose(at: number, value: string) {
      levels[at]!.value = value
      void fill(at + 1)
    },
    retry: () => fill(state.failedAt),
    isComplete: () => levels.every(({ value }) => value),
    chosenSet: () => levels.at(-1)!.options.find(({ value }) => value === chosen('set'))?.set,
  }
}

export type Source = ReturnType<typeof useSource>
