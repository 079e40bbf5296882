/*
 * Offers the tooltip component to others under its own name.
 */
import Tooltip from './Tooltip.vue'

export const help = { Tooltip }
