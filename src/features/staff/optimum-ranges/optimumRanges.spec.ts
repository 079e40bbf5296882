/*
 * Checks which colours pass, which strips go out or are removed, and how a property's name is put
 * in words.
 */
import { expect, it } from 'vitest'
import { codesOf, isWhole, withoutStatus } from './colours/strips'
import { inWords } from './sensorProperties'

it.each([
  ['#1ba26f', true],
  ['#FFF', true],
  ['1ba26f', false],
  ['#1ba2', false],
  ['#12345g', false],
])('%s is a colour: %s', (colour, expected) => expect(isWhole({ key: 'LOW', colour })).toBe(expected))

it('leaves out empty strips and no half-filled one, and takes out all strips with the same status', () => {
  const [low, again, bare] = [
    { status: 'LOW', colour: '#111' },
    { status: 'LOW', colour: '#222' },
    { status: 'HIGH', colour: '' },
  ]
  // HIGH lacks a colour but stays in, so that `isWhole` can turn it down; the wholly empty strip
  // is gone before that.
  expect(codesOf([low, bare, { status: '', colour: '' }]).map(isWhole)).toEqual([true, false])
  // `low` is the one missing from the second list, so `again` goes too, as it shares LOW.
  expect(withoutStatus([low, again, bare], [again, bare])).toEqual([bare])
  expect(inWords('primary_soil_moisture')).toBe('Primary Soil Moisture')
})
