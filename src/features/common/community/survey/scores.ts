/**
 * Sorts the survey's scores into bands, with a heading key for each band and a reaction picture
 * for each score.
 */
export const SCORES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]

export type Band = 'low' | 'medium' | 'high'

/**
 * Scores up to 6 are low, 7 and 8 medium, 9 and 10 high.
 */
export const bandOf = (score: number): Band => (score < 7 ? 'low' : score < 9 ? 'medium' : 'high')

export const headings: Record<Band, string> = {
  low: 'nps_survey_oh_snap',
  medium: 'nps_survey_you_dont_sound_pleased',
  high: 'nps_survey_yayy',
}

export function reactionPicture(score: number) {
  // Low scores share pictures: 5 gives reaction-4-6.svg, while 8 has its own, reaction-8.svg.
  const face = score < 4 ? '1-3' : score < 7 ? '4-6' : score
  return `/npsSurvey/reaction-${face}.svg`
}

/** What a score may be about, as it is sent in every language. */
export const TOPICS = [
  'Device/Hardware',
  'Irrigation advisory',
  'Pest & Disease advisory',
  'Customer Service',
  'Weather & Rainfall Forecast',
  'App Experience',
  'Others',
]
