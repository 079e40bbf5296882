/*
 * Registers the merged English texts as a side effect of being imported.
 */
import { setTable } from '@/texts'
import { readSources, wholeTable } from './merge'

setTable('en', wholeTable(readSources(), 'en'))
