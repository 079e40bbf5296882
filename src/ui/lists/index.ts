/** Long lists, for the pages that have one. */
export { default as EntryCard } from './EntryCard.vue'
export { default as EntryList } from './EntryList.vue'
export { useGrowingList } from './useGrowingList'
export { usePages } from './usePages'
