import { onDemand } from '@/ui/onDemand'
import type HomePagePromptsType from './home-page/HomePagePrompts.vue'

/** News and advice over the list of plots. */
export const HomePagePrompts: typeof HomePagePromptsType = onDemand(() =>
  import('./home-page/HomePagePrompts.vue').then((file) => file.default),
)
