import type { DeviceRecord } from '@/backend'
import type { OlderQuery } from '../backend'

const holds = (text: string | undefined, part: string) => !part || !!text?.toLowerCase().includes(part.toLowerCase())

/**
 * Whether a device belongs to an answer: lists and texts that are empty narrow nothing. Whose owner isn't known belongs
 * to it, too: the server has looked at the name.
 */
export const matches = (
  { deviceSerialNo, deviceType, revoked }: DeviceRecord,
  owner: string | undefined,
  [serial, types, states, , customer]: OlderQuery,
) =>
  holds(deviceSerialNo, serial) &&
  (!types.length || types.includes(deviceType)) &&
  (!states.length || states.includes(revoked ? 'false' : 'true')) &&
  (owner === undefined || holds(owner, customer))
