import { onDemand } from '@/ui/onDemand'
import { lazily } from '@/ui/panes/lazily'
import type DeltaTHeaderType from './spray/DeltaTHeader.vue'

export const DiseasePestComponent = lazily(async () => (await import('./DiseasePestComponent.vue')).default)
export const DiseasePestAnalyticsWrapper = lazily(
  async () => (await import('./details/DiseasePestAnalyticsWrapper.vue')).default,
)
export const DeltaTHeader: typeof DeltaTHeaderType = onDemand(() =>
  import('./spray/DeltaTHeader.vue').then((part) => part.default),
)
