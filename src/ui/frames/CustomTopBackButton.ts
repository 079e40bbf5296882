import { defineComponent, onScopeDispose } from 'vue'
import { go } from '@/session'

/** While it is there, the back arrow of the app's top bar leads to `previousRoute`. It shows nothing of its own. */
export default defineComponent({
  props: { previousRoute: String },
  setup(props) {
    function takeOver(event: MouseEvent) {
      if (!(event.target as Element).closest('#top-nav-back')) return
      event.preventDefault()
      void go(props.previousRoute || '/dashboard')
    }
    document.addEventListener('click', takeOver, true)
    onScopeDispose(() => document.removeEventListener('click', takeOver, true))
    return () => null
  },
})
