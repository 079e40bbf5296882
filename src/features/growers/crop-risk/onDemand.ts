import { onDemand } from '@/ui/onDemand'
import { lazily } from '@/ui/panes/lazily'

export const DiseasePestComponent = lazily(async () => (await import('./DiseasePestComponent.vue')).default)
export const DiseasePestAnalyticsWrapper = lazily(
  async () => (await import('./details/DiseasePestAnalyticsWrapper.vue')).default,
)
export const DeltaTHeader = onDemand(() => import('./spray/DeltaTHeader.vue'))
