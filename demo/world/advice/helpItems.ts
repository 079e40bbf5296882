/*
 * Holds the help items of the app's screens and finds the texts they show. An item names its texts
 * by key, and helpTextOf turns a key and a language into words, first from the file in force and
 * then from the texts built in here. On loading, that file is put in force and the table is filled
 * from the list below. Items are looked up by their identifier, not by their id.
 */
import { ago, DAY } from '../clock'
import { earlierFile, putInForce, rowsInForce } from '../knowledge/parses'
import { Table } from '../table'

export interface HelpItem {
  /**
   * Made from the place in the starting list, as in "help-1".
   */
  _id: string
  /**
   * What helpItemOf compares, letter by letter. Of two items with the same one only the first
   * would be found.
   */
  identifier: string
  /**
   * Shared by several items, so it can't tell one from another.
   */
  screenName: string
  /**
   * In the starting list the NEW items have no texts yet, while ON and OFF ones have a title and a
   * description. helpItemOf returns an item whatever its status.
   */
  status: 'NEW' | 'ON' | 'OFF'
  /** Keys of `helpTexts`. */
  title?: string
  /**
   * Its text may hold blank lines between paragraphs, as help_planner_text does.
   */
  description?: string
  /**
   * Key of the words only, such as help_see_plots for "See my plots"; where it leads stands in
   * primaryCTALinks.
   */
  primaryCTA?: string
  /**
   * May stand without links: help_ask_us has none in the starting items.
   */
  secondaryCTA?: string
  /** Addresses by language; English is always there. */
  videos?: Record<string, string>
  /**
   * Not every language has one: the crop planner gives English and Hindi but no Marathi.
   * helpTextOf doesn't cover links, so whoever reads them has to fall back to English.
   */
  primaryCTALinks?: Record<string, string>
  secondaryCTALinks?: Record<string, string>
}

