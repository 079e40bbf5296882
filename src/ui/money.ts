import { computed } from 'vue'
import { customer } from '@/session'
import { t } from '@/texts'

/** How money is written: in rupees, if nothing else is said. */
export const currencyLabelOf = (currency: string | undefined) =>
  t(currency === 'USD' ? 'activity_currency_usd_label' : 'activity_currency_inr_symbol')

/** How this customer's money is written. */
export const currencyLabel = computed(() => currencyLabelOf(customer.value?.internationalization?.currencyType))
