/*
 * Makes the names of units for two places, the farm diary and the store, each under its own
 * prefix. Units that are used more than once are rows of their own, from which `each` makes yields
 * per area and `titled` makes capitalised forms. The store takes over some diary rows as they are
 * and replaces only what differs, so a change to a shared row shows in both.
 */
import { fromRows, join, type Row } from './table.ts'

const QUINTAL: Row = ['quintal', 'क्विंटल', 'क्विंटल', 'ಕ್ವಿಂಟಾಲ್', 'குவிண்டால்', 'క్వింటాల్', 'ક્વિન્ટલ']
const TON: Row = ['ton', 'टन', 'टन', 'ಟನ್', 'டன்', 'టన్ను', 'ટન']
const SAPLINGS: Row = ['Saplings', 'पौधे', 'रोपे', 'ಸಸಿಗಳು', 'நாற்றுகள்', 'మొక్కలు', 'રોપાઓ']
const TRAYS: Row = ['Trays', 'ट्रे', 'ट्रे', 'ಟ್ರೇಗಳು', 'குழித்தட்டுகள்', 'ట్రేలు', 'ટ્રે']
const ACRE: Row = ['acre', 'एकर', 'एकर', 'ಎಕರೆ', 'ஏக்கர்', 'ఎకరం', 'એકર']
const HECTARE: Row = ['hectare', 'हेक्टेयर', 'हेक्टर', 'ಹೆಕ್ಟೇರ್', 'ஹெக்டேர்', 'హెక్టారు', 'હેક્ટર']

/**
 * Pairs the two rows column by column, so both need the same order and length. QUINTAL and ACRE
 * give 'quintal/acre'; only column 1, Hindi, has spaces around the slash.
 */
const each = (unit: Row, area: Row): Row =>
  unit.map((text, column) => `${text}${column === 1 ? ' / ' : '/'}${area[column]}`)

/**
 * Capitalises the English alone: 'ton' becomes 'Ton'. It returns a new row, so TON stays in lower
 * case for the diary.
 */
const titled = ([english, ...others]: Row): Row => [english![0]!.toUpperCase() + english!.slice(1), ...others]

/** Of a quantity in the farm diary. */
const activity: Record<string, Row> = {
  FL_OZ: ['FL OZ', 'फ्लूइड औंस', 'FL OZ', 'FL OZ', 'FL OZ', 'FL OZ', 'FL OZ'],
  GRAM: ['grams', 'ग्राम', 'ग्रॅम', 'ಗ್ರಾಂ', 'கிராம்', 'గ్రాములు', 'ગ્રામ'],
  HOUR: ['hour', 'घंटे', 'तास', 'ಗಂಟೆ', 'மணிநேரம்', 'గంట', 'કલાક'],
  KILO_GRAM: ['kg', 'किलोग्राम', 'किलो', 'ಕೆಜಿ', 'கிலோ', 'కిలో', 'કિ.ગ્રા.'],
  LBS: ['LBS', 'पौंड', 'LBS', 'LBS', 'LBS', 'LBS', 'LBS'],
  LITRE: ['litre', 'लीटर', 'लिटर', 'ಲೀಟರ್', 'லிட்டர்', 'లీటరు', 'લિટર'],
  MILLI_LITRE: ['ml', 'मिलीलीटर', 'मिली', 'ಮಿಲಿ', 'மி.லி', 'మి.లీ', 'ml'],
  MINUTES: ['minutes', 'मिनट', 'मिनिटे', 'ನಿಮಿಷಗಳು', 'நிமிடங்கள்', 'నిమిషాలు', 'મિનિટો'],
  NUMBER_OF_SAPLINGS: SAPLINGS,
  NUMBER_OF_TRAY: TRAYS,
  OZ: ['OZ', 'औंस', 'OZ', 'OZ', 'OZ', 'OZ', 'OZ'],
  PER_KILO_GRAM: ['per kg', 'प्रति किलोग्राम', 'प्रति किलो', 'ಪ್ರತಿ ಕೆಜಿಗೆ', 'ஒரு கிலோவிற்கு', 'కిలోకు', 'પ્રતિ કિ.ગ્રા.'],
  PER_QUINTAL: [
    'per quintal',
    'प्रति क्विंटल',
    'प्रति क्विंटल',
    'ಪ್ರತಿ ಕ್ವಿಂಟಾಲ್‌ಗೆ',
    'ஒரு குவிண்டாலுக்கு',
    'క్వింటాల్‌కు',
    'પ્રતિ ક્વિન્ટલ',
  ],
  QT: ['QT', 'क्वार्ट', 'QT', 'QT', 'QT', 'QT', 'QT'],
  QUINTAL,
  QUINTAL_PER_ACRE: each(QUINTAL, ACRE),
  QUINTAL_PER_HECTARE: each(QUINTAL, HECTARE),
  TON,
  TON_PER_ACRE: each(TON, ACRE),
  TON_PER_HECTARE: each(TON, HECTARE),
}

/** Of a stock in the farm's store. */
const inventory: Record<string, Row> = {
  FL_OZ: ['FL OZ', 'फ्लूइड औंस', 'एफ एल आउंस', 'FL OZ', 'FL OZ', 'FL OZ', 'FL OZ'],
  GRAM: activity.GRAM!,
  KILO_GRAM: ['kgs', ...activity.KILO_GRAM!.slice(1)],
  LBS: ['LBS', 'पौंड', 'पाउंड', 'LBS', 'LBS', 'LBS', 'LBS'],
  LITRE: activity.LITRE!,
  MILLI_LITRE: activity.MILLI_LITRE!,
  OZ: ['OZ', 'औंस', 'आउंस', 'OZ', 'OZ', 'OZ', 'OZ'],
  QT: ['QT', 'क्वार्ट', 'क्यू टी', 'QT', 'QT', 'QT', 'QT'],
  QUINTAL: titled(QUINTAL),
  SAPLINGS,
  TON: titled(TON),
  TRAYS,
}

export const units = join(
  fromRows('activity_creation_unit_', activity),
  fromRows('kirvo_farm_add_inventory_unit_', inventory),
)
