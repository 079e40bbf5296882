import { hasText, t } from '@/texts'
import { isPest, type Disclaimer } from './riskModels'

/** The name of a model or a crop, by its identifier; a general word for a model that is newer than the app. */
export function riskName(identifier: string) {
  const key = `risk_dial_${identifier}`
  return t(hasText(key) ? key : `risk_dial_one_${isPest(identifier) ? 'pest' : 'disease'}`)
}

export const disclaimerText = ({ key, variables = {} }: Disclaimer) =>
  t(key, Object.fromEntries(Object.entries(variables).map(([name, identifier]) => [name, riskName(identifier)])))