/** By key, then by language. */
export const helpTexts: Record<string, Record<string, string>> = {
  help_planner_title: { en: 'Plan your season', hi: 'अपने सीज़न की योजना बनाएं', mr: 'तुमच्या हंगामाचे नियोजन करा' },
  help_planner_text: {
    en: 'The planner shows what your crop needs next: irrigation, nutrition and protection, in the order in which they are due.\n\nTick off what you have done, and the plan moves on with you.',
    hi: 'प्लानर बताता है कि आपकी फसल को आगे क्या चाहिए: सिंचाई, पोषण और सुरक्षा, उसी क्रम में जिसमें वे ज़रूरी हैं।\n\nजो काम हो गया उस पर निशान लगाएं।',
    mr: 'तुमच्या पिकाला पुढे काय हवे ते नियोजनात दिसते: सिंचन, खते आणि संरक्षण, ज्या क्रमाने करायचे त्याच क्रमाने.\n\nझालेल्या कामावर खूण करा, म्हणजे नियोजन पुढे सरकते.',
  },
  help_stage_title: { en: 'Growth stages', hi: 'वृद्धि के चरण', mr: 'वाढीच्या अवस्था' },
  help_stage_text: {
    en: 'Warm days make a crop grow faster. We add up the warmth since the start of your season and tell you which stage your crop has reached.',
    hi: 'गर्म दिनों में फसल तेज़ी से बढ़ती है। सीज़न की शुरुआत से मिली गर्मी को जोड़कर हम बताते हैं कि फसल किस चरण में है।',
    mr: 'उबदार दिवसांत पीक लवकर वाढते. हंगामाच्या सुरुवातीपासून मिळालेली उष्णता मोजून पीक कोणत्या अवस्थेत आहे ते आम्ही सांगतो.',
  },
  help_dials_title: { en: 'Reading the dials', hi: 'डायल कैसे पढ़ें', mr: 'डायल कसे वाचायचे' },
  help_dials_text: {
    en: 'The needle shows the latest reading. Green is ideal for your crop today, orange means keep an eye on it, and red asks for action.',
    hi: 'सुई ताज़ा रीडिंग दिखाती है। हरा रंग आज आपकी फसल के लिए सही है, नारंगी पर नज़र रखें, और लाल पर तुरंत काम करें।',
    mr: 'काटा ताजे रीडिंग दाखवतो. हिरवा रंग आज तुमच्या पिकासाठी योग्य आहे, नारंगी असेल तर लक्ष ठेवा, आणि लाल असेल तर लगेच काम करा.',
  },
  help_irrigation_title: { en: 'Smart irrigation', hi: 'स्मार्ट सिंचाई', mr: 'स्मार्ट सिंचन' },
  help_irrigation_text: {
    en: 'Every morning we compare the moisture of your soil with what your crop will drink, and tell you how long to irrigate.',
    hi: 'हर सुबह हम मिट्टी की नमी और फसल की ज़रूरत की तुलना करके बताते हैं कि कितनी देर सिंचाई करनी है।',
    mr: 'रोज सकाळी आम्ही जमिनीतील ओलावा आणि पिकाची पाण्याची गरज यांची तुलना करतो आणि किती वेळ पाणी द्यायचे ते सांगतो.',
  },
  help_forecast_title: { en: 'The next 24 hours', hi: 'अगले 24 घंटे', mr: 'पुढचे 24 तास' },
  help_forecast_text: {
    en: 'Weather for the place of your plot, hour by hour. Choose a dry hour with little wind for spraying.',
    hi: 'आपके प्लॉट की जगह का मौसम, घंटे-घंटे। छिड़काव के लिए सूखा और कम हवा वाला समय चुनें।',
    mr: 'तुमच्या प्लॉटच्या जागेचे हवामान, तासातासाने. फवारणीसाठी कोरडा आणि कमी वाऱ्याचा तास निवडा.',
  },
  help_days_title: { en: 'The next 14 days' },
  help_days_text: { en: 'The further away a day is, the less certain its weather.' },
  help_humidity_title: { en: 'How damp the air is', hi: 'हवा में कितनी नमी है' },
  help_humidity_text: {
    en: 'Leaves that stay wet for hours invite diseases. Let air through your rows when the humidity stays above 85 %.',
    hi: 'घंटों गीली रहने वाली पत्तियां रोगों को बुलाती हैं। नमी 85 % से ऊपर रहे तो कतारों में हवा आने दें।',
  },
  help_wind_title: { en: 'Wind over your plot', hi: 'आपके प्लॉट पर हवा' },
  help_wind_text: {
    en: 'Spray while the wind is below 10 km/h, or the drops land next door.',
    hi: 'हवा 10 किमी/घंटा से कम हो तब छिड़काव करें, नहीं तो बूंदें पड़ोस में गिरेंगी।',
  },
  help_see_plots: { en: 'See my plots', hi: 'मेरे प्लॉट देखें', mr: 'माझे प्लॉट पाहा' },
  help_ask_us: { en: 'Ask our experts', hi: 'हमारे विशेषज्ञों से पूछें', mr: 'आमच्या तज्ज्ञांना विचारा' },
}

/**
 * The id that ties the file to helpTextOf: a newer file of texts counts only when it is in force
 * under this one.
 */
export const HELP_TEXTS = 'help-texts'
putInForce(earlierFile(HELP_TEXTS, 'help-texts-2026', ago(31 * DAY)))

/** What stands under a key, in English where nobody has translated it. */
export function helpTextOf(key: string | undefined, language: string): string | undefined {
  // Items without texts pass undefined here, so callers needn't check first.
  if (!key) return undefined
  // Looked up anew on each call, so a file that comes into force later takes effect without a
  // restart.
  const sent = rowsInForce(HELP_TEXTS).find(({ KEY }) => KEY === key)
  // A key such as "constructor" would otherwise find what every plain object inherits.
  const own = Object.hasOwn(helpTexts, key) ? helpTexts[key] : undefined
  // The file's columns are languages in capitals, so "hi" reads HI. An empty cell falls through
  // like a missing one, which ?? would not allow. The file's English comes before the built-in
  // translation: a row with only EN gives a Hindi reader English. With no row at all,
  // help_days_title in Hindi ends at the built-in "The next 14 days", as only English exists; an
  // unknown key gives undefined.
  return sent?.[language.toUpperCase()] || sent?.EN || own?.[language] || own?.en
}

