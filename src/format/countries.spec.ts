/*
 * Pins down the list of countries, whose order and odd entries count as much as its length.
 */
import { expect, it } from 'vitest'
import { countryCodes } from '.'

it('lists every country in its fixed order, with the odd ones as stored records hold them', async () => {
  const countries = await countryCodes()
  const find = (code: string) => countries.find((country) => country.code === code)
  expect(countries).toHaveLength(246)
  // A set drops duplicates, so the same size means that no code occurs twice.
  expect(new Set(countries.map(({ code }) => code)).size).toBe(246)
  expect(countries[0]).toEqual({ name: 'India', flag: '🇮🇳', code: 'IN', dial_code: '+91' })
  expect(find('KY')?.dial_code).toBe('+ 345')
  expect(find('AN')).toMatchObject({ flag: '', dial_code: '+599' })
  // `RE` has to follow `RW` directly, which sorting by code would undo.
  expect(countries.findIndex(({ code }) => code === 'RE')).toBe(countries.findIndex(({ code }) => code === 'RW') + 1)
})
