import MarkedText from './MarkedText.vue'

export const help = { MarkedText }
