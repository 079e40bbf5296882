/*
 * Follows one publication that tells on which plots the models of a crop are applied, and answers
 * lookups from it. The kind picks a pair of publication and collection; the records, keyed by
 * identifier, and the plots are then read together into one result that both lookups share. Until
 * that result is there, `namesOf` gives undefined and `recordOf` gives empty lists.
 */
import { collection } from '@/backend'
import { usePublication } from '@/ui/usePublication'
import type { AppliedModelRecord } from '../backend'

const kinds = {
  disease: ['getDiseasePredictionModelAppliedToPlot1', 'appliedDiseasePreidctionToPlot'],
  pestDetection: ['getPestDetectionModelAppliedToPlot1', 'appliedPestDetectionToPlot'],
  pestPrediction: ['getPestPredictionModelAppliedToPlot1', 'appliedPestPredictionToPlot'],
} as const

/** On which plots the models of a crop run: followed live, unknown until it has arrived. */
export function useApplied(kind: keyof typeof kinds, crop: string) {
  const [publication, name] = kinds[kind]
  const { data, state } = usePublication(
    publication,
    () => [crop],
    () => ({
      records: new Map(
        collection(name)
          .find()
          .map((record): [string, AppliedModelRecord] => [record.identifier, record]),
      ),
      plots: collection('plot').find(),
    }),
  )

  /** Names, or 0. */
  function namesOf(identifier: string): string | undefined {
    if (!data.value) return undefined
    const ids = data.value.records.get(identifier)?.plots ?? []
    // Names come in the order of the plot collection, and ids without a plot there drop out, so a
    // model on unknown plots alone reads '0'.
    const seen = data.value.plots.filter(({ _id }) => ids.includes(_id))
    return seen.map((plot) => plot.name).join(', ') || '0'
  }

  /** What the choice of plots has to know of a model. */
  function recordOf(identifier: string) {
    const {
      _id,
      plots = [],
      manuallyAppliedPlots = [],
      automationAppliedPlots = [],
    } = data.value?.records.get(identifier) ?? {}
    return { _id, plots, manuallyAppliedPlots, automationAppliedPlots }
  }

  return { plotsState: state, namesOf, recordOf }
}
