/*
 * Holds crop and variety identifiers against one table: hyphens pass for varieties alone, and a
 * doubled separator fails for both, though `_-` passes for a variety.
 */
import { expect, test } from 'vitest'
import { isCropIdentifier, isVarietyIdentifier } from './identifiers'

test.each([
  ['GRAPE_2', true, true],
  ['GRAPE-RED', false, true],
  ['GRAPE_-RED', false, true],
  ['GRAPE__RED', false, false],
  ['GRAPE--RED', false, false],
  ['_GRAPE', false, false],
  ['GRAPE_', false, false],
  ['Grape', false, false],
  ['GRAPE RED', false, false],
  ['', false, false],
])('%j', (typed, crop, variety) =>
  expect([isCropIdentifier(typed), isVarietyIdentifier(typed)]).toEqual([crop, variety]),
)
