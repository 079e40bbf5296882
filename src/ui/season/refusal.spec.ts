/*
 * Checks that a refusal names the start of the season, or a dash without one, and that other
 * messages stay unchanged.
 */
import { expect, test } from 'vitest'
import { seasonEndRefusal } from './refusal'

const refusal = { error: 'INVALID_END_DATE', reason: 'season_end_date_out_of_season_error' }

test('a refused end date names the start of the season, if it is known', () => {
  // Months count from 0, so 2 is March.
  expect(seasonEndRefusal(refusal, new Date(2026, 2, 5, 9))).toContain('05 Mar 2026')
  expect(seasonEndRefusal(refusal)).toContain('—')
  expect(seasonEndRefusal({ error: 403, reason: 'Not your plot' }, new Date())).toBe('Not your plot')
})
