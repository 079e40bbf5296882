import { call, needed } from '@/backend'
import type { RuleRecord } from '@/features/common/alarm-words'

/** An alarm as one writes it: its plots are chosen elsewhere, also meanwhile. */
export type WrittenRule = Omit<RuleRecord, 'plots'>

export async function readRule(ruleId: string): Promise<{ rule: WrittenRule; plots: string[] }> {
  const { plots, _id, name, description, conditions, conditionRelationShip } = await needed(call('getRule', ruleId))
  return { rule: { _id, name, description, conditions, conditionRelationShip }, plots: plots ?? [] }
}
