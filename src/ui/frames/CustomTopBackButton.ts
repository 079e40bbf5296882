import { defineComponent } from 'vue'
import { go } from '@/session'
import { useTopBack } from '../useTopBack'

/** While it is there, going back leads to `previousRoute`. It shows nothing of its own. */
export default defineComponent({
  props: { previousRoute: String },
  setup(props) {
    useTopBack(() => {
      void go(props.previousRoute || '/dashboard')
      return true
    })
    return () => null
  },
})
