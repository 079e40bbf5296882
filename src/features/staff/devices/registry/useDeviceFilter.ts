import { reactive, ref } from 'vue'
import type { DeviceTypeCode } from '@/backend'
import { toggled } from '@/ui/choices/options'
import type { DeviceFilter } from '../backend'

type State = 'true' | 'false'

/** What is ticked in the filter. It stays ticked, whether it was applied or not. */
export function useDeviceFilter() {
  const types = reactive(new Map<DeviceTypeCode, boolean>())
  const states = reactive(new Map<State, boolean>())
  const versions = ref<number[]>([])

  const ticked = <Key>(boxes: Map<Key, boolean>) => [...boxes].flatMap(([key, on]) => (on ? [key] : []))
  const flip = <Key>(boxes: Map<Key, boolean>, key: Key) => void boxes.set(key, !boxes.get(key))

  return {
    types,
    states,
    versions,
    flipType: (type: DeviceTypeCode) => flip(types, type),
    flipState: (state: State) => flip(states, state),
    flipVersion(version: number) {
      versions.value = toggled(versions.value, version, !versions.value.includes(version))
    },
    /** What the server is asked for; nothing when no box stands for a choice. A state that was touched is one. */
    chosen(): DeviceFilter | undefined {
      const devicesTypes = ticked(types)
      if (!devicesTypes.length && !states.size && !versions.value.length) return undefined
      return {
        ...(types.size && { devicesTypes }),
        ...(states.size && { status: ticked(states) }),
        ...(versions.value.length && { hardwareVersion: [...versions.value] }),
      }
    },
  }
}
