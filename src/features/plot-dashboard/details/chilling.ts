import { t } from '@/texts'

/** Only words in Latin letters take an s. */
const severalOf = (unit: string) => (/[a-z]$/i.test(unit) ? `${unit}s` : unit)
const unit = (key: string) => ({ one: t(key), many: severalOf(t(key)) })

/** Each way to count the cold has a unit of its own. */
export const unitsOf = () => ({
  utah: unit('page_dashboard_chilling_hours_utah_unit'),
  dynamic: unit('page_dashboard_chilling_hours_dynamic_unit'),
})
