/*
 * Builds the texts that say how likely rain is, when, and how much, for each language in COLUMNS.
 * `each` runs through the chances and windows, `withAmounts` adds the endings of AMOUNTS to that,
 * and `alerts` adds one key in a second spelling. English puts its sentences together from WORDS,
 * TIMES and `expected`; the other languages go through `regional`, which fills the same set of
 * keys from a Wording. The marks between double underscores pass into the finished texts
 * unchanged.
 */
import { COLUMNS, type Family, type Language, type Table } from './table.ts'

/**
 * These words are parts of the keys as well as the source of the types, so changing one changes
 * the keys.
 */
const CHANCES = ['high', 'medium', 'low'] as const
const WINDOWS = ['after', 'between'] as const
type Chance = (typeof CHANCES)[number]
type Window = (typeof WINDOWS)[number]

type Unit = 'mm' | 'inches'
/** An amount is known, lies between two, or is only known to be less or more than one. */
type Amount = [value: string, unit: Unit, than?: 'less' | 'more']

/** The end of a key, and the amount it stands for. */
const AMOUNTS: Record<string, Amount> = {
  '': ['__totalRain__', 'mm'],
  _less_than_two: ['2', 'mm', 'less'],
  _between_two_and_four: ['2 - 4', 'mm'],
  _between_four_and_eight: ['4 - 8', 'mm'],
  _more_than_eight: ['8', 'mm', 'more'],
  _inches: ['__totalRain__', 'inches'],
  _inches_less_than_point_one: ['0.1', 'inches', 'less'],
  _inches_between_point_one_and_point_two: ['0.1 - 0.2', 'inches'],
  _inches_between_point_two_and_point_four: ['0.2 - 0.4', 'inches'],
  _inches_more_than_point_four: ['0.4', 'inches', 'more'],
}

const WORDS: Record<Chance, string> = { high: 'High', medium: 'Medium', low: 'Low' }
const TIMES: Record<Window, string> = { after: 'after __time__', between: 'between __fromTime__ and __toTime__' }

/**
 * Merges the tables of 3 chances times 2 windows into one. A later table replaces equal keys of an
 * earlier one, so `make` has to put both the chance and the window into its keys.
 */
const each = (make: (chance: Chance, window: Window) => Table): Table =>
  Object.assign({}, ...CHANCES.flatMap((chance) => WINDOWS.map((window) => make(chance, window))))

const ALERT = 'platform_alert_rain_fall_notification_'

/**
 * One prefix gives 60 texts: 3 chances, 2 windows, 10 amounts. `common_notification_` with high,
 * after and `_inches` makes the key `common_notification_high_chance_of_rain_after_inches`.
 */
const withAmounts = (prefix: string, text: (chance: Chance, window: Window, amount: Amount) => string): Table =>
  each((chance, window) =>
    Object.fromEntries(
      Object.entries(AMOUNTS).map(([end, amount]) => [
        `${prefix}${chance}_chance_of_rain_${window}${end}`,
        text(chance, window, amount),
      ]),
    ),
  )

/** The server knows one key in both spellings. */
function alerts(text: Parameters<typeof withAmounts>[1]): Table {
  const table = withAmounts(ALERT, text)
  const key = 'medium_chance_of_rain_between_more_than_eight'
  // The key is written out by hand and has to match what `withAmounts` makes. If the shape of the
  // keys changes there, this lookup gives undefined, and the `!` keeps the compiler from noticing.
  return { ...table, [ALERT + key.replace('medium', 'meadium')]: table[ALERT + key]! }
}

const start = (chance: Chance, window: Window) => `${WORDS[chance]} chances of rain ${TIMES[window]}`
/**
 * ['2', 'mm', 'less'] becomes "Expected rainfall is less than 2 mm."; ['2 - 4', 'mm'] has no third
 * part and becomes "Expected rainfall is 2 - 4 mm."
 */
const expected = ([value, unit, than]: Amount) => `Expected rainfall is ${than ? `${than} than ` : ''}${value} ${unit}.`

const inRegion = each((chance, window) => ({
  [`action_notification_rain_fall_notification_${chance}_chance_of_rain_${window}`]: `${WORDS[chance]} ${chance === 'high' ? 'chances of rain' : 'chance of rainfall'} ${TIMES[window]} in your region.`,
}))

const english: Table = {
  ...alerts((chance, window, amount) => `${start(chance, window)} in __farmName__.${expected(amount)}`),
  ...withAmounts('common_notification_', (chance, window, amount) => `${start(chance, window)}. ${expected(amount)}`),
  ...inRegion,
}

interface Wording {
  chance: Record<Chance, string>
  window: Record<Window, string>
  /**
   * Window and chance are both plain strings, here and in `expected`, so the compiler would not
   * notice if a caller swapped them.
   */
  region: (window: string, chance: string) => string
  expected: (window: string, chance: string, amount: string) => string
  /** As they are written after a number, and in "less than 2 mm". */
  units: Record<Unit, string>
  /**
   * A unit can take another form before a comparison, as Marathi 'इंच' becomes 'इंचापेक्षा', so it
   * is listed here apart from `units`.
   */
  than: Record<Unit | 'less' | 'more', string>
}

/**
 * A language added to LANGUAGES fails to compile here until it has its wording.
 */
