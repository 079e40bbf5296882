import { computed } from 'vue'
import { call } from '@/backend'
import { formatAs } from '@/format'
import { useLoad } from '@/ui/useLoad'
import type { PropertySetRecord } from '../backend'

export const readSet = async (id: string) => (await call('getCropV2Variety', id))?.configData ?? null

/** From where the properties were copied, when and by whom. */
async function originOf({ copyDetails }: PropertySetRecord) {
  if (!copyDetails) return undefined
  const source = await readSet(copyDetails.copyFromPropertyId)
  const copier = await call('getUserDetils', copyDetails.copiedBy)
  return source && { source, on: formatAs('DD-MM-YYYY', copyDetails.copiedOn) ?? '—', by: copier?.profile?.name }
}

/** One set of properties, and what is known of copies of its crop: until no copy runs, nothing can be changed. */
export function useSet(propertyId: string) {
  const { data: set, state, renew } = useLoad(() => readSet(propertyId))
  const copying = useLoad(
    async () =>
      set.value?.cropIdentifier ? (await call('isCopyInProgress', set.value.cropIdentifier)) !== false : undefined,
    [() => set.value?.cropIdentifier],
  )
  const isFree = computed(() => copying.data.value === false && !copying.error.value)
  const { data: origin } = useLoad(
    async () => (isFree.value && set.value ? originOf(set.value) : undefined),
    [isFree, () => set.value?.copyDetails?.copiedOn],
    { quiet: true },
  )
  return { set, state, renew, copying, isFree, origin }
}
