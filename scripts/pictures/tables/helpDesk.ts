/*
 * Maps paths to line icons, filled icons and round portraits, whose colours are chosen for the
 * ground they lie on: brand ink or white. The subject icons come from a list whose keys become the
 * file names, with the same pairs as the engagement table but in brand ink.
 */
import { C, line, lineBody, solid, strokes, svg, type Pictures } from '../svg'

/**
 * The disc fills the 48-unit square, and moving the 24-unit icon by 12 both ways centres it. The
 * ground comes last among the arguments, so swapping the two colours turns a dark icon on white
 * into a white one on dark.
 */
const onDisc = (name: string, colour: string, ground: string) =>
  svg(
    48,
    48,
    `<circle cx="24" cy="24" r="24" fill="${ground}"/><g transform="translate(12 12)">${strokes(colour, lineBody(name))}</g>`,
  )

/** Talking and writing to the help desk, and the subjects of its guides. */
export const helpDesk: Pictures = {
  '/attachment.svg': line('paperclip', C.soft),
  '/chat-icons-ticket-list.svg': line('messages', C.brandInk),
  '/profile-user.png': onDisc('user', C.brandInk, C.white),
  '/user-profile.png': onDisc('user', C.brandInk, C.white),
  '/kirvo-image.png': onDisc('headset', C.white, C.brandInk),
  '/kirvo-team.png': onDisc('headset', C.white, C.brandInk),
  '/help-section-icons/microphone.svg': line('microphone', C.brandInk),
  '/help-section-icons/microphone-white.svg': line('microphone', C.white),
  '/help-section-icons/keyboard.svg': line('keyboard', C.brandInk),
  '/help-section-icons/keyboard-white.svg': line('keyboard', C.white),
  '/help-section-icons/play.svg': solid('player-play', C.white),
  '/help-section-icons/pause.svg': solid('player-pause', C.white),
  ...Object.fromEntries(
    Object.entries({
      VIDEOTUTORIAL: 'video',
      IRRIGATION: 'droplet',
      DISEASE: 'virus',
      PEST: 'bug',
      WEATHER: 'cloud-rain',
      HARDWARE: 'antenna',
      CROP: 'plant-2',
      OTHER: 'book',
    }).map(([category, icon]) => [`/help-section-icons/${category}.svg`, line(icon, C.brandInk)]),
  ),
}
