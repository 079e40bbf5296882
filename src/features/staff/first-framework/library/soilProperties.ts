import { rebased } from '@/ui/forms/rebased'
import type { AddedProperty, SoilTypeRecord } from '../backend'

export function propertiesOf({ mainProperties }: SoilTypeRecord) {
  const { cropDuration = '', favourableSoil = '', addedProperties = [] } = mainProperties ?? {}
  return { cropDuration, favourableSoil, addedProperties }
}
type SoilProperties = ReturnType<typeof propertiesOf>

/** Each added property is a field of its own, known by its name. */
function rebasedProperties(typed: AddedProperty[], filled: AddedProperty[], now: AddedProperty[]) {
  const named = (list: AddedProperty[], name: string) => list.find(({ property }) => property === name)
  return [
    ...typed.flatMap((one) => {
      const isTouched = named(filled, one.property)?.value !== one.value
      return isTouched ? one : (named(now, one.property) ?? [])
    }),
    ...now.filter(({ property }) => !named(typed, property) && !named(filled, property)),
  ]
}

/** What was typed over the properties of now: those that a colleague has changed meanwhile stay so. */
export const overNow = (typed: SoilProperties, filled: SoilProperties, now: SoilProperties): SoilProperties => ({
  ...rebased(typed, filled, now),
  addedProperties: rebasedProperties(typed.addedProperties, filled.addedProperties, now.addedProperties),
})
