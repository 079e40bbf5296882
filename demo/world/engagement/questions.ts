/*
 * Sets up the questions that one sample user is asked about plots and their crops. Each is built
 * from the plot and the crop found on it, so the names in a question agree with the land tables.
 */
import type { FeedbackQuestion, QuestionType } from '../../../src/features/common/engagement/backend'
import { ago, DAY, HOUR } from '../clock'
import { cropOf } from '../crops/growth'
import { farms } from '../land/farms'
import { plots } from '../land/plots'
import { Table } from '../table'

type Row = FeedbackQuestion & { answer?: unknown }

const CUSTOMER = 'customer-questions'

/**
 * The details come last and win over the defaults, such as the age of one day. The spray of 30
 * hours ago thus lies six hours before its question.
 */
function ask(_id: string, type: QuestionType, plotId: string, details: Partial<Row> = {}): Row {
  // The plot must exist, as its name is read without a check; a missing farm or crop only leaves
  // its fields undefined.
  const plot = plots.get(plotId)!
  const cycle = cropOf(plot)
  return {
    _id,
    type,
    plotId,
    customer: CUSTOMER,
    user: 'user-9000000071',
    createdOn: ago(DAY),
    data: { plotName: plot.name, farmName: farms.get(plot.farmId)?.name, cropAddedOn: cycle?.createdOn },
    plotCropHistory: { crop: { cropIdentifier: cycle?.crop.cropIdentifier } },
    ...details,
  }
}

/** What is still to be asked; an answered question stays with its answer. */
export const feedbackQuestions = new Table<Row>('feedbackQuestions', () => [
  ask('ask-harvest-1', 'HARVEST_CROP_GDD_TRIGGER', 'plot-questions-tomato'),
  ask('ask-season-grape', 'TRANSPLANTATION_DATE', 'plot-questions-grape'),
  ask('ask-irrigation', 'IRRIGATION_CONFIRM', 'plot-questions-tomato'),
  ask('ask-harvest-2', 'HARVEST_CROP_GDD_TRIGGER', 'plot-questions-guava'),
  ask('ask-season-tomato', 'TRANSPLANTATION_DATE', 'plot-questions-young'),
  ask('ask-spray', 'SPRAY_CONFIRM', 'plot-questions-grape', { sprayTime: ago(30 * HOUR), sprayedFor: 'disease' }),
])
