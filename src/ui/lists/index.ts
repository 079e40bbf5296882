/** Long lists, for the pages that have one. */
export { default as EntryCard } from './EntryCard.vue'
export { default as EntryList } from './EntryList.vue'
export { default as LinkRow } from './LinkRow.vue'
export { default as LinkRows } from './LinkRows.vue'
export { default as NearScreen } from './NearScreen.vue'
export { useChosenList } from './useChosenList'
export { useGrowingList } from './useGrowingList'
export { usePages } from './usePages'
