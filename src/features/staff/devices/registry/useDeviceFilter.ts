import { ref } from 'vue'
import type { DeviceTypeCode } from '@/backend'
import type { DeviceFilter } from '../backend'

export interface Ticked {
  types?: DeviceTypeCode[]
  states?: ('true' | 'false')[]
  versions: number[]
}

/** What is ticked in the filter. It stays ticked, whether it was applied or not. */
export function useDeviceFilter() {
  const ticked = ref<Ticked>({ versions: [] })

  /** What the server is asked for; nothing when no box stands for a choice. A state that was touched is one. */
  function chosen(): DeviceFilter | undefined {
    const { types, states, versions } = ticked.value
    if (!types?.length && !states && !versions.length) return undefined
    return {
      ...(types && { devicesTypes: [...types] }),
      ...(states && { status: [...states] }),
      ...(versions.length && { hardwareVersion: [...versions] }),
    }
  }

  return { ticked, chosen }
}
