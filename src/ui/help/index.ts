import Tooltip from './Tooltip.vue'

export { setupDashboardContextualAnimationFlag } from './pulse'

export const help = { Tooltip }
