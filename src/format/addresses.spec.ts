/*
 * Checks which addresses may be opened: two leading slashes would lead to another host, not to a
 * path.
 */
import { expect, test } from 'vitest'
import { isSafeAddress } from './addresses'

test.each([
  ['https://example.com/a.png', true],
  ['/user-default.png', true],
  ['//example.com/a.png', false],
  ['/\\example.com', false],
  ['javascript:alert(1)', false],
  [undefined, false],
])('%s may be opened: %s', (address, safe) => expect(isSafeAddress(address)).toBe(safe))
