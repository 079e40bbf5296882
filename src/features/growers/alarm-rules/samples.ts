/*
 * Gives a filled-in address for each alarm route whose path has a parameter.
 */
import type { Samples } from '@/features/routes'

export default {
  '/edit/rule/:ruleId': { at: '/edit/rule/alarm-dry-ground' },
  '/view/rule/:ruleId': { at: '/view/rule/alarm-dry-ground' },
  '/alert/rule/:alertId': { at: '/alert/rule/alert-of-wet-leaves' },
} satisfies Samples
