import type { UsedItem } from '@/backend'
import { withoutNoise } from '@/format'
import { unitName } from '@/format/stockText'
import { t } from '@/texts'
import type { CostRow } from '../costs/costs'

/** What one sees of an item that was used. */
export const factsOf = ({ cost, quantity, unit }: UsedItem): CostRow['facts'] => [
  [t('activity_create_component_lable_cost'), withoutNoise(cost)],
  [t('activity_create_component_lable_quantity'), `${withoutNoise(quantity)} ${unitName(unit)}`],
]
