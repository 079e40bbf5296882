/*
 * Checks in each text table that labels which stand in one form read differently, so that a user
 * can tell the fields apart.
 */
import { expect, it } from 'vitest'
import { costKinds } from '../costs/costKinds'

/**
 * Loaded eagerly, because it.each needs the tables while the tests are being declared.
 */
const tables = import.meta.glob<Record<string, string>>('../texts/*.json', { eager: true, import: 'default' })

/** What stands in one form, and must not be taken for the other. */
const pairs = [
  ...Object.values(costKinds).map(({ name }) => [name, 'activity_create_component_edit_lable_cost']),
  ...Object.values(costKinds).flatMap(({ simple }) => (simple ? [[simple.number, simple.each]] : [])),
  ...['machine_purchase', 'new_activity'].flatMap((type) => [
    [`activity_create_activity_${type}_lable_name`, `activity_create_activity_${type}_lable_amount`],
    [`activity_create_activity_${type}_lable_amount`, 'create_activity_total_cost_button_label'],
  ]),
]

// Two keys that are both absent from a table compare as equal too, and fail the test.
it.each(Object.entries(tables))('no two fields of a form are called the same: %s', (_, texts) => {
  expect(pairs.filter(([one, other]) => texts[one!] === texts[other!])).toEqual([])
})
