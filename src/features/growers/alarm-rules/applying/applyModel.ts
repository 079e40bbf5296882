import { call, type PlotRecord } from '@/backend'
import { LIMITS, within } from '@/limits'
import { showDialog, type Question } from '@/notices'
import { t } from '@/texts'
import type { PlotName } from '../backend'
import type { Application } from './application'
import ApplyDialog from './ApplyDialog.vue'

/** An entry of a crop's list of models, with what is known of its plots. */
export interface ModelToApply {
  /** Of the record of its plots: none before it was first applied. */
  _id?: string
  identifier: string
  name: string
  /** Ids of all its plots. */
  plots: string[]
  cropIdentifier?: string
  manuallyAppliedPlots?: string[]
  automationAppliedPlots?: string[]
  requiredSensors?: unknown
  requiredPlotDataPoints?: { SOIL_TYPE?: unknown }
}

interface ModelApplication {
  /** As the address of the page names it. */
  crop: string
  /** Asked again for every save: take `_id` and the plots from the collections, as they are now. */
  model: () => ModelToApply
  /** The call of its kind, which gives the plots that did not take the model. */
  send: (model: ModelToApply & { parentCrop: string }, plotIds: string[]) => Promise<PlotName[] | undefined>
}

interface Kind {
  heading: string
  refused: string
  /** What is asked before a first application to plots of another crop, or in place of the automation. */
  questions?: { stageList: 'stageDiseases' | 'stagePests'; otherCrop: string; automation: string } & Pick<
    Question,
    'confirmLabel' | 'cancelLabel'
  >
}

const disease: Kind = {
  heading: 'page_rule_select_apply_rule_to_diseases_prediction',
  refused: 'page_rule_select_cannot_apply_dieasease_model_on',
  questions: {
    stageList: 'stageDiseases',
    otherCrop: 'page_disease_prediction_applying_disease_to_plots_with_different_crop_warning_msg',
    automation: 'page_disease_prediction_applying_disease_which_is_part_of_automation_warning_msg',
    confirmLabel: 'page_disease_prediction_applying_disease_confirm',
    cancelLabel: 'page_disease_prediction_applying_disease_cancel',
  },
}

const pestPrediction: Kind = {
  heading: 'page_rule_select_apply_rule_to_pest_prediction',
  refused: 'page_rule_select_cannot_apply_pest_model_on',
}

const pestDetection: Kind = {
  ...pestPrediction,
  questions: {
    stageList: 'stagePests',
    otherCrop: 'page_pest_detection_applying_pest_to_plots_with_different_crop_warning_msg',
    automation: 'page_pest_prediction_applying_pest_which_is_part_of_automation_warning_msg',
    confirmLabel: 'page_pest_detection_applying_pest_confirm',
    cancelLabel: 'page_pest_detection_applying_pest_cancel',
  },
}

/** Asks for the crop's stages at once, so that a save seldom waits for them. Without them nothing is asked. */
function questionsFor(model: () => ModelToApply, crop: string, questions: NonNullable<Kind['questions']>) {
  const { stageList, otherCrop, automation, confirmLabel, cancelLabel } = questions
  const { cropIdentifier = '', identifier } = model()
  const isAutomatic = within(LIMITS.question, call('getCropVarieties', cropIdentifier)).then(
    (varieties) =>
      !!varieties?.some(({ stages }) => stages?.some((stage) => stage[stageList]?.includes(identifier) ?? false)),
    () => false,
  )
  const ask = (text: string): Question => ({ title: 'are_you_sure', text, tone: 'warning', confirmLabel, cancelLabel })

  return async (added: PlotRecord[]) => {
    const foreign = added.filter((plot) => plot.crop && plot.crop.cropIdentifier !== cropIdentifier)
    const plots = foreign.map(({ name }) => name).join(',')
    if (foreign.length) return ask(t(otherCrop, { crop: crop.toLowerCase(), plots }))
    return added.length && (await isAutomatic) ? ask(automation) : undefined
  }
}

/** `sent` is what the backend gets of a model: all of it, unless the kind says less. */
const applying =
  ({ heading, refused, questions }: Kind, sent = (model: ModelToApply) => model) =>
  ({ crop, model, send }: ModelApplication) => {
    const application: Application = {
      heading,
      right: 'MANAGE_FARM',
      applied: () => model().plots,
      needsSoilType: !!model().requiredPlotDataPoints?.SOIL_TYPE,
      question: questions && questionsFor(model, crop, questions),
      async send(plotIds) {
        const plots = await send({ ...sent(model()), parentCrop: crop }, plotIds)
        return [{ lead: refused, reason: 'page_rule_select_as_sensor_not_attached', plots }]
      },
    }
    showDialog(ApplyDialog, { application })
  }

/** Opens the choice of a disease model's plots. */
export const applyDisease = applying(
  disease,
  ({ _id, name, identifier, requiredSensors, automationAppliedPlots, manuallyAppliedPlots, plots }) => ({
    _id,
    name,
    identifier,
    requiredSensors,
    automationAppliedPlots,
    manuallyAppliedPlots,
    plots,
  }),
)
/** Opens the choice of the plots on which a pest is watched for. */
export const applyPestDetection = applying(pestDetection)
/** The same for a model that foresees a pest. */
export const applyPestPrediction = applying(pestPrediction)
