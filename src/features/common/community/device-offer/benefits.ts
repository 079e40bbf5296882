const lines = (crop: string, count = 3) =>
  Array.from({ length: count }, (_, at) => `kirvo_upgrade_message_${crop}_${at + 1}`)

const byCrop = new Map([
  ['KIRVO_CROP_GRAPE', lines('grape')],
  ['KIRVO_CROP_TOMATO', lines('tomato')],
  ['KIRVO_CROP_CAPSICUM', lines('capsicum')],
  ['KIRVO_CROP_CHILLI', lines('chilli')],
])

/** Text keys of what the device does for a crop. */
export const benefitsFor = (crop?: string): string[] => byCrop.get(crop ?? '') ?? lines('other', 4)

const HINDI_IS_NEAR = ['hi', 'mr', 'gu']

/** The language in which somebody understands the product video best. */
export const videoLanguage = (language?: string) => (HINDI_IS_NEAR.includes(language ?? '') ? 'hi' : 'en')
