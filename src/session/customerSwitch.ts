import { watch } from 'vue'
import { userId } from '@/backend'
import { closeDialogs } from '@/notices'
import { customer } from './account'
import { currentRoute, reloadPage } from './navigation'
import { resetSessionValues } from './sessionValues'

/** Another customer in context, whichever window chose it: nothing that the page holds is theirs. */
export function followCustomerSwitch() {
  let shown: string | undefined
  watch(userId, () => (shown = undefined), { flush: 'sync' })
  watch(
    () => customer.value?._id,
    (id) => {
      // Between two customers there is none, until the documents of the next have come.
      if (!id || id === shown) return
      if (shown) {
        closeDialogs()
        resetSessionValues()
        if (!currentRoute()?.meta.area?.ofAllCustomers) reloadPage()
      }
      shown = id
    },
    { flush: 'sync' },
  )
}
