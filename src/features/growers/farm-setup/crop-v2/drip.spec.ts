/*
 * Checks how typed drip entries become numbers: '90 %' is read as 90 and '2.7' emitters are cut to
 * 2.
 */
import { expect, it } from 'vitest'
import { readDrip } from './drip'

const typed = { emitterSpacing: '0.5', lateralSpacing: '2', emitterCount: '2.7', efficiency: '90 %', flowRate: '400' }

it('hands on what the entries begin with, out of range too, once none is missing or 0', () => {
  const read = { emitterSpacing: 0.5, lateralSpacing: 2, emitterCount: 2, efficiency: 90, flowRate: 400 }
  expect(readDrip(typed)).toEqual(read)
  for (const flowRate of ['', '0', 'much', undefined]) expect(readDrip({ ...typed, flowRate })).toBeNull()
  // Cut to a whole number, 0.9 is 0 and so counts as missing.
  expect(readDrip({ ...typed, emitterCount: '0.9' })).toBeNull()
})
