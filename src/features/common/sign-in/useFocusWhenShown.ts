import { nextTick, watch } from 'vue'

/** All steps stay in the page: each time one is shown, its field takes the cursor. */
export function useFocusWhenShown(shown: () => boolean, field: { readonly value: { focus(): void } | null }) {
  watch(shown, async (now) => {
    if (!now) return
    await nextTick()
    field.value?.focus()
  })
}
