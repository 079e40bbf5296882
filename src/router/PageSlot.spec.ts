// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { topNavigationData, updateTopNavigationData } from '@/notices'
import { router } from '.'
import PageSlot from './PageSlot.vue'

vi.mock('./gates', () => ({ gate: async () => ({ open: true }) }))

it('never leaves a page the title of the one before', async () => {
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
  page('titled', () => updateTopNavigationData('Hill farm'))
  page('forgetful', () => {})

  await router.push('/titled/1')
  const slot = mount(PageSlot, { global: { plugins: [router] } })
  expect(topNavigationData.value.title).toBe('Hill farm')
  await router.push('/titled/2')
  await nextTick()
  expect(topNavigationData.value.title, 'the same page goes on').toBe('Hill farm')
  await router.push('/forgetful/1')
  await nextTick()
  expect(slot.text()).toBe('forgetful')
  expect(topNavigationData.value.title).toBe('')
})
