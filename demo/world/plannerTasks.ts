/*
 * Picks the activities for a crop from its degree days and names them in three languages. The
 * degree days give a stage, the stage's name is matched against patterns, and the match gives
 * keys; a separate lookup turns keys into words. Nothing is kept between calls.
 */
import { stageAt } from './stages'

type Words = [en: string, hi: string, mr: string]

/** What the crop calendar plans, by its key. */
const texts: Record<string, Words> = {
  PLAN_PRUNE: ['Prune weak and crossing shoots', 'कमज़ोर और उलझी टहनियाँ काटें', 'कमकुवत आणि गुंतलेल्या फांद्या छाटा'],
  PLAN_CHECK_BUDS: ['Check the buds for flea beetles', 'कलियों पर उड़द्या भृंग देखें', 'डोळ्यांवर उडद्या भुंगे तपासा'],
  PLAN_FEED_GROWTH: ['Feed nitrogen through the drip', 'ड्रिप से नाइट्रोजन दें', 'ठिबकमधून नत्र द्या'],
  PLAN_WEED: ['Clear the weeds in the rows', 'कतारों से खरपतवार निकालें', 'ओळींतील तण काढा'],
  PLAN_BORON: ['Spray boron before the flowers open', 'फूल खिलने से पहले बोरॉन छिड़कें', 'फुले उमलण्यापूर्वी बोरॉन फवारा'],
  PLAN_THIN: ['Thin the fruit where it is crowded', 'जहाँ फल घने हों वहाँ छँटाई करें', 'दाट फळे विरळ करा'],
  PLAN_POTASH: ['Feed potash through the drip', 'ड्रिप से पोटाश दें', 'ठिबकमधून पोटॅश द्या'],
  PLAN_SAMPLE: ['Taste and weigh a few fruits', 'कुछ फल चखकर और तौलकर देखें', 'काही फळे चाखून आणि वजन करून पाहा'],
  PLAN_CRATES: ['Get crates ready for the harvest', 'तुड़ाई के लिए क्रेट तैयार रखें', 'काढणीसाठी क्रेट तयार ठेवा'],
}

/**
 * Has to follow the order of the labels in Words; the type doesn't check it, and a swap would show
 * one language under the code of another.
 */
const LANGUAGES = ['en', 'hi', 'mr']

export const plannerTexts = (lang = 'en'): Record<string, string> => {
  // A language that is not listed, such as 'ta', gives -1 and so column 0, English.
  const column = Math.max(0, LANGUAGES.indexOf(lang))
  return Object.fromEntries(Object.entries(texts).map(([key, words]) => [key, words[column]!]))
}

/**
 * Searched from the top, and the first match decides: a stage named "Flower development" gets
 * boron and weeding, not thinning and potash.
 */
const tasks: [RegExp, string[]][] = [
  [/pruning|dormant|rest|defoliation/i, ['PLAN_PRUNE', 'PLAN_CHECK_BUDS']],
  [/flower|bloom|inflorescence|pink/i, ['PLAN_BORON', 'PLAN_WEED']],
  [/set|pea|touch|development|petal/i, ['PLAN_THIN', 'PLAN_POTASH']],
  [/veraison|ripening|maturity|harvest/i, ['PLAN_SAMPLE', 'PLAN_CRATES']],
]

/** What there is to do in the crop's present stage; nothing once the season is over. */
export function plannedTasks(cropIdentifier: string, gdd: number): string[] {
  const stage = stageAt(cropIdentifier, gdd)?.stageName
  // Must come before the search: test() would read a missing name as the text "undefined", match
  // no pattern and so hand out the fallback tasks.
  if (!stage) return []
  // A stage that fits no pattern still gets work: feeding and weeding.
  return tasks.find(([name]) => name.test(stage))?.[1] ?? ['PLAN_FEED_GROWTH', 'PLAN_WEED']
}
