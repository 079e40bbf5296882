/*
 * Looks up the texts for inventory types and units, the units as options for a choice.
 */
import type { InventoryType, StockUnit } from '@/format'
import { t } from '@/texts'

export const typeName = (type: InventoryType) => t(`kirvo_farm_add_inventory_option_${type.toLowerCase()}`)

export const unitOptions = (units: StockUnit[]) =>
  units.map((unit) => ({ value: unit, label: t(`kirvo_farm_add_inventory_unit_${unit}`) }))
