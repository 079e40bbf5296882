/*
 * Runs faultOfRanges over pairs of start and end, matching a part of the message or expecting
 * none. The pairs are texts, as in the record: compared as texts, '200' would come after '1000'
 * and a good stage would be refused.
 */
import { expect, test } from 'vitest'
import { faultOfRanges } from './stageRanges'

test.each([
  [
    'one after the other',
    [
      ['0', '100'],
      ['101', '250'],
    ],
    undefined,
  ],
  [
    'as numbers, not as texts, and in any order',
    [
      ['200', '1000'],
      ['20', '100'],
    ],
    undefined,
  ],
  [
    'sharing a bound',
    [
      ['0', '100'],
      ['100', '250'],
    ],
    /overlapping/,
  ],
  [
    'one inside the other',
    [
      ['100', '200'],
      ['0', '300'],
    ],
    /overlapping/,
  ],
  ['of no length', [['50', '50']], /must be more/],
  ['none', [], undefined],
] as const)('stages %s', (_, ranges, fault) => {
  const found = faultOfRanges(ranges.map(([stageStartGDD, stageEndGDD]) => ({ stageStartGDD, stageEndGDD })))
  // Rows without a fault must give undefined, which toMatch cannot check.
  if (fault) expect(found).toMatch(fault)
  else expect(found).toBeUndefined()
})
