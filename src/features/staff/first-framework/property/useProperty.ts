import { computed } from 'vue'
import { call } from '@/backend'
import { keysOf, selectorOf, type PropertyParams } from '@/features/staff/propertyKeys'
import { formatAs } from '@/format'
import { useLoad } from '@/ui/useLoad'
import { ageOf, setHeading, setName } from './setName'

/** The set that an address names, the names of what it belongs to, and where it was copied from. */
export function useProperty(params: PropertyParams) {
  const ask = async () => (await call('getCropPropertyBySeasonAgeZoneId', selectorOf(params))) ?? null
  const record = useLoad(ask)
  /** The short address names the variety alone: which of its sets it is, the record tells. */
  const id = computed(() => params.propertyId ?? record.data.value?._id)
  const names = useLoad(async () => id.value && ((await call('getDetailsForCropPropertiesPage', id.value)) ?? {}), [id])
  const copy = useLoad(async () => {
    const source = record.data.value?.updatedViaCopy?.copiedFrom?.propertyId
    return source ? await call('getDetailsForCropPropertiesPage', source) : undefined
  }, [() => record.data.value?.updatedViaCopy?.copiedFrom?.propertyId])
  const place = useLoad(
    async () =>
      (await call('getSeasonAgeClimaticZoneName', params.season ?? '', params.ageId ?? '', params.zoneId ?? '')) ??
      null,
  )

  /** What every section hands to its calls: it exists only with its names. */
  const pageInfo = computed(() => {
    const { seasonName = '', climaticZoneName = '', age } = place.data.value ?? {}
    if (!age?.range && !age?.isForAgeDisabledSeason) return undefined
    return {
      ...keysOf(params),
      cropPropertyId: params.propertyId ?? '',
      seasonName,
      climaticZoneName,
      ageName: ageOf(age),
    }
  })

  const heading = computed(() => names.data.value && setHeading(names.data.value))
  /** Nobody should change a set without knowing which. */
  const isNameless = computed(() => !!record.data.value && !heading.value && (!names.loading.value || names.slow.value))
  const copied = computed(() => {
    const source = copy.data.value
    if (!source) return undefined
    const on = formatAs('DD MMMM YYYY', record.data.value?.updatedViaCopy?.copiedOn)
    return `Properties were copied${on ? ` on ${on}` : ''}, from ${setName(source)}`
  })

  return {
    record: record.data,
    state: record.state,
    renew: record.renew,
    ask,
    place: place.state,
    pageInfo,
    heading,
    isNameless,
    reloadNames: names.reload,
    copied,
  }
}
