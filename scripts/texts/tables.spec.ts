/*
 * Tests the merged texts in two ways: the real tables, read once when the file loads, and small
 * made-up sources that show the rules of merging and checking. The real ones are held to fixed
 * wordings, family sizes, a size limit and the fault check. The made-up ones go through
 * `wholeTable`, `textFiles` and `faults` with results short enough to compare in full. A change to
 * a text can therefore fail here without any change to code.
 */
import { gzipSync } from 'node:zlib'
import { describe, expect, it } from 'vitest'
import { faults } from './faults'
import { LANGUAGES, readSources, startTable, textFiles, wholeTable, type Source } from './merge'

/**
 * A text file with invalid JSON throws here, before any test is registered.
 */
const sources = readSources()
/**
 * Every table has all English keys, with '' where the language has no text or is kept in English.
 * The tests below rely on this difference between '' and a missing key.
 */
const tables = Object.fromEntries(LANGUAGES.map((code) => [code, wholeTable(sources, code)]))
const english = tables.en!

/** Texts that the server and its reports rely on, odd as some are. */
const WORDING: Record<string, string> = {
  planner_APPLE_SCAB: 'Scab - Apple',
  planner_PEST_CHILI_APHIDS: 'Aphids - Chilli',
  planner_POMEGRANATE_ALTERNARIA_LEAF_AND_FRUIT_SPOT: 'Alternaria Leaf And Fruit Spot - Pomegranate',
  analytics_GRAPE_DOWNY_MILDEW: 'Downy Mildew of Grape',
  activity_creation_unit_QUINTAL_PER_ACRE: 'quintal/acre',
  kirvo_farm_add_inventory_unit_QUINTAL: 'Quintal',
  wind_gauge_compass_direction_WNW: 'West North West',
  pest_v2_email_content_with_inorganic_HIGH_RISK:
    'High Risk of __pestName__ on __plotName__, __farmName__. SPRAY __inorganicSpray__ at __sprayTime__ to protect your plot.',
  planner_pest_v2_email_content_with_inorganic_HIGH_RISK:
    'High Risk of __pestName__ . SPRAY __inorganicSpray__ at __sprayTime__ to protect your plot.',
  pest_v2_email_content_without_spray_MONITOR:
    'No Risk of __pestName__ on __plotName__, __farmName__, SCOUT for __pestName__ to avoid risk for __pestName__',
  pest_v2_email_content_without_spray_MODERATE_RISK:
    'Moderate Risk of __pestName__ on __plotName__, __farmName__.SCOUT regularly.',
  planner_pest_v2_email_content_MODERATELY_HIGH_RISK:
    '“Moderate High risk of __pestName__ . Scout and if needed spray organic __organicSpray__ if you are an organic farmer else spray __inorganicSpray__ to protect your plot.',
  updated_pest_v2_email_content_HIGH_RISK:
    'Risk of __pestName__ on your plot. Spray action is recommended to protect your crop from infestation.',
  updated_pest_v2_email_content_without_molecule_HIGH_RISK:
    'High Risk of __pestName__ on __plotName__, __farmName__. SPRAY action needed to protect your plot.',
  updated_crop_v2_framework_drip_irrigation_details_high_rainfall_message_alert_without_plot_size:
    'High chance of rainfall. Irrigate your plot __plotName__  with __amountOfWater__ liters of water by running your drip irrigation system for __hours__ hours __minute__ minutes if rainfall does not happen.”',
  updated_crop_v2_framework_no_drip_irrigation_details_medium_rainfall_message_alert:
    'Medium chance of rainfall. Irrigate your plot __plotName__ (__plotSize__ acres) with __amountOfWater__ liters  of water, if rainfall does not happen',
  platform_alert_rain_fall_notification_high_chance_of_rain_between_inches_less_than_point_one:
    'High chances of rain between __fromTime__ and __toTime__ in __farmName__.Expected rainfall is less than 0.1 inches.',
  common_notification_high_chance_of_rain_between_between_two_and_four:
    'High chances of rain between __fromTime__ and __toTime__. Expected rainfall is 2 - 4 mm.',
  action_notification_rain_fall_notification_low_chance_of_rain_between:
    'Low chance of rainfall between __fromTime__ and __toTime__ in your region.',
  smart_irrigation_decision_very_high_rainfall_deep_irrigate:
    'Very high chance of rainfall. Deep irrigation recommened only if rainfall does not happen.',
  banana_rhizome_rot_risk_message:
    'Risk of Rhizome Rot outbreak on __plotName__, __farmName__. Scout the plot and take a preventive spray with maximum coverage at __sprayTime__.',
  corn_fall_armyworm_risk_message_with_organic:
    'Risk of Fall Armyworm outbreak on __plotName__, __farmName__. Inorganic growers can spray __inorganicSpray__ and organic growers can spray __organicSpray__ as a preventive measure with maximum coverage at __sprayTime__.',
  common_damping_off_risk_messsage:
    'Risk of Damping off outbreak on __plotName__, __farmName__. Kirvo recommends drenching the soil with __inorganicSpray__ for effective control of Damping off at __sprayTime__.',
}

