import { hasText, t } from '@/texts'

/** The name of a disease or pest; the identifier of one that has none. */
export const modelName = (identifier: string) =>
  hasText(`planner_${identifier}`) ? t(`planner_${identifier}`) : identifier