const WORDINGS: Record<Exclude<Language, 'en'>, Wording> = {
  hi: {
    chance: { high: 'ज़्यादा', medium: 'मध्यम', low: 'कम' },
    window: { after: '__time__ के बाद', between: '__fromTime__ से __toTime__ के बीच' },
    // Adds 'बजे' after each time that a space follows, so '__time__ के बाद' becomes '__time__ बजे
    // के बाद'. Only the word for high is exchanged; the other two stay as they are.
    region: (window, chance) =>
      `${window.replaceAll('__ ', '__ बजे ')} आपके छेत्र में वर्षा की ${chance.replace('ज़्यादा', 'भरी')} संभावना`,
    expected: (window, chance, amount) => `${window} बारिश की ${chance} संभावना। अनुमानित बारिश ${amount}।`,
    units: { mm: 'मिमी', inches: 'इंच' },
    than: { mm: 'मिमी से', inches: 'इंच से', less: 'कम', more: 'ज़्यादा' },
  },
  mr: {
    chance: { high: 'जास्त', medium: 'मध्यम', low: 'कमी' },
    window: { after: '__time__ नंतर', between: '__fromTime__ ते __toTime__ दरम्यान' },
    region: (window, chance) => `${window} तुमच्या भागात पावसाची ${chance} शक्यता आहे.`,
    expected: (window, chance, amount) => `${window} पावसाची ${chance} शक्यता आहे. अपेक्षित पाऊस ${amount} आहे.`,
    units: { mm: 'मि.मि.', inches: 'इंच' },
    than: { mm: 'मि.मि. पेक्षा', inches: 'इंचापेक्षा', less: 'कमी', more: 'जास्त' },
  },
  kn: {
    chance: { high: 'ಹೆಚ್ಚಿನ', medium: 'ಮಧ್ಯಮ', low: 'ಕಡಿಮೆ' },
    window: { after: '__time__ ನಂತರ', between: '__fromTime__ ಮತ್ತು __toTime__ ನಡುವೆ' },
    region: (window, chance) => `${window} ನಿಮ್ಮ ಪ್ರದೇಶದಲ್ಲಿ ಮಳೆಯ ${chance} ಸಾಧ್ಯತೆ ಇದೆ.`,
    expected: (window, chance, amount) => `${window} ಮಳೆಯ ${chance} ಸಾಧ್ಯತೆ ಇದೆ. ಅಂದಾಜು ಮಳೆ ${amount}.`,
    units: { mm: 'ಮಿಮೀ', inches: 'ಇಂಚು' },
    than: { mm: 'ಮಿಮೀಗಿಂತ', inches: 'ಇಂಚಿಗಿಂತ', less: 'ಕಡಿಮೆ', more: 'ಹೆಚ್ಚು' },
  },
  ta: {
    chance: { high: 'அதிக', medium: 'மிதமான', low: 'குறைந்த' },
    window: { after: '__time__ -க்குப் பிறகு', between: '__fromTime__ முதல் __toTime__ வரை' },
    region: (window, chance) => `${window} உங்கள் பகுதியில் மழைக்கு ${chance} வாய்ப்பு உள்ளது.`,
    expected: (window, chance, amount) => `${window} மழைக்கு ${chance} வாய்ப்பு உள்ளது. எதிர்பார்க்கப்படும் மழை ${amount}.`,
    units: { mm: 'மிமீ', inches: 'அங்குலம்' },
    than: { mm: 'மிமீ-க்கும்', inches: 'அங்குலத்துக்கும்', less: 'குறைவு', more: 'அதிகம்' },
  },
  te: {
    chance: { high: 'ఎక్కువగా', medium: 'మధ్యస్థంగా', low: 'తక్కువగా' },
    window: { after: '__time__ తర్వాత', between: '__fromTime__ నుండి __toTime__ వరకు' },
    region: (window, chance) => `${window} మీ ప్రాంతంలో వర్షం పడే అవకాశం ${chance} ఉంది.`,
    expected: (window, chance, amount) => `${window} వర్షం పడే అవకాశం ${chance} ఉంది. అంచనా వర్షపాతం ${amount}.`,
    units: { mm: 'మి.మీ', inches: 'అంగుళాలు' },
    than: { mm: 'మి.మీ కంటే', inches: 'అంగుళాల కంటే', less: 'తక్కువ', more: 'ఎక్కువ' },
  },
  gu: {
    chance: { high: 'વધુ', medium: 'મધ્યમ', low: 'ઓછી' },
    window: { after: '__time__ પછી', between: '__fromTime__ થી __toTime__ વચ્ચે' },
    region: (window, chance) => `તમારા વિસ્તારમાં ${window} વરસાદની ${chance} શક્યતા છે.`,
    expected: (window, chance, amount) => `${window} વરસાદની ${chance} શક્યતા છે. અપેક્ષિત વરસાદ ${amount}.`,
    units: { mm: 'મિમી', inches: 'ઇંચ' },
    than: { mm: 'મિમીથી', inches: 'ઇંચથી', less: 'ઓછો', more: 'વધુ' },
  },
}

function regional({ chance, window, region, expected, units, than }: Wording): Table {
  // The comparison follows the unit, unlike in English: '2', 'mm' and 'less' give '2 मिमी से कम'
  // in Hindi, and '2 - 4' without a bound gives '2 - 4 मिमी'.
  const text = (level: Chance, time: Window, [value, unit, bound]: Amount) =>
    expected(window[time], chance[level], `${value} ${bound ? `${than[unit]} ${than[bound]}` : units[unit]}`)
  return {
    ...alerts((...what) => `__farmName__: ${text(...what)}`),
    ...withAmounts('common_notification_', text),
    ...each((level, time) => ({
      [`action_notification_rain_fall_notification_${level}_chance_of_rain_${time}`]: region(
        window[time],
        chance[level],
      ),
    })),
  }
}

/**
 * English has no entry in WORDINGS, so it has to be told apart before the lookup.
 */
export const rainChances: Family = Object.fromEntries(
  COLUMNS.map((code) => [code, code === 'en' ? english : regional(WORDINGS[code])]),
)
