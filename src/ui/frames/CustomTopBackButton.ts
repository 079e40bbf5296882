import { defineComponent, onScopeDispose } from 'vue'
import { pageAbove } from '@/notices'

/** While it is there, the arrow of the top bar leads to `previousRoute`. It shows nothing of its own. */
export default defineComponent({
  props: { previousRoute: String },
  setup(props) {
    pageAbove.value = props.previousRoute || '/dashboard'
    onScopeDispose(() => (pageAbove.value = undefined))
    return () => null
  },
})
