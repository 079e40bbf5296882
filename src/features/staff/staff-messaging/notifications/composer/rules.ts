import { now } from '@/format'
import { readDateTime } from '@/ui/dates/timeOfDay'
import { addRule } from '@/ui/forms'

addRule('fieldCharecterLimit', (value, [most]) => String(value ?? '').length <= Number(most), 'Limit your characters')
addRule(
  'dateLimit',
  (value) => Number(readDateTime(String(value ?? ''))?.day) > +now(),
  'Invalid Date Selection: Please choose a date and time that is in the future.',
)

/** Of a text that has to be there and no longer than this. */
export const limited = (most: number) => ({
  rules: `required|fieldCharecterLimit:${most}`,
  hint: `Limit your characters to ${most} characters.`,
  messages: { fieldCharecterLimit: `Limit your characters to ${most} characters` },
})
