/*
 * Mounts the whole app or a single component into the document for a test, with the real router
 * and the shared components. The navigator and the page components are set up once on loading,
 * before a test can mount anything, and both helpers return only after `settled`.
 */
import { enableAutoUnmount, mount, type VueWrapper } from '@vue/test-utils'
import { afterEach } from 'vitest'
import { createApp, type Component } from 'vue'
import App from '@/app/App.vue'
import { fetchPage, loadStaffRoutes, pathOfName, rebuildPage, routeCount, router } from '@/router'
import { setNavigator } from '@/session'
import { pageComponents } from '@/ui/pageComponents'
import { registerPageComponents, registerSharedComponents } from '@/ui/registry'
import { settled } from './state'

setNavigator({ router, routeCount, pathOfName, loadStaffRoutes, fetchPage, rebuildPage })
// Wrappers are attached to `document.body`, so without this the elements of one test would still
// be there in the next.
enableAutoUnmount(afterEach)
registerSharedComponents(createApp({}))
await registerPageComponents()

const global = { plugins: [router, { install: registerSharedComponents }], components: pageComponents }
const attachTo = document.body

/** Opens an address in the whole app, past the gates: sign somebody in first. */
export async function openPage(address: string): Promise<VueWrapper> {
  const app = mount(App, { attachTo, global })
  await router.push(address)
  await settled()
  return app
}

/** One component with all shared ones at hand. */
export async function show(component: Component, props: Record<string, unknown> = {}): Promise<VueWrapper> {
  const shown = mount(component, { props, attachTo, global })
  await settled()
  return shown
}
