import { cropStageIconMap } from '../../../src/format/cropStages'
import { dot } from '../shapes'
import { at, emojiBody, svg, type Pictures } from '../svg'
import { crops } from './crops'
import { stagePictures } from './stages'

const face = (name: string, ground: string) =>
  svg(
    32,
    32,
    `<defs><clipPath id="r"><circle cx="16" cy="16" r="16"/></clipPath></defs><g clip-path="url(#r)">${dot(16, 16, 16, ground)}${at(2.5, 4.5, 0.86, emojiBody(name))}</g>`,
  )

/** Faces of the sample world's people. */
export const avatars: Pictures = {
  '/avatars/farmer-1.png': face('man-farmer-medium-dark', '#e2f4ec'),
  '/avatars/farmer-2.png': face('woman-farmer-medium', '#fff0c9'),
  '/avatars/farmer-3.png': face('man-wearing-turban-medium', '#dcebfa'),
  '/avatars/farmer-4.png': face('woman-medium-dark', '#fbe3e6'),
  '/avatars/agronomist.png': face('woman-scientist-medium-dark', '#dcebfa'),
  '/avatars/support.png': face('man-office-worker-medium', '#e9e4f7'),
}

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
