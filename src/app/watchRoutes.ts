import { watch } from 'vue'
import { call } from '@/backend'
import { isPhone, platform } from '@/phone'
import { currentRoute, routeName } from '@/session'
import { trackPageView } from './analytics'

const shownPath = () => {
  const route = currentRoute()
  return route?.matched.length ? route.fullPath.replace(/#.*/s, '') : undefined
}

/** Reports every change of page, signed out too. A change of the fragment is none. */
export function watchRoutes() {
  watch(
    shownPath,
    (path) => {
      if (!path) return
      // Queries can hold what is nobody else's business.
      trackPageView(path.replace(/\?.*/s, ''))
      const page = { platform: isPhone ? platform : 'WEB', userAgent: navigator.userAgent, page: routeName(), path }
      call('trackAppPage', page).catch(() => {})
    },
    { immediate: true },
  )
}
