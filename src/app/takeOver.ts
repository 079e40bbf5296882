import { nextTick, type App } from 'vue'
import type { Router } from 'vue-router'

declare global {
  interface Window {
    /** What was last tapped on the page that the build had drawn. */
    tappedEarly?: HTMLButtonElement | null
  }
}

const buttons = () => [...document.querySelectorAll<HTMLButtonElement>('#app button')]

/**
 * Puts the app where the start page has shown something. Where that was a whole page, drawn by the build, it stays until
 * the app has the same one, and what was typed and tapped there meanwhile counts.
 */
export async function takeOver(app: App, router: Router) {
  const fields = [...document.querySelectorAll<HTMLInputElement>('#app input')]
  if (fields.length) await router.isReady().catch(() => {})
  const focused = document.activeElement?.id
  const tapped = buttons().findIndex((button) => button === window.tappedEarly)
  app.mount('#app')

  const button = buttons()[tapped]
  for (const { id, value } of fields) {
    const field = document.querySelector<HTMLInputElement>(`input#${id}`)
    if (value && field) Object.assign(field, { value }).dispatchEvent(new Event('input'))
  }
  if (focused) document.getElementById(focused)?.focus()
  await nextTick()
  button?.click()
}
