import { COLUMNS, type Family, type Language, type Table } from './table.ts'

const CHANCES = ['high', 'medium', 'low'] as const
const WINDOWS = ['after', 'between'] as const
type Chance = (typeof CHANCES)[number]
type Window = (typeof WINDOWS)[number]

/** The end of a key, and the amount it stands for. */
const AMOUNTS: Record<string, string> = {
  '': '__totalRain__ mm',
  _less_than_two: 'less than 2 mm',
  _between_two_and_four: '2 - 4 mm',
  _between_four_and_eight: '4 - 8 mm',
  _more_than_eight: 'more than 8 mm',
  _inches: '__totalRain__ inches',
  _inches_less_than_point_one: 'less than 0.1 inches',
  _inches_between_point_one_and_point_two: '0.1 - 0.2 inches',
  _inches_between_point_two_and_point_four: '0.2 - 0.4 inches',
  _inches_more_than_point_four: 'more than 0.4 inches',
}

const WORDS: Record<Chance, string> = { high: 'High', medium: 'Medium', low: 'Low' }
const TIMES: Record<Window, string> = { after: 'after __time__', between: 'between __fromTime__ and __toTime__' }

const each = (make: (chance: Chance, window: Window) => Table): Table =>
  Object.assign({}, ...CHANCES.flatMap((chance) => WINDOWS.map((window) => make(chance, window))))

const withAmounts = (prefix: string, text: (start: string, amount: string) => string): Table =>
  each((chance, window) =>
    Object.fromEntries(
      Object.entries(AMOUNTS).map(([end, amount]) => [
        `${prefix}${chance}_chance_of_rain_${window}${end}`,
        text(`${WORDS[chance]} chances of rain ${TIMES[window]}`, amount),
      ]),
    ),
  )

const ALERT = 'platform_alert_rain_fall_notification_'
const alerts = withAmounts(ALERT, (start, amount) => `${start} in __farmName__.Expected rainfall is ${amount}.`)
/** The server knows this key in both spellings. */
alerts[`${ALERT}meadium_chance_of_rain_between_more_than_eight`] =
  alerts[`${ALERT}medium_chance_of_rain_between_more_than_eight`]!

const inRegion = each((chance, window) => ({
  [`action_notification_rain_fall_notification_${chance}_chance_of_rain_${window}`]: `${WORDS[chance]} ${chance === 'high' ? 'chances of rain' : 'chance of rainfall'} ${TIMES[window]} in your region.`,
}))

const english: Table = {
  ...alerts,
  ...withAmounts('common_notification_', (start, amount) => `${start}. Expected rainfall is ${amount}.`),
  ...inRegion,
}

interface Wording {
  chance: Record<Chance, string>
  window: Record<Window, string>
  region: (window: string, chance: string) => string
  /** With the amount expected; millimetres and inches as they are written after a number. */
  amount: (window: string, chance: string, unit: string) => string
  units: { mm: string; inches: string }
}

const WORDINGS: Partial<Record<Language, Wording>> = {
  hi: {
    chance: { high: 'भरी', medium: 'मध्यम', low: 'कम' },
    window: { after: '__time__ बजे के बाद', between: '__fromTime__ बजे से __toTime__ बजे के बीच' },
    region: (window, chance) => `${window} आपके छेत्र में वर्षा की ${chance} संभावना`,
    amount: (window, chance, unit) => `${window} वर्षा की ${chance} संभावना। अनुमानित वर्षा __totalRain__ ${unit}।`,
    units: { mm: 'मिमी', inches: 'इंच' },
  },
  mr: {
    chance: { high: 'जास्त', medium: 'मध्यम', low: 'कमी' },
    window: { after: '__time__ नंतर', between: '__fromTime__ ते __toTime__ दरम्यान' },
    region: (window, chance) => `${window} तुमच्या भागात पावसाची ${chance} शक्यता आहे.`,
    amount: (window, chance, unit) => `${window} पावसाची ${chance} शक्यता आहे. अपेक्षित पाऊस __totalRain__ ${unit} आहे.`,
    units: { mm: 'मि.मि.', inches: 'इंच' },
  },
  kn: {
    chance: { high: 'ಹೆಚ್ಚಿನ', medium: 'ಮಧ್ಯಮ', low: 'ಕಡಿಮೆ' },
    window: { after: '__time__ ನಂತರ', between: '__fromTime__ ಮತ್ತು __toTime__ ನಡುವೆ' },
    region: (window, chance) => `${window} ನಿಮ್ಮ ಪ್ರದೇಶದಲ್ಲಿ ಮಳೆಯ ${chance} ಸಾಧ್ಯತೆ ಇದೆ.`,
    amount: (window, chance, unit) => `${window} ಮಳೆಯ ${chance} ಸಾಧ್ಯತೆ ಇದೆ. ನಿರೀಕ್ಷಿತ ಮಳೆ __totalRain__ ${unit}.`,
    units: { mm: 'ಮಿಮೀ', inches: 'ಇಂಚು' },
  },
  ta: {
    chance: { high: 'அதிக', medium: 'மிதமான', low: 'குறைந்த' },
    window: { after: '__time__ -க்குப் பிறகு', between: '__fromTime__ முதல் __toTime__ வரை' },
    region: (window, chance) => `${window} உங்கள் பகுதியில் மழைக்கு ${chance} வாய்ப்பு உள்ளது.`,
    amount: (window, chance, unit) =>
      `${window} மழைக்கு ${chance} வாய்ப்பு உள்ளது. எதிர்பார்க்கப்படும் மழை __totalRain__ ${unit}.`,
    units: { mm: 'மிமீ', inches: 'அங்குலம்' },
  },
  te: {
    chance: { high: 'ఎక్కువ', medium: 'మధ్యస్థ', low: 'తక్కువ' },
    window: { after: '__time__ తర్వాత', between: '__fromTime__ నుండి __toTime__ మధ్య' },
    region: (window, chance) => `${window} మీ ప్రాంతంలో వర్షం పడే ${chance} అవకాశం ఉంది.`,
    amount: (window, chance, unit) => `${window} వర్షం పడే ${chance} అవకాశం ఉంది. అంచనా వర్షపాతం __totalRain__ ${unit}.`,
    units: { mm: 'మి.మీ', inches: 'అంగుళాలు' },
  },
  gu: {
    chance: { high: 'વધુ', medium: 'મધ્યમ', low: 'ઓછી' },
    window: { after: '__time__ પછી', between: '__fromTime__ થી __toTime__ વચ્ચે' },
    region: (window, chance) => `તમારા વિસ્તારમાં ${window} વરસાદની ${chance} શક્યતા છે.`,
    amount: (window, chance, unit) => `${window} વરસાદની ${chance} શક્યતા છે. અપેક્ષિત વરસાદ __totalRain__ ${unit}.`,
    units: { mm: 'મિમી', inches: 'ઇંચ' },
  },
}

const regional = ({ chance, window, region, amount, units }: Wording) =>
  each((level, time) => {
    const [when, how] = [window[time], chance[level]]
    const key = `${level}_chance_of_rain_${time}`
    return {
      [`action_notification_rain_fall_notification_${key}`]: region(when, how),
      [`common_notification_${key}`]: amount(when, how, units.mm),
      [`common_notification_${key}_inches`]: amount(when, how, units.inches),
    }
  })

export const rainChances: Family = Object.fromEntries(
  COLUMNS.map((code) => [code, code === 'en' ? english : WORDINGS[code] ? regional(WORDINGS[code]) : {}]),
)
