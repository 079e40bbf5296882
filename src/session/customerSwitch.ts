import { ref, watch } from 'vue'
import { userId } from '@/backend'
import { closeDialogs, hasUnsaved, isAllOnItsWay, pageName, tellLost } from '@/notices'
import { customer } from './account'
import { currentRoute, reloadPage } from './navigation'
import { resetSessionValues } from './sessionValues'

/** Whether what the page holds is nobody's in particular, or is being written and may be sent later. */
export function staysAsItIs() {
  const { ofAllCustomers, keepsEntries } = currentRoute()?.meta.area ?? {}
  return ofAllCustomers || (keepsEntries && hasUnsaved())
}

/** The customer for whom the page was built. */
export const shownCustomer = ref<string>()

/** Another customer in context, whichever window chose it: nothing else that a page holds is theirs. */
export function followCustomerSwitch() {
  watch(userId, () => (shownCustomer.value = undefined), { flush: 'sync' })
  watch(
    () => customer.value?._id,
    (id) => {
      const shown = shownCustomer.value
      // Between two customers there is none, until the documents of the next have come.
      if (!id || id === shown) return
      if (shown) {
        resetSessionValues()
        if (!staysAsItIs()) {
          // What is on its way tells itself how it ends.
          if (!isAllOnItsWay()) tellLost(pageName(), 'another_customer_was_chosen')
          closeDialogs()
          reloadPage()
        }
      }
      shownCustomer.value = id
    },
    { flush: 'sync', immediate: true },
  )
}
