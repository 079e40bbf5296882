import MarkedText from './MarkedText.vue'
import Tooltip from './Tooltip.vue'

export { setupDashboardContextualAnimationFlag } from './pulse'

export const help = { MarkedText, Tooltip }
