import { nextTick, watch } from 'vue'

/** Tabs below a header share its scrolling page. Each comes back to where it was left; a new one starts at the top. */
export function useKeptScroll(row: () => HTMLElement | undefined, selected: () => string | undefined) {
  const places = new Map<string, number>()

  watch(selected, async (now = '', before) => {
    const tabs = row()
    const page = tabs?.parentElement
    if (!page) return
    const place = page.scrollTop
    if (before) places.set(before, place)
    await nextTick()
    page.scrollTop = places.get(now) ?? Math.min(place, tabs.offsetTop)
  })
}