/**
 * Put before each path below, so the items carry full addresses.
 */
const HOST = 'https://my.farm.example'

export const helpItems = new Table<HelpItem>('helpItems')

/**
 * Without ids, since the place in this list gives them.
 */
const items: Omit<HelpItem, '_id'>[] = [
  {
    identifier: 'Crop Planner',
    screenName: 'Crop planner',
    status: 'ON',
    title: 'help_planner_title',
    description: 'help_planner_text',
    primaryCTA: 'help_see_plots',
    primaryCTALinks: { en: `${HOST}/dashboard`, hi: `${HOST}/dashboard` },
    secondaryCTA: 'help_ask_us',
  },
  {
    identifier: 'Crop Growth Stage',
    screenName: 'Plot list',
    status: 'ON',
    title: 'help_stage_title',
    description: 'help_stage_text',
  },
  {
    identifier: 'Gauge Block',
    screenName: 'Plot list',
    status: 'ON',
    title: 'help_dials_title',
    description: 'help_dials_text',
    secondaryCTA: 'help_ask_us',
  },
  {
    identifier: 'Temperature',
    screenName: 'Plot dashboard',
    status: 'ON',
    title: 'help_dials_title',
    description: 'help_dials_text',
  },
  {
    identifier: 'Smart Irrigation',
    screenName: 'Plot dashboard',
    status: 'ON',
    title: 'help_irrigation_title',
    description: 'help_irrigation_text',
    videos: {
      en: 'https://www.youtube.com/watch?v=irrigate-en',
      hi: 'https://www.youtube.com/watch?v=irrigate-hi',
    },
  },
  {
    identifier: '24 Hour Forecast',
    screenName: 'Forecast',
    status: 'ON',
    title: 'help_forecast_title',
    description: 'help_forecast_text',
    secondaryCTA: 'help_see_plots',
    secondaryCTALinks: { en: `${HOST}/dashboard`, hi: `${HOST}/dashboard` },
  },
  {
    identifier: '14 Days Forecast',
    screenName: 'Forecast',
    status: 'OFF',
    title: 'help_days_title',
    description: 'help_days_text',
  },
  { identifier: "Today's Weather Forecast", screenName: 'Forecast', status: 'NEW' },
  { identifier: 'Wind Speed', screenName: 'Plot dashboard', status: 'NEW' },
  {
    identifier: 'Humidity',
    screenName: 'Plot dashboard',
    status: 'OFF',
    title: 'help_humidity_title',
    description: 'help_humidity_text',
    videos: { en: 'https://www.youtube.com/watch?v=humidity-en' },
    primaryCTA: 'help_see_plots',
    primaryCTALinks: { en: `${HOST}/dashboard`, hi: `${HOST}/dashboard`, mr: `${HOST}/dashboard` },
    secondaryCTA: 'help_ask_us',
  },
  { identifier: 'Soil Moisture', screenName: 'Plot dashboard', status: 'NEW' },
  { identifier: 'Chilling Hours', screenName: 'Plot dashboard', status: 'NEW' },
]
// Counted from 1: "Crop Planner" becomes help-1 and "Chilling Hours" help-12. An item added in the
// middle shifts the ids of all after it, so new ones go at the end if ids are to stay.
items.forEach((item, index) => helpItems.insert({ _id: `help-${index + 1}`, ...item }))

/**
 * Undefined when no item has this identifier.
 */
export const helpItemOf = (identifier: string) => helpItems.find((item) => item.identifier === identifier)[0]
