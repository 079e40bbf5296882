import { computed, reactive, ref } from 'vue'
import { call, needed, type DeviceTypeCode, type SensorCode } from '@/backend'
import { createToast } from '@/notices'
import { t } from '@/texts'
import { useLoad } from '@/ui/useLoad'
import { useSaving } from '@/ui/useSaving'
import type { DetailedDevice } from '../backend'
import { updateDevice } from '../updateDevice'
import { sensorsOfType, typesOfVersion, usualSensors } from '../choices'
import { loadDeviceLists } from './deviceLists'

/** A device as one enters it, a new one or the one with this serial number. */
export function useDeviceForm(serial: string | undefined, saved: (message: string) => void) {
  const form = reactive({
    IMEI: '',
    version: 2,
    hardwareVersion: 4,
    forceToken: false,
    ssl: 0 as DetailedDevice['ssl'],
    isBillable: undefined as boolean | undefined,
    deviceType: undefined as DeviceTypeCode | undefined,
    broker: undefined as string | undefined,
    status: 'CLAIMABLE' as DetailedDevice['status'],
    credits: '0',
    /** Seconds. */
    interval: 3600 as number | undefined,
    sensors: [] as SensorCode[],
    networkProvider: 'HOLOGRAM' as string | undefined,
    simNumber: '',
  })
  const intervalWasPicked = ref(false)

  const known = () => lists.data.value?.catalogue ?? []

  function takeType(type: DeviceTypeCode | undefined, catalogue = known()) {
    form.deviceType = type
    form.sensors = usualSensors(sensorsOfType(catalogue, form.hardwareVersion, type))
  }

  function takeHardwareVersion(version: number, catalogue = known()) {
    form.hardwareVersion = version
    const types = typesOfVersion(catalogue, version)
    takeType(types.includes('GSM_GATEWAY') ? 'GSM_GATEWAY' : types[0], catalogue)
  }

  function fill(found: DetailedDevice | undefined) {
    if (!found) return
    const { IMEI, deviceType, version, isBillable, sensors, hardwareVersion, status, broker, ssl, networkProvider } =
      found
    Object.assign(form, {
      IMEI,
      deviceType,
      version,
      isBillable,
      hardwareVersion,
      status,
      broker,
      ssl,
      networkProvider,
      sensors: [...(sensors ?? [])],
      credits: String(found.initialCreditsAttached ?? 0),
      simNumber: found.simNumber ?? '',
      interval: found.dataFrequency,
    })
  }
  const device = useLoad(
    async () => (serial === undefined ? undefined : needed(call('getDeviceDetails', serial))),
    [],
    { fill },
  )
  const stored = device.data

  const lists = useLoad(loadDeviceLists, [], {
    isEdited: false,
    fill({ catalogue, brokers }) {
      if (serial !== undefined) return
      takeHardwareVersion(form.hardwareVersion, catalogue)
      form.broker = brokers[0]!.value
    },
  })
  const providers = useLoad(async () => (await call('getNetworkProviders')) ?? [])

  const offeredSensors = computed(() => sensorsOfType(known(), form.hardwareVersion, form.deviceType) ?? [])

  async function create() {
    const imei = form.IMEI.trim()
    const { deviceType, sensors, broker, version, isBillable, hardwareVersion, status, credits, ssl } = form
    const { networkProvider, simNumber, interval } = form
    await call(
      'createNewDevice',
      imei,
      imei,
      deviceType!,
      [...sensors],
      broker,
      ...([undefined, undefined, undefined, undefined] as const),
      version,
      isBillable,
      hardwareVersion,
      status,
      credits && Number(credits),
      ssl,
      networkProvider,
      simNumber,
    )
    if (intervalWasPicked.value && interval)
      call('deviceBulkUpdate', [imei], { status: 'NO_CHANGE', dataFrequency: interval }).catch(() =>
        createToast('error', t('device_added_without_interval'), 'error'),
      )
  }

  function update({ deviceSerialNo, broker, hardwareVersion, isBillable, initialCreditsAttached }: DetailedDevice) {
    return updateDevice({
      broker: form.broker,
      forceDataAuthTokenChange: form.forceToken,
      sensors: [...form.sensors],
      ...(form.interval && { dataFrequency: form.interval }),
      deviceType: form.deviceType!,
      deviceSerialNo,
      hardwareVersion,
      isBrokerChanged: form.broker !== broker,
      status: form.status,
      // An emptied field changes nothing.
      initialCreditsAttached: Number(form.credits.trim() || initialCreditsAttached || 0),
      networkProvider: form.networkProvider,
      simNumber: form.simNumber,
      ssl: form.ssl,
      isBillableToggled: !!form.isBillable !== !!isBillable,
      isBillable: form.isBillable,
    })
  }

  const { busy, save } = useSaving({
    send: async () => (stored.value ? update(stored.value) : create()),
    done: () => saved(stored.value ? 'edit_device_success' : 'Successfully added a new device'),
  })

  return {
    form,
    stored,
    lists,
    providers,
    offeredSensors,
    /** The same type once more changes nothing. */
    takeType(type: DeviceTypeCode) {
      if (type !== form.deviceType) takeType(type)
    },
    takeHardwareVersion: (version: number) => takeHardwareVersion(version),
    takeInterval(seconds: number) {
      form.interval = seconds
      intervalWasPicked.value = true
    },
    /** A new device can't do without the lists, one that is there can't do without itself. */
    state: serial === undefined ? lists.state : device.state,
    busy,
    save,
  }
}
