import type { SurveyAnswer } from '../../../src/features/common/community/backend'
import { Table } from '../table'

/** What the service asks its users, by the code that leads to it. */
export const surveys = new Table<{ _id: string; user: string; answer?: SurveyAnswer }>('surveys', () => [
  { _id: 'season-end', user: 'user-9000000067' },
])

export const dueSurvey = (user: string) => surveys.find((survey) => survey.user === user && !survey.answer)[0]
