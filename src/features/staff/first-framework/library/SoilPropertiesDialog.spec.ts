// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { callsOf, publish, settled } from '@/testing'
import { show } from '@/testing/page'
import SoilPropertiesDialog from './SoilPropertiesDialog.vue'

// Three versions meet: what the form was filled with, what was typed, and what was published
// before the submit. Duration and Lime were touched, so 120 and much win; soil and pH were not, so
// Black and 7 come from the newer record. Salt was untouched and is gone there, so it drops out,
// and Humus is new, so it joins at the end.
test('what a colleague has changed of a soil meanwhile stays so, beside what was typed', async () => {
  const named = (values: Record<string, string>) =>
    Object.entries(values).map(([property, value]) => ({ property, value }))
  const soil = (favourableSoil: string, values: Record<string, string>) => ({
    _id: 'clay',
    identifier: 'CLAY',
    soil: 'Clay',
    createdOn: new Date(2026, 0, 1),
    mainProperties: { cropDuration: '90', favourableSoil, addedProperties: named(values) },
  })
  const type = async (id: string, value: string) => {
    const field = document.querySelector<HTMLInputElement>(id)!
    field.value = value
    // Setting a value from a script fires no event, so the form would not notice it without this
    // one.
    field.dispatchEvent(new Event('input'))
    await settled()
  }
  await show(SoilPropertiesDialog, { soil: soil('Loam', { pH: '6', Lime: 'little', Salt: 'none' }) })
  await type('#prop-duration', '120')
  await type('#property-value-1', 'much')
  publish('kirvoSoilLibrary', soil('Black', { pH: '7', Lime: 'little', Humus: '2 %' }))
  document.querySelector('form')!.dispatchEvent(new Event('submit'))
  await settled()
  expect(callsOf('updateSoilProprties')).toEqual([
    [
      {
        mainProperties: {
          cropDuration: '120',
          favourableSoil: 'Black',
          addedProperties: named({ pH: '7', Lime: 'much', Humus: '2 %' }),
        },
      },
      'CLAY',
    ],
  ])
})
