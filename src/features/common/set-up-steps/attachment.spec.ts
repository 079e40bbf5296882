/*
 * Checks which refusal, if any, is read from an answer to attaching a device. Several cases carry
 * two reasons at once to pin down which one wins.
 */
import { expect, it } from 'vitest'
import { refusalOf } from './attachment'
import type { AttachmentAnswer } from './backend'

/**
 * Two names, to show that they are joined into one parameter.
 */
const nodes = [{ name: 'A' }, { name: 'B' }]

it.each<[AttachmentAnswer | undefined, string | undefined, string?]>([
  [undefined, undefined],
  [{ duplication: [] }, undefined],
  [{ duplication: { duplicationOfGateWayNode: false } }, undefined],
  [
    { duplication: { doesnotBelongToCustomer: true, shouldBeSharedDevice: true } },
    'page_plot_device_shared_device_error',
  ],
  [{ duplication: { duplicationOfGateWayNode: true }, devicePaused: true }, 'page_plot_duplication_gateway_error'],
  [{ duplication: nodes, devicePaused: true }, 'page_plot_sensor_deattach_error', 'A, B'],
  [{ duplication: [], devicePaused: true }, 'page_plot_sensor_device_paused_error'],
])('the answer %j is refused with %s', (answer, text, sensorString) => {
  // For an accepted device `text` is undefined, so the whole expectation is undefined too.
  expect(refusalOf(answer)).toEqual(text && { text, ...(sensorString && { params: { sensorString } }) })
})
