// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { trackCustomEvent } from './analytics'

it('hands an event to the service with what it says about it', () => {
  // Events are dropped while there is no queue.
  window.dataLayer = []
  trackCustomEvent({ eventName: 'plot_shared', category: 'plots', label: 'by number', value: 2 })
  // The queued entry is an `arguments` object, so it is spread into an array to be compared with
  // one.
  expect([...(window.dataLayer[0] as IArguments)]).toEqual([
    'event',
    'plot_shared',
    { category: 'plots', label: 'by number', value: 2 },
  ])
})
