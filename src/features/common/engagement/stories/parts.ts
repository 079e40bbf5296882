/*
 * Makes the player's plain elements and its built-in buttons. What a click does is attached by the
 * caller; only the keys of the mute button are handled here.
 */
import { t } from '@/texts'

export function block(className: string, id: string) {
  const element = document.createElement('div')
  element.className = className
  element.id = id
  return element
}

const icon = (name: string, path: string) =>
  `<svg class="${name}" viewBox="0 0 24 24" fill="none" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="${path}"/></svg>`

const SPEAKER =
  'M6 15h-2a1 1 0 0 1 -1 -1v-4a1 1 0 0 1 1 -1h2l3.500 -4.500a.8 .8 0 0 1 1.500 .5v14a.8 .8 0 0 1 -1.500 .5l-3.500 -4.500'

export function closeIcon(id: string) {
  const button = document.createElement('button')
  // Without this type, a button placed inside a form would submit it.
  button.type = 'button'
  button.className = 'vistaro-close-button'
  button.id = id
  button.ariaLabel = t('close')
  button.innerHTML = icon('', 'M18 6l-12 12M6 6l12 12')
  return button
}

export function muteIcons(id: string) {
  const button = block('vistaro-mute-button', id)
  button.role = 'button'
  button.tabIndex = 0
  button.ariaLabel = t('story_sound')
  button.innerHTML =
    icon('mute', `${SPEAKER}M15 8a5 5 0 0 1 0 8M17.700 5a9 9 0 0 1 0 14`) +
    icon('unmute', `${SPEAKER}M16 10l4 4m0 -4l-4 4`)
  // A div gets no click from the keyboard by itself, even with the role of a button, so Enter and
  // the space bar are turned into one.
  button.addEventListener('keydown', (event) => {
    if (event.key === 'Enter' || event.key === ' ') button.click()
  })
  return button
}
