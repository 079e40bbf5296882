import { stageKey } from '../crops/cropTexts'
import { cropOf, totalGDD } from '../crops/growth'
import { riskModel, riskModels, stageChoices, usualModels } from '../crops/riskModels'
import { stageAt, stagesOf } from '../crops/stages'
import { devicesOf } from '../devices/readings'
import { cropIn, inForce, type Whose } from '../knowledge/inForce'
import type { PlotRow } from '../land/plots'
import { Table } from '../table'
import { riskAt } from './risk'
import { modelsOfConfiguration } from './stagePests'

/** Models that one has to watch in a growth stage. */
export function modelsInStage(whose: Whose, stageName = '') {
  const name = stageKey(stageName)
  const chosen = inForce(whose, (key) => stageChoices.get(key)?.byStage[name] ?? modelsOfConfiguration(key, name))
  if (chosen) return riskModels.filter(({ identifier }) => chosen.includes(identifier))
  const index = stagesOf(whose).findIndex((stage) => stage.stageName === stageName)
  return usualModels(cropIn(whose), index)
}

/** Those of the crop's present stage. */
export function requiredModels(plot: PlotRow) {
  const cycle = cropOf(plot)
  return cycle ? modelsInStage(cycle, stageAt(cycle, totalGDD(cycle))?.stageName) : []
}

/** The disease and pest models that somebody chose for a plot, by its id, and those that are not to come by themselves. */
export const chosenModels = new Table<{ _id: string; identifiers: string[]; except: string[] | 'all' }>(
  'chosenModels',
  () => [
    {
      _id: 'plot-thompson',
      except: 'all',
      identifiers: [
        'GRAPE_DOWNY_MILDEW',
        'GRAPE_POWDERY_MILDEW',
        'GRAPE_ANTHRACNOSE',
        'PEST_GRAPE_THRIPS',
        'PEST_GRAPE_MEALYBUG',
        'POMEGRANATE_BACTERIAL_BLIGHT',
        'TOMATO_LATE_BLIGHT',
      ],
    },
  ],
)

/** Models switched on for a plot: those it needs, but for what somebody has chosen. */
export function appliedModels(plot: PlotRow) {
  const { identifiers = [], except = [] } = chosenModels.get(plot._id) ?? {}
  const needed = except === 'all' ? [] : requiredModels(plot).filter(({ identifier }) => !except.includes(identifier))
  const chosen = identifiers.flatMap((identifier) => riskModel(identifier) ?? [])
  return [...new Set([...needed, ...chosen])]
}

/** Switches a model on or off by hand. The others go on coming and going with the stages. */
export function chooseModel(plotId: string, model: string, on: boolean) {
  const { identifiers = [], except = [] } = chosenModels.get(plotId) ?? {}
  const others = (list: string[]) => list.filter((identifier) => identifier !== model)
  chosenModels.insert({
    _id: plotId,
    identifiers: on ? [...others(identifiers), model] : others(identifiers),
    except: except === 'all' ? except : on ? others(except) : [...others(except), model],
  })
}

/** Of these, the ones that know enough to warn: nobody has counted insects, and a unit in the soil doesn't feel the air. */
export function warningModels(plot: PlotRow) {
  const knowsAir = devicesOf(plot._id)[0]?.deviceType !== 'GSM_NODE4'
  return appliedModels(plot).filter(({ needsTraps, soilBorne }) => !needsTraps && (soilBorne || knowsAir))
}

/** Models that warn of a plot's crop right now. */
export const presentRisks = (plot: PlotRow) =>
  warningModels(plot).filter(
    (model) => model.crop === cropOf(plot)?.crop.cropIdentifier && riskAt(plot.place, model) === 'HIGH',
  )
