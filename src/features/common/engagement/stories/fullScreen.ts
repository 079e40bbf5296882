/** Browsers that know the request only under a name of their own. */
interface OlderDocument {
  webkitFullscreenElement?: Element | null
  webkitExitFullscreen?: () => void
}
interface OlderElement {
  webkitRequestFullscreen?: () => void
}

const FILLS_PAGE = 'vistaro-span-full-screen'

export const getCurrentFullScreenElement = () =>
  document.fullscreenElement ?? (document as OlderDocument).webkitFullscreenElement ?? undefined

export async function tryEnter(element: HTMLElement, native: boolean) {
  // Here a class on the element does the work, and the browser isn't asked.
  if (!native) return element.classList.add(FILLS_PAGE)
  if (getCurrentFullScreenElement()) return
  // A refusal reaches the caller as a rejected promise.
  if (element.requestFullscreen) await element.requestFullscreen()
  else (element as OlderElement).webkitRequestFullscreen?.()
}

export function tryLeave(element: HTMLElement, native: boolean) {
  if (!native) return element.classList.remove(FILLS_PAGE)
  // Full screen that belongs to another element is left alone.
  if (getCurrentFullScreenElement() !== element) return
  // Not awaited, and a refusal is swallowed, so that the caller can go on closing.
  if (document.exitFullscreen) void document.exitFullscreen().catch(() => {})
  else (document as OlderDocument).webkitExitFullscreen?.()
}
