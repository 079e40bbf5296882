// @vitest-environment happy-dom
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick, ref, type Ref } from 'vue'
import { topNavigationData, updateTopNavigationData, whileSaving } from '@/notices'
import { useKept } from '@/ui/useKept'
import { rebuildPage, router } from '.'
import PageSlot from './PageSlot.vue'

// The router is shared by all tests here, so a slot left mounted would go on following the next
// test's navigation.
enableAutoUnmount(afterEach)
// Each area opens without an account, which leaves only the routing to be tested.
vi.mock('./gates', () => ({ gate: async () => ({ open: true }) }))

/**
 * Adds a route in the shape that the router gives its own: an empty component, with the real one
 * behind the area's load. The :id lets one page be opened as several, since it counts in the page
 * key.
 */
const page = (name: string, setup: () => void) =>
  router.addRoute({
    path: `/${name}/:id`,
    component: {},
    meta: {
      area: {
        path: `/${name}`,
        name,
        page: name,
        group: 'public',
        load: async () => ({ default: { setup, render: () => name } }),
      },
    },
  })

/**
 * The push ends once the route is entered; the tick after it lets the slot draw the new page.
 */
async function open(address: string) {
  await router.push(address)
  await nextTick()
}

it('lets the first page come, whatever would build it anew before it is there', async () => {
  page('first', () => {})
  const opened = router.push('/first/1')
  // No route is matched yet, so this must return at once. Replacing the address here would
  // overtake the push above.
  await rebuildPage()
  await opened
  expect(router.currentRoute.value.path).toBe('/first/1')
})

it('never leaves a page the title of the one before', async () => {
  // Number 3 sets no title, like a page whose data is still on its way.
  page('titled', () => void (router.currentRoute.value.params.id !== '3' && updateTopNavigationData('Hill farm')))
  page('forgetful', () => {})

  await router.push('/titled/1')
  const slot = mount(PageSlot, { global: { plugins: [router] } })
  expect(topNavigationData.value.title).toBe('Hill farm')
  await open('/titled/2')
  expect(topNavigationData.value.title).toBe('Hill farm')
  // The area is the same but the key differs by its id, and that is enough to clear the title
  // before the page is set up.
  await open('/titled/3')
  expect(topNavigationData.value.title, 'the name of this one has not come yet').toBe('')
  await open('/forgetful/1')
  expect(slot.text()).toBe('forgetful')
  expect(topNavigationData.value.title).toBe('')
})

it('gives a page what was asked of it to who comes back, and begins anew for everybody else', async () => {
  const searches: Ref<string>[] = []
  page('list', () => void searches.push(useKept('search', ref(''))))
  page('entry', () => {})
  page('other', () => {})

  await open('/list/1')
  mount(PageSlot, { global: { plugins: [router] } })
  searches[0]!.value = 'pump'
  await open('/entry/1')
  // The trail is /list/1, /entry/1, so the page before is the one asked for and its kept values
  // come back.
  await open('/list/1')
  expect(searches[1]!.value).toBe('pump')
  await open('/other/1')
  await open('/entry/1')
  // Now /other/1 lies before /entry/1. The same address counts as a new visit, with a third setup
  // and an empty search.
  await open('/list/1')
  expect(searches[2]!.value).toBe('')
})

it('asks before the window closes over something that is still being saved', async () => {
  // dispatchEvent gives false when a listener has prevented the default, which works only on a
  // cancelable event.
  const isAsked = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }))
  let answer = () => {}
  const saved = whileSaving(() => new Promise<void>((resolve) => (answer = resolve)))
  expect(isAsked()).toBe(true)
  answer()
  await saved
  expect(isAsked()).toBe(false)
})
