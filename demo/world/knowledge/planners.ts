/*
 * Puts two earlier text files in force as soon as it is imported, under the ids it exports.
 */
import { ago, DAY } from '../clock'
import { earlierFile, putInForce } from './parses'

export const PLANNER_TEXTS = 'planner-texts'
export const SPRAY_TEXTS = 'spray-texts'
putInForce(earlierFile(PLANNER_TEXTS, 'planner-texts-2026', ago(64 * DAY)))
putInForce(earlierFile(SPRAY_TEXTS, 'spray-texts-2026', ago(31 * DAY)))
