/*
 * Builds the names of the sixteen wind directions by spelling out each code letter by letter, and
 * publishes them under two key prefixes.
 */
import { fromRows, join, type Row } from './table.ts'

const NORTH: Row = ['North', 'उत्तर', 'उत्तर', 'ಉತ್ತರ', 'வடக்கு', 'ఉత్తర', 'ઉત્તર']
const EAST: Row = ['East', 'पूर्व', 'पूर्व', 'ಪೂರ್ವ', 'கிழக்கு', 'తూర్పు', 'પૂર્વ']
const SOUTH: Row = ['South', 'दक्षिण', 'दक्षिण', 'ದಕ್ಷಿಣ', 'தெற்கு', 'దక్షిణ', 'દક્ષિણ']
const WEST: Row = ['West', 'पश्चिम', 'पश्चिम', 'ಪಶ್ಚಿಮ', 'மேற்கு', 'పడమర', 'પશ્ચિમ']

const POINTS: Record<string, Row> = { N: NORTH, E: EAST, S: SOUTH, W: WEST }
const CODES = 'N NNE NE ENE E ESE SE SSE S SSW SW WSW W WNW NW NNW'.split(' ')

/** NNE reads "North North East"; other languages join the words. */
const named = (code: string): Row =>
  NORTH.map((_, column) => [...code].map((point) => POINTS[point]![column]).join(column ? '-' : ' '))

/**
 * For NNE the second column becomes उत्तर-उत्तर-पूर्व: three letters, three looked-up words,
 * joined with hyphens.
 */
const directions = Object.fromEntries(CODES.map((code) => [code, named(code)]))

export const compass = join(
  fromRows('wind_gauge_dashboard_v3_compass_direction_', directions),
  fromRows('wind_gauge_compass_direction_', directions),
  { en: { wind_gauge_dashboard_v3_compass_direction: '' } },
)
