import { onDemand } from '@/ui/onDemand'
import type HomePagePromptsType from './home-page/HomePagePrompts.vue'
import type HomepagePromtControlButtonType from './prompt-editor/HomepagePromtControlButton.vue'

export type { FeatureContent } from './backend'

/** News and advice over the list of plots. */
export const HomePagePrompts: typeof HomePagePromptsType = onDemand(() =>
  import('./home-page/HomePagePrompts.vue').then((file) => file.default),
)

/** For staff: puts a help article among them. */
export const HomepagePromtControlButton: typeof HomepagePromtControlButtonType = onDemand(() =>
  import('./prompt-editor/HomepagePromtControlButton.vue').then((file) => file.default),
)
