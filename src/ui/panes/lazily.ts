import { defineAsyncComponent, type Component } from 'vue'
import { loadCode } from '@/limits'
import type { Load } from '../onDemand'
import PaneFailed from './PaneFailed.vue'
import PaneLoading from './PaneLoading.vue'

/** What a tab or a page over the page holds: its code comes when it is first opened, and says so while it does. */
export const lazily = (load: Load<Component>) =>
  defineAsyncComponent({
    loader: () => loadCode(load as () => Promise<Component>),
    loadingComponent: PaneLoading,
    errorComponent: PaneFailed,
    delay: 0,
    onError: (_, retry, fail, tries) => void (tries < 2 ? setTimeout(retry, 500) : fail()),
  })
