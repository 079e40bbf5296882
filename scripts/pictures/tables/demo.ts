/*
 * Draws the demo's portraits and lays out its bucket by reusing crop and stage pictures under new
 * paths. A crop appears twice, with and without a prefix. A stage is found through the icon path
 * in cropStageIconMap, so that path must also be a key of stagePictures.
 */
import { cropStageIconMap } from '../../../src/format/cropStages'
import { portrait } from '../shapes'
import { emoji, type Pictures } from '../svg'
import { crops } from './crops'
import { stagePictures } from './stages'

/** Faces of the sample world's people. */
export const avatars: Pictures = {
  '/avatars/farmer-1.png': portrait('man-farmer-medium-dark', '#e2f4ec'),
  '/avatars/farmer-2.png': portrait('woman-farmer-medium', '#fff0c9'),
  '/avatars/farmer-3.png': portrait('man-farmer-medium', '#fbe3e6'),
  '/avatars/farmer-4.png': portrait('woman-farmer-medium-dark', '#fff0c9'),
  '/avatars/agronomist.png': portrait('woman-scientist-medium-dark', '#dcebfa'),
  '/avatars/support.png': portrait('man-office-worker-medium', '#e9e4f7'),
  '/avatars/green-leaf.png': emoji('herb'),
}

/**
 * Runs of anything but capitals and digits become one underscore, then the ends are trimmed: FRUIT
 * SET (EARLY) gives FRUIT_SET_EARLY.
 */
const fileName = (name: string) => name.replace(/[^A-Z0-9]+/g, '_').replace(/^_|_$/g, '')

/** What a bucket of crop and stage pictures holds: crops with and without their prefix, stages by name. */
export const bucket: Pictures = {
  ...Object.fromEntries(
    Object.entries(crops).flatMap(([name, picture]) =>
      [name, `KIRVO_CROP_${name}`].map((id) => [`/crop-image/${id}.png`, picture]),
    ),
  ),
  ...Object.fromEntries(
    Object.entries(cropStageIconMap).map(([stage, path]) => [
      `/stage-image/${fileName(stage)}.png`,
      stagePictures[path!]!,
    ]),
  ),
}
