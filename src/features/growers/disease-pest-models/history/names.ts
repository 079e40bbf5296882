import { convertDateLL } from '@/format'
import { hasText, t } from '@/texts'
import type { AppliedModelPeriod } from '../backend'

/** "Powdery Mildew of Grape"; some models only have their short name. */
export const modelName = (identifier: string) =>
  t([`analytics_${identifier}`, `risk_dial_${identifier}`].find(hasText) ?? identifier)

export const periodText = ({ appliedOn, unappliedOn }: AppliedModelPeriod) =>
  [convertDateLL(appliedOn), t('disease_analytics_past_disease_date_to'), convertDateLL(unappliedOn)].join(' ')
