import { nextTick, watch } from 'vue'

interface Place {
  scrollTop: number
  focus: Element | null
}

/** Tabs below a header share its scrolling page. Each comes back as it was left; a new one starts at its top. */
export function useKeptPlace(row: () => HTMLElement | undefined, selected: () => string | undefined) {
  const places = new Map<string, Place>()

  watch(selected, async (now = '', before) => {
    const tabs = row()
    const page = tabs?.parentElement
    if (!page) return
    const { scrollTop } = page
    if (before) places.set(before, { scrollTop, focus: document.activeElement })
    await nextTick()
    const place = places.get(now)
    page.scrollTop = place?.scrollTop ?? Math.min(scrollTop, tabs.offsetTop)
    if (place?.focus instanceof HTMLElement) place.focus.focus({ preventScroll: true })
  })
}
