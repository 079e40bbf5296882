/*
 * Holds what differs between fertilizers and sprays, so that one stock picker can serve both
 * blocks of an entry. The picker looks its kind up by block, asks the store for that inventory and
 * writes the result under the kind's list. The remaining fields are a picture name and text keys,
 * not finished texts.
 */
import type { InventoryType } from '@/format'
import type { StockBlock } from '../entry/activityTypes'

/**
 * Beginnings that many of the text keys share; keys that start otherwise are written out in full.
 */
const summary = 'activity_create_component_lable_'
const editor = 'activity_create_component_edit_lable_'
const panel = 'kirvo_farms_activity_'

/** What is used up in the field: where it is in the store, the list that its record holds, and its words. */
export interface StockKind {
  /**
   * Becomes the property name in the saved block, so it must match the one from which the picker
   * reads the saved items.
   */
  list: 'fertilizers' | 'sprays'
  /**
   * Sent to the backend to ask for both the known items and the stock.
   */
  inventory: InventoryType
  picture: string
  heading: string
  manage: string
  title: string
  available: string
  none: string
  addFirst: string
  addMore: string
  save: string
  edit: string
  remove: string
  /**
   * Words for items that an entry uses without drawing them from the store.
   */
  newItems: { title: string; name: string; add: string }
}

/**
 * Typed by StockBlock, so a block added there does not compile until it has an entry here.
 */
export const stockKinds: Record<StockBlock, StockKind> = {
  fertilizerDetails: {
    list: 'fertilizers',
    inventory: 'FERTILIZERS',
    picture: 'FERTIGATION',
    heading: `${summary}fertilizer_details`,
    manage: `${summary}manage_fertilizer`,
    title: `${panel}fertilizer_item_heading_label`,
    available: `${panel}available_fertilizer_quantity_label`,
    none: 'kirvo_farms_unavailable_fertilizer_label',
    addFirst: `${panel}add_fertilizers_quantity_label`,
    addMore: `${panel}add_new_fertilizer_quantity_label`,
    save: `${panel}save_fertilizer_form_label`,
    edit: `${panel}edit_new_fertilizer_quantity_label`,
    remove: `${panel}remove_new_fertilizer_quantity_label`,
    newItems: {
      title: `${editor}manage_fertilizer_details`,
      name: `${editor}name_of_fertilizer`,
      add: `${editor}add_more_fertilizers`,
    },
  },
  sprayDetails: {
    list: 'sprays',
    inventory: 'SPRAYS',
    picture: 'SPRAY',
    heading: `${summary}spray_details`,
    manage: `${summary}manage_spray`,
    title: `${panel}spray_item_heading_label`,
    available: `${panel}available_spray_quantity_label`,
    none: 'kirvo_farms_unavailable_spray_label',
    addFirst: `${panel}add_sprays_quantity_label`,
    addMore: `${panel}add_new_spray_quantity_label`,
    save: `${panel}save_spray_form_label`,
    edit: `${panel}edit_new_spray_quantity_label`,
    remove: `${panel}remove_new_spray_quantity_label`,
    newItems: {
      title: `${editor}manage_spray_details`,
      name: `${editor}name_of_spray`,
      add: `${editor}add_more_sprays`,
    },
  },
}
