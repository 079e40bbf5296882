import { ref } from 'vue'

/** Graph or table, as it was chosen last; outlives the page. */
export const analyticsGraphView = ref<'graph' | 'table'>('graph')
