/*
 * Each component is given as a dynamic import, so importing this module does not itself load the
 * component files.
 */
import { onDemand } from '@/ui/onDemand'
import { lazily } from '@/ui/panes/lazily'

export const DiseasePestComponent = lazily(() => import('./DiseasePestComponent.vue'))
export const DiseasePestAnalyticsWrapper = lazily(() => import('./details/DiseasePestAnalyticsWrapper.vue'))
export const DeltaTHeader = onDemand(() => import('./spray/DeltaTHeader.vue'))
