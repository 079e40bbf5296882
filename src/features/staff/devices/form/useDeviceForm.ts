/*
 * Holds the entries for adding or editing a device and sends them. Without a serial number the
 * loaded lists supply the defaults and saving creates a device; with one, the stored device fills
 * the form and saving updates it. An edit also keeps a copy of what was filled in, against which
 * the entries are merged with the server's state at the time of saving. Type and sensors follow
 * from the hardware version, so choosing another version resets both.
 */
import { computed, reactive, ref } from 'vue'
import { call, needed, type DeviceTypeCode, type SensorCode } from '@/backend'
import { createToast } from '@/notices'
import { t } from '@/texts'
import { rebased } from '@/ui/forms/rebased'
import { useLoad } from '@/ui/useLoad'
import { useSaving } from '@/ui/useSaving'
import type { DetailedDevice } from '../backend'
import { updateDevice } from '../updateDevice'
import { sensorsOfType, typesOfVersion, usualSensors } from '../choices'
import { loadDeviceLists } from './deviceLists'

const newDevice = () => ({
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

/**
 * Absent credits become the text '0', as the field holds text. The token switch isn't read from
 * the device and starts as false.
 */
const entriesOf = (device: DetailedDevice): ReturnType<typeof newDevice> => ({
  IMEI: device.IMEI,
  version: device.version,
  hardwareVersion: device.hardwareVersion,
  forceToken: false,
  ssl: device.ssl,
  isBillable: device.isBillable,
  deviceType: device.deviceType,
  broker: device.broker,
  status: device.status,
  credits: String(device.initialCreditsAttached ?? 0),
  interval: device.dataFrequency,
  sensors: [...(device.sensors ?? [])],
  networkProvider: device.networkProvider,
  simNumber: device.simNumber ?? '',
})

/** A device as one enters it, a new one or the one with this serial number. */
export function useDeviceForm(serial: string | undefined, saved: (message: string) => void) {
  const form = reactive(newDevice())
  // Creating takes no interval, so a picked one needs a call of its own. Without a pick, 3600
  // merely stands in the form.
  const intervalWasPicked = ref(false)

  const known = () => lists.data.value?.catalogue ?? []

  // Replaces the ticked sensors by the usual ones of the type. While the lists are being filled,
  // the catalogue is handed in, so nothing depends on `lists.data` being set by then.
  function takeType(type: DeviceTypeCode | undefined, catalogue = known()) {
    form.deviceType = type
    form.sensors = usualSensors(sensorsOfType(catalogue, form.hardwareVersion, type))
  }

  function takeHardwareVersion(version: number, catalogue = known()) {
    form.hardwareVersion = version
    const types = typesOfVersion(catalogue, version)
    // GSM_GATEWAY is preferred wherever the version offers it, then the first type. A version
    // without types leaves the type undefined.
    takeType(types.includes('GSM_GATEWAY') ? 'GSM_GATEWAY' : types[0], catalogue)
  }

  let filled = newDevice()
  function fill(found: DetailedDevice | undefined) {
    if (!found) return
    // The conversion runs twice on purpose: a sensors array shared with the form would let edits
    // alter the copy they are compared with.
    filled = entriesOf(found)
    Object.assign(form, entriesOf(found))
  }
  const device = useLoad(
    async () => (serial === undefined ? undefined : needed(call('getDeviceDetails', serial))),
    [],
    // What others have changed is saved along.
    { isEdited: false, fill },
  )
  const stored = device.data

  const lists = useLoad(loadDeviceLists, [], {
    isEdited: false,
    fill({ catalogue, brokers }) {
      // For a stored device the lists only offer choices; defaults taken from them would overwrite
      // its type and broker.
      if (serial !== undefined) return
      takeHardwareVersion(form.hardwareVersion, catalogue)
      // An empty list of brokers has already made the loading fail, so there is a first one.
      form.broker = brokers[0]!.value
    },
  })
  const providers = useLoad(async () => (await call('getNetworkProviders')) ?? [])

  const offeredSensors = computed(() => sensorsOfType(known(), form.hardwareVersion, form.deviceType) ?? [])

  async function create() {
    const imei = form.IMEI.trim()
    const { deviceType, sensors, broker, version, isBillable, hardwareVersion, status, credits, ssl } = form
    const { networkProvider, simNumber, interval } = form
    // Arguments count by position: the four undefined ones hold places so that the version and
    // what follows arrive where they belong.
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
    // The device exists by now, so a failure only raises a notice; thrown, it would make the
    // creation look failed. Saving doesn't wait for this call.
    if (intervalWasPicked.value && interval)
      call('deviceBulkUpdate', [imei], { status: 'NO_CHANGE', dataFrequency: interval }).catch(() =>
        createToast('error', t('device_added_without_interval'), 'error'),
      )
  }

  async function update(deviceSerialNo: string) {
    const now = await needed(call('getDeviceDetails', deviceSerialNo))
    // Untouched fields take the server's present value: with broker 'a' filled in and 'b' stored
    // since, 'b' is sent. Type and sensors are named as a pair because they depend on each other.
    const entries = rebased({ ...form }, filled, entriesOf(now), [['deviceType', 'sensors']])
    const { broker, sensors, interval, deviceType, status, credits, networkProvider, simNumber, ssl, isBillable } =
      entries
    // The flags for broker and billing compare with the device just fetched, so a colleague's
    // change isn't reported as one made here.
    await updateDevice({
      broker,
      forceDataAuthTokenChange: form.forceToken,
      sensors: [...sensors],
      ...(interval && { dataFrequency: interval }),
      deviceType: deviceType!,
      deviceSerialNo,
      hardwareVersion: now.hardwareVersion,
      isBrokerChanged: broker !== now.broker,
      status,
      // An emptied field changes nothing.
      initialCreditsAttached: Number(credits.trim() || now.initialCreditsAttached || 0),
      networkProvider,
      simNumber,
      ssl,
      isBillableToggled: !!isBillable !== !!now.isBillable,
      isBillable,
    })
  }

  const { busy, save } = useSaving({
    send: async () => (serial === undefined ? create() : update(serial)),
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
      // Without this check, picking the current type again would throw away the sensors ticked by
      // hand.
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