/**
 * Compared to the letter. Latin script is right in some rows, such as 'FL OZ' in Kannada, so a row
 * must change together with its text.
 */
const REVIEWED: [code: string, key: string, text: string][] = [
  ['mr', 'kirvo_app_back', 'मागे जा'],
  ['mr', 'app_kirvo_loading', 'लोड करीत आहे ...'],
  ['mr', 'activity_creation_unit_OZ', 'OZ'],
  ['mr', 'kirvo_farm_add_inventory_unit_OZ', 'आउंस'],
  ['hi', 'activity_creation_unit_QUINTAL_PER_ACRE', 'क्विंटल / एकर'],
  [
    'hi',
    'action_notification_rain_fall_notification_high_chance_of_rain_after',
    '__time__ बजे के बाद आपके छेत्र में वर्षा की भरी संभावना',
  ],
  ['gu', 'activity_creation_unit_QUINTAL_PER_ACRE', 'ક્વિન્ટલ/એકર'],
  [
    'gu',
    'action_notification_rain_fall_notification_high_chance_of_rain_after',
    'તમારા વિસ્તારમાં __time__ પછી વરસાદની વધુ શક્યતા છે.',
  ],
  ['gu', 'analytics_POMEGRANATE_BACTERIAL_BLIGHT', 'બેક્ટેરિયલ બ્લાઇટ ઓફ પોમિગ્રેનેટ'],
  ['te', 'analytics_ONION_PURPLE_BLOTCH', 'ఉల్లిపాయి యొక్క ఊదా రంగు తెగులు/Purple Blotch'],
  ['kn', 'activity_creation_unit_FL_OZ', 'FL OZ'],
  ['kn', 'activity_currency_inr_label', 'ರೂ.'],
  ['ta', 'activity_currency_usd_label', 'USD'],
  ['te', 'activity_currency_usd_label', 'డాలర్లు'],
  ['te', 'activity_details_irrigation_hours_and_minutes', '__hour__ hour __minutes__ minutes'],
  ['mr', 'activity_details_irrigation_hours_and_minutes', '__hour__ तास __minutes__ मिनिटे'],
]

