import { hasText, localization } from '@/texts'

/** The English name of a disease or pest; the identifier of one that has none. */
export const modelName = (identifier: string) =>
  hasText(`planner_${identifier}`) ? localization(`planner_${identifier}`, 'en') : identifier
