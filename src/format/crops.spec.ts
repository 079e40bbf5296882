/*
 * Pins how crop identifiers lead to icons and season starts, and how stage names lead to pictures.
 */
import { expect, test } from 'vitest'
import { cropAdditionProcess, getCropIconImage } from './crops'
import { cropStageIconMap, getCropStageIcon } from './cropStages'

test.each([
  ['KIRVO_CROP_TOMATO', '/crop-icons/TOMATO.png', 'TRANSPLANTATION'],
  ['KIRVO_CROP_APPLE', '/crop-icons/APPLE.png', 'SILVER_TIP'],
  ['KIRVO_CROP_WHEAT', '/crop-icons/OTHER.png', undefined],
  ['GRAPE', '/crop-icons/OTHER.png', undefined],
  ['', undefined, undefined],
])('%j has the icon %s and starts with %s', (crop, icon, start) => {
  expect([getCropIconImage(crop), cropAdditionProcess(crop)]).toEqual([icon, start])
})

test('pictures of growth stages', () => {
  // A name listed under two pictures would collapse into one key and lower this count.
  expect(Object.keys(cropStageIconMap)).toHaveLength(67)
  expect(getCropStageIcon('Flowering')).toBe('/cropstages/crop-stage-img-6.png')
  // The trailing space is kept, so the name matches no key.
  expect(getCropStageIcon('Fruit Set ')).toBeUndefined()
})