describe('families', () => {
  // Sources made by rule are known by this start of their name, which `readSources` gives them.
  const made = sources.filter(({ name }) => name.startsWith('src/texts/families/'))
  // Not made unique: a key that two families both make counts twice and so upsets the numbers
  // below.
  const keys = made.flatMap(({ tables }) => Object.keys(tables.en ?? {}))

  // The patterns are anchored at the start, so `updated_crop_v2_framework_` does not count for
  // `crop_v2_framework_`. The first one leaves out the planner keys that start with `pest_`,
  // `updated_` or `v2_`. Whoever adds a member to a family has to raise its number.
  it.each([
    [/^planner_(?!pest_|updated_|v2_)/, 129],
    [/^pest_v2_email_content_with/, 32],
    [/^planner_pest_v2_email_content_/, 48],
    [/^updated_pest_v2_email_content_/, 28],
    [/^planner_updated_pest_v2_email_content_/, 28],
    [/^updated_crop_v2_framework_/, 24],
    [/^crop_v2_framework_/, 24],
    [/^platform_alert_rain_fall_notification_/, 61],
    [/^common_notification_/, 60],
    [/^action_notification_/, 6],
    [/^wind_gauge_/, 33],
    [/^activity_creation_unit_/, 20],
    [/^kirvo_farm_add_inventory_unit_/, 12],
  ])('%s has %i members', (family, count) => {
    expect(keys.filter((key) => family.test(key))).toHaveLength(count)
  })

  // A key that is gone fails as well, since undefined is not the agreed text.
  it.each(Object.entries(WORDING))('%s reads as agreed with the server', (key, text) => {
    expect(english[key]).toBe(text)
  })

  // The last character must be a full stop or a danda and the one before it neither: 'happen.'
  // passes, 'happen' and 'happen..' fail. Empty texts are skipped, as English shows in their
  // place.
  it('ends every irrigation decision in one mark, which an alert cuts off', () => {
    for (const code of LANGUAGES)
      for (const [key, text] of Object.entries(tables[code]!))
        if (key.startsWith('smart_irrigation_decision_') && text) expect(text).toMatch(/[^.।][.।]$/)
  })
})

describe('tables', () => {
  it('have no faults', () => expect(faults(sources)).toEqual([]))

  // Finds keys that every other language has written in some source and that are still empty in
  // all the merged tables. One language that shows its own text, or one that never had any, is
  // enough to let a key pass.
  it('show in their own language what all languages have', () => {
    const others = LANGUAGES.filter((code) => code !== 'en')
    // Looks at the sources, not at `tables`, where a text that was held back looks like one that
    // was never written.
    const isWritten = (code: (typeof others)[number], key: string) => sources.some(({ tables }) => tables[code]?.[key])
    const isDropped = (key: string) => others.every((code) => isWritten(code, key) && !tables[code]![key])
    expect(Object.keys(english).filter(isDropped)).toEqual([])
  })

  it('keep the first screens light', () => {
    // Only early sources count, each language by itself, and the limit is 8192 bytes after
    // compression. A text folder that newly becomes early adds to all of them.
    for (const code of LANGUAGES)
      expect(gzipSync(JSON.stringify(startTable(sources, code))).length).toBeLessThan(8 * 1024)
  })

  it('hold the same keys in the same order, which leaves out case and underscores', () => {
    // `alarm_trigger` and `alarms_m` are chosen for their order: as plain strings the underscore
    // sorts before `s`, but without underscores `alarmsm` comes before `alarmtrigger`.
    const made: Source[] = [
      {
        name: 'a',
        early: true,
        tables: { en: { alarm_trigger: 'x', alarms_m: 'y', A_b: 'z' }, hi: { alarms_m: 'य' } },
      },
    ]
    // Compared as entries, because `toEqual` on two objects would ignore the order of their keys.
    // The empty key in front is added by `wholeTable`, and keys without Hindi stay with an empty
    // text.
    expect(Object.entries(wholeTable(made, 'hi'))).toEqual([
      ['', ''],
      ['A_b', ''],
      ['alarms_m', 'य'],
      ['alarm_trigger', ''],
    ])
  })

  it('come in one file a language, gaps in English, and those for staff by area', () => {
    // The first source has no `part` and goes into the plain language files; the second makes a
    // file for each language under the name `desk`.
    const files = textFiles([
      { name: 'a', early: true, tables: { en: { one: 'One', two: 'Two' }, hi: { one: 'एक' } } },
      { name: 'b', early: false, part: 'desk', tables: { en: { three: 'Three' } } },
    ])
    const texts = (name: string) => JSON.parse(files[name]!)
    // Each key stands under one language only: `one` has Hindi, `two` falls back to English.
    expect(texts('hi.json')).toEqual({ hi: { one: 'एक' }, en: { two: 'Two' } })
    // The start file holds just what is written in Hindi, so `two` is absent and not filled in
    // from English.
    expect(texts('start.hi.json')).toEqual({ hi: { one: 'एक' } })
    // The Hindi object is there even when nothing is translated.
    expect(texts('desk.hi.json')).toEqual({ hi: {}, en: { three: 'Three' } })
    expect(texts('en.json')).toEqual({ en: { one: 'One', two: 'Two' } })
  })

  it('are refused with texts that would show wrongly', () => {
    const area = (name: string, tables: Source['tables']): Source => ({ name, early: false, tables })
    // Some of the input must pass: `<KEY_1>` is no tag in small letters, and `{0}` does not begin
    // with a letter.
    const found = faults([
      area('a', {
        en: { one: 'Hello __name__', two: '<i>x</i> <KEY_1>', four: '{0} of {name}' },
        hi: { one: 'नमस्ते __nam__', three: 'क' },
      }),
      area('b', { en: { one: 'Hi __name__' } }),
    ])
    // The order is part of the test: languages come before sources, so the English fault of `b`
    // stands ahead of the Hindi ones of `a`. The Hindi `__nam__` is caught because the names
    // differ from the English `__name__`.
    expect(found).toEqual([
      'a, en, two: markup that is not shown: <i>',
      'a, en, four: {name} is not filled in, __name__ is',
      'b, en, one: differs from the text in a',
      'a, hi, one: other placeholders than in English',
      'a, hi, three: has no English text',
    ])
  })
})

