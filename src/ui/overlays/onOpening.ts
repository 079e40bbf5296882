import { defineComponent, h, ref, type Component } from 'vue'
import Skeleton from '../frames/Skeleton.vue'
import { onDemand } from '../onDemand'
import BottomSheet from './BottomSheet.vue'

/**
 * A sheet with `open` and `@close` whose code comes when it is first opened. Until then an empty sheet stands in, which
 * can be closed as well.
 */
export const onOpening = <C>(load: () => Promise<{ default: C }>): C =>
  defineComponent({
    inheritAttrs: false,
    setup(_, { attrs }) {
      const isThere = ref(false)
      let wasOpened = false
      const close = () => (attrs.onClose as (() => void) | undefined)?.()

      async function loadSheet() {
        const sheet = await load()
        isThere.value = true
        return sheet.default as Component
      }
      /** The next opening tries again. */
      function giveUp() {
        wasOpened = false
        close()
      }
      const Sheet = onDemand(loadSheet, giveUp)
      const waiting = () =>
        h(
          BottomSheet,
          { show: !!attrs.open, 'aria-busy': true, onCloseSheet: close },
          { body: () => h(Skeleton, { cards: 1 }) },
        )

      return () => {
        wasOpened ||= !!attrs.open
        return wasOpened ? [h(Sheet, attrs), isThere.value ? undefined : waiting()] : undefined
      }
    },
  }) as C
