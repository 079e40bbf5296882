/*
 * Supplies the planner's activities as keys and the words behind those keys. Growth stages are
 * matched by name and yield keys; the words for a key come from the table here, from the imported
 * details when asked for, and from the rows that rowsInForce returns. Keys are the only link
 * between the two halves, so a key named for a stage needs an entry in one of these sources.
 */
import { rowsInForce } from '../knowledge/parses'
import { LANGUAGES, type Words } from '../languages'
import { taskDetails } from './taskDetails'

/**
 * The name under which plannerTexts asks rowsInForce for the rows that it lays over the built-in
 * words.
 */
export const PLANNER_TEXTS = 'planner-texts'

/** What the crop calendar plans, by its key. */
const texts: Record<string, Words> = {
  PLAN_PRUNE: [
    'Prune weak and crossing shoots',
    'कमज़ोर और उलझी टहनियाँ काटें',
    'कमकुवत आणि गुंतलेल्या फांद्या छाटा',
    'ದುರ್ಬಲ ಮತ್ತು ಸಿಕ್ಕಾದ ಕೊಂಬೆಗಳನ್ನು ಸವರಿ',
    'பலவீனமான, சிக்கிய கிளைகளை வெட்டவும்',
    'బలహీనమైన, అల్లుకున్న కొమ్మలు కత్తిరించండి',
    'નબળી અને ગૂંચવાયેલી ડાળીઓ કાપો',
  ],
  PLAN_CHECK_BUDS: [
    'Check the buds for flea beetles',
    'कलियों पर उड़द्या भृंग देखें',
    'डोळ्यांवर उडद्या भुंगे तपासा',
    'ಮೊಗ್ಗುಗಳಲ್ಲಿ ಜಿಗಿ ದುಂಬಿ ಇದೆಯೇ ನೋಡಿ',
    'மொட்டுகளில் தெள்ளு வண்டுகள் உள்ளனவா பாருங்கள்',
    'మొగ్గలపై ఫ్లీ బీటిల్స్ ఉన్నాయేమో చూడండి',
    'કળીઓ પર ફ્લી બીટલ છે કે નહીં તે જુઓ',
  ],
  PLAN_FEED_GROWTH: [
    'Feed nitrogen through the drip',
    'ड्रिप से नाइट्रोजन दें',
    'ठिबकमधून नत्र द्या',
    'ಡ್ರಿಪ್ ಮೂಲಕ ಸಾರಜನಕ ಕೊಡಿ',
    'சொட்டு நீர் வழியாகத் தழைச்சத்து கொடுங்கள்',
    'డ్రిప్ ద్వారా నత్రజని ఇవ్వండి',
    'ડ્રિપથી નાઇટ્રોજન આપો',
  ],
  PLAN_WEED: [
    'Clear the weeds in the rows',
    'कतारों से खरपतवार निकालें',
    'ओळींतील तण काढा',
    'ಸಾಲುಗಳಲ್ಲಿನ ಕಳೆ ತೆಗೆಯಿರಿ',
    'வரிசைகளில் உள்ள களைகளை அகற்றுங்கள்',
    'వరుసల్లో కలుపు తీయండి',
    'હારમાંથી નીંદણ કાઢો',
  ],
  PLAN_BORON: [
    'Spray boron before the flowers open',
    'फूल खिलने से पहले बोरॉन छिड़कें',
    'फुले उमलण्यापूर्वी बोरॉन फवारा',
    'ಹೂ ಅರಳುವ ಮೊದಲು ಬೋರಾನ್ ಸಿಂಪಡಿಸಿ',
    'பூக்கள் மலரும் முன் போரான் தெளிக்கவும்',
    'పూలు విచ్చుకునే ముందు బోరాన్ పిచికారీ చేయండి',
    'ફૂલ ખીલે તે પહેલાં બોરોન છાંટો',
  ],
  PLAN_THIN: [
    'Thin the fruit where it is crowded',
    'जहाँ फल घने हों वहाँ छँटाई करें',
    'दाट फळे विरळ करा',
    'ಕಾಯಿ ದಟ್ಟವಾಗಿರುವಲ್ಲಿ ವಿರಳಗೊಳಿಸಿ',
    'காய்கள் நெருக்கமாக உள்ள இடத்தில் குறைக்கவும்',
    'కాయలు గుంపుగా ఉన్నచోట పలుచన చేయండి',
    'ફળ ગીચ હોય ત્યાં ઓછાં કરો',
  ],
  PLAN_POTASH: [
    'Feed potash through the drip',
    'ड्रिप से पोटाश दें',
    'ठिबकमधून पोटॅश द्या',
    'ಡ್ರಿಪ್ ಮೂಲಕ ಪೊಟ್ಯಾಶ್ ಕೊಡಿ',
    'சொட்டு நீர் வழியாகப் பொட்டாஷ் கொடுங்கள்',
    'డ్రిప్ ద్వారా పొటాష్ ఇవ్వండి',
    'ડ્રિપથી પોટાશ આપો',
  ],
  PLAN_SAMPLE: [
    'Taste and weigh a few fruits',
    'कुछ फल चखकर और तौलकर देखें',
    'काही फळे चाखून आणि वजन करून पाहा',
    'ಕೆಲವು ಹಣ್ಣು ರುಚಿ ನೋಡಿ, ತೂಕ ಮಾಡಿ',
    'சில பழங்களைச் சுவைத்து எடை பாருங்கள்',
    'కొన్ని పండ్లు రుచి చూసి, తూకం వేయండి',
    'થોડાં ફળ ચાખો અને વજન કરો',
  ],
  PLAN_CRATES: [
    'Get crates ready for the harvest',
    'तुड़ाई के लिए क्रेट तैयार रखें',
    'काढणीसाठी क्रेट तयार ठेवा',
    'ಕೊಯ್ಲಿಗೆ ಕ್ರೇಟ್ ಸಿದ್ಧವಾಗಿಡಿ',
    'அறுவடைக்குப் பெட்டிகளைத் தயாராக வையுங்கள்',
    'కోతకు క్రేట్లు సిద్ధంగా ఉంచండి',
    'કાપણી માટે ક્રેટ તૈયાર રાખો',
  ],
}

