import { outlines } from '@/ui/lists/outlines'

/** Address below the home page, text and outline. */
// prettier-ignore
export const tools: [path: string, text: string, outline: string][] = [
  ['upload-growth-stages', 'Growth Stages', outlines.sprout],
  ['add-season-start-date', 'Season\'s Start Date', outlines.calendar],
  ['add-crop-root-zone', 'Crop Root Zone', outlines.spade],
  ['add-cropv2-localization', 'Add Localization', outlines.translation],
  ['add-crop-icon', 'Add Crop Icon',
    'M15 8h.01M12.5 21h-6.5a3 3 0 0 1 -3 -3v-12a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v6.5M3 16l5 -5c.928 -.893 2.072 -.893 3 0l4 4M14 14l1 -1c.67 -.644 1.45 -.824 2.182 -.54M16 19h6M19 16v6'],
  ['add-irrigation-cutoff', 'Irrigation Cutoff',
    'M18.963 14.938a6.54 6.54 0 0 0 -.899 -4.06l-4.89 -7.26c-.42 -.626 -1.287 -.804 -1.936 -.398a1.376 1.376 0 0 0 -.41 .397l-1.282 1.9m-1.625 2.415l-1.986 2.946c-1.695 2.837 -1.035 6.44 1.567 8.545c2.602 2.105 6.395 2.105 8.996 0a6.83 6.83 0 0 0 1.376 -1.499M3 3l18 18'],
  ['add-drip-system-information', 'Drip System Default Information', outlines.dropSettings],
  ['add-drip-system-time', 'Drip System Time',
    'M12 7v5l2 2M17 22l5 -3l-5 -3l0 6M13.017 20.943a9 9 0 1 1 7.831 -7.292'],
  ['add-soil-contribution', 'Percentage Contribution from Soil',
    'M12 4l-8 4l8 4l8 -4l-8 -4M4 12l8 4l8 -4M4 16l8 4l8 -4'],
  ['update-pest-model', 'Update pest model', outlines.bug],
]