describe('regional tables', () => {
  it.each(REVIEWED)('%s says %s as reviewed', (code, key, text) => {
    expect(tables[code]![key]).toBe(text)
  })

  // These come out empty in the merged table, and an empty text is what makes the app's files
  // carry the English one instead.
  it.each([
    ['hi', 'apple_sanjose_scale_risk_message'],
    ['mr', 'common_notification_low_chance_of_rain_between_inches_more_than_point_four'],
    ['mr', 'crop_v2_framework_drip_irrigation_details_no_rainfall_message_alert_without_plot_size'],
    ['mr', 'cumin_wilting_risk_message_with_oraganic'],
    ['mr', 'capsicum_wilting_risk_messsage_with_organic'],
    ['mr', 'coffee_shot_hole_borer_message_type_four'],
    ['kn', 'apple_spider_mite_risk_message_without_molecule'],
  ])('%s leaves %s in English', (code, key) => {
    // Without an English text there would be nothing to show in place of the empty one.
    expect(english[key]).toBeTruthy()
    expect(tables[code]![key]).toBe('')
  })

  // Only a part of each text is fixed, so the words around it may change. The Hindi row names a
  // value of its own; its key is among the exceptions in faults.ts.
  it.each([
    ['kn', 'apple_marssonina_blotch_disease_risk_message', '<b>__inorganicSpray__</b>'],
    [
      'ta',
      'apple_marssonina_blotch_disease_risk_message',
      "<span class='text-alert'>__plotName__, __farmName__</span>",
    ],
    ['hi', 'apple_marssonina_blotch_disease_risk_message', '<b>__organicSprayName__</b>'],
    ['mr', 'apple_red_mites_risk_messsage', 'वाजता__sprayName__ची'],
    ['mr', 'chilli_cercospora_leaf_spot_first_message', "<span class='capitalize'>__risk__</span>"],
    ['mr', 'chili_aphid_first_message_HIGH', 'मागील ७ दिवसात'],
  ])('%s marks the values of %s', (code, key, part) => {
    expect(tables[code]![key]).toContain(part)
  })

  it('keeps the joiners inside Indian words', () => {
    // U+200C, the zero width non-joiner, keeps two letters from being joined and cannot be seen,
    // so an edit could drop it unnoticed.
    expect(tables.te!.device_add_zigbee_gateway).toContain('\u200c')
  })
})
