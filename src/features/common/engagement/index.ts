import { firstScreen } from '@/ui/firstScreen'
import { onDemand } from '@/ui/onDemand'
import NewsOnItsWay from './home-page/NewsOnItsWay.vue'

export type { FeatureContent } from './backend'

/** News and advice over the list of plots. */
export const HomePagePrompts = onDemand(
  () => firstScreen.then(() => import('./home-page/HomePagePrompts.vue')),
  undefined,
  NewsOnItsWay,
)

/** For staff: puts a help article among them. */
export const HomepagePromtControlButton = onDemand(() => import('./prompt-editor/HomepagePromtControlButton.vue'))
