import { setTable } from '@/texts'
import { mergedTable } from './merge'

setTable('en', mergedTable('en'))
