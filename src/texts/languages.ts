/** The languages that the app speaks, in the order in which they are offered. */
export const LANGUAGES = [
  { code: 'en', name: 'English', ownName: 'English', key: 'page_profile_english' },
  { code: 'hi', name: 'Hindi', ownName: 'हिन्दी', key: 'page_profile_hindi' },
  { code: 'mr', name: 'Marathi', ownName: 'मराठी', key: 'page_profile_marathi' },
  { code: 'kn', name: 'Kannada', ownName: 'ಕನ್ನಡ', key: 'page_profile_kannada' },
  { code: 'ta', name: 'Tamil', ownName: 'தமிழ்', key: 'page_profile_tamil' },
  { code: 'te', name: 'Telugu', ownName: 'తెలుగు', key: 'page_profile_telegu' },
  { code: 'gu', name: 'Gujarati', ownName: 'ગુજરાતી', key: 'page_profile_gujarati' },
] as const

export type Language = (typeof LANGUAGES)[number]['code']

/** Its English name; the code of one that is unknown here. */
export const languageName = (code: string) => LANGUAGES.find((language) => language.code === code)?.name ?? code