/** Names of the tasks under their keys; with details also how each is done. */
export const plannerTexts = (lang = 'en', withDetails = false): Record<string, string> => {
  // findIndex gives -1 for a language that is not in LANGUAGES, and the maximum turns that into 0,
  // the column with the English words. The words of each entry have to stand in the order of
  // LANGUAGES, as only the position links them.
  const column = Math.max(
    0,
    LANGUAGES.findIndex((code) => code === lang),
  )
  const names = Object.entries(texts)
  // Each part of a task's details gets a flat key of its own: a part TIP under PLAN_WEED would
  // become PLAN_WEED_TIP.
  const details = Object.entries(taskDetails).flatMap(([key, parts]) =>
    Object.entries(parts).map(([part, words]): [string, Words] => [`${key}_${part}`, words]),
  )
  const own = [...names, ...(withDetails ? details : [])].map(([key, words]) => [key, words[column]!])
  // These rows are added whether or not details are asked for.
  const sent = rowsInForce(PLANNER_TEXTS).flatMap((row) => {
    // The columns bear the language code in capitals, so 'hi' reads HI and falls back to EN when
    // that is empty. A row without a key or without either text is dropped and cannot blank out a
    // built-in text.
    const text = row[lang.toUpperCase()] || row.EN
    return row.KEY && text ? [[row.KEY, text]] : []
  })
  // For a repeated key fromEntries keeps the last value, so the sent rows must come after the
  // built-in ones to replace them.
  return Object.fromEntries([...own, ...sent])
}

/**
 * The first matching row wins, so the order counts: "Inflorescence development" fits the second
 * and the third row and gets the tasks of the second. The patterns match anywhere in the name and
 * in either case.
 */
const tasks: [RegExp, string[]][] = [
  [/pruning|dormant|rest|defoliation/i, ['PLAN_PRUNE', 'PLAN_CHECK_BUDS']],
  [/flower|bloom|inflorescence|pink/i, ['PLAN_BORON', 'PLAN_WEED']],
  [/set|pea|touch|development|petal/i, ['PLAN_THIN', 'PLAN_POTASH']],
  [/veraison|ripening|maturity|harvest/i, ['PLAN_SAMPLE', 'PLAN_CRATES']],
]

/** What there is to do in a growth stage. */
export const tasksOfStage = (stage: string): string[] =>
  tasks.find(([name]) => name.test(stage))?.[1] ?? ['PLAN_FEED_GROWTH', 'PLAN_WEED']
