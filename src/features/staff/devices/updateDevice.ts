import { call, RemoteError } from '@/backend'
import { t } from '@/texts'
import type { DeviceChange } from './backend'

/** A device that can't be moved is a refusal like any other. */
export async function updateDevice(change: DeviceChange) {
  const answer = await call('updateConfigOfDevice', change)
  if (answer?.status === 'FAILED')
    throw new RemoteError('not-moved', t('device_management_cant_move_device_error', { plot: answer.plot }))
}
