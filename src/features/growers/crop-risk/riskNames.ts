import { t } from '@/texts'
import type { Disclaimer } from './riskModels'

/** The name of a model or a crop, by its identifier. */
export const riskName = (identifier: string) => t(`risk_dial_${identifier}`)

export const disclaimerText = ({ key, variables = {} }: Disclaimer) =>
  t(key, Object.fromEntries(Object.entries(variables).map(([name, identifier]) => [name, riskName(identifier)])))
