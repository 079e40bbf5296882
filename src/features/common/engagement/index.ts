import { onDemand } from '@/ui/onDemand'

export type { FeatureContent } from './backend'

/** News and advice over the list of plots. */
export const HomePagePrompts = onDemand(() => import('./home-page/HomePagePrompts.vue'))

/** For staff: puts a help article among them. */
export const HomepagePromtControlButton = onDemand(() => import('./prompt-editor/HomepagePromtControlButton.vue'))
