import { computed, ref, shallowRef } from 'vue'
import { call, needed } from '@/backend'
import {
  refusalOf,
  useScreens,
  type Point,
  type SensorDepths,
  type SoilTypeRecord,
} from '@/features/common/set-up-steps'
import { createToast, showSuccess } from '@/notices'
import { currentRoute } from '@/session'
import { t } from '@/texts'
import { closeOnBack } from '@/ui/overlays/backStack'
import { saveLocation, saveSoil } from './deviceCalls'
import { newPlot } from './newPlot'
import type { PlotEntry } from './PlotAdd.vue'
import { progressOf, screenBefore } from './progress'
import { textOf } from './query'

const screens = [
  'farm-add-select',
  'select-plot',
  'device-status-confirmation',
  'plot-location',
  'add-device',
  'moisture-depth',
  'select-soil',
] as const

const SUBSCRIPTIONS = '/billing-details/subscriptions'

/** The way of a known device to a plot. It is attached at the very end. */
export function useSelectPlot() {
  const { screen, busy, leadBack, press, save, leave, giveUp } = useScreens<(typeof screens)[number]>('farm-add-select')
  const query = currentRoute()?.query ?? {}
  const deviceId = textOf(query.deviceId)
  const farmId = ref(textOf(query.farmId))
  const plot = shallowRef<{ _id: string; name: string; isNew?: boolean }>()
  const addsPlot = ref(false)
  const markedSoil = shallowRef<SoilTypeRecord>()
  const isAttached = ref(false)

  call('isDeviceReadyForAttachment', deviceId).catch((error) => giveUp(error, SUBSCRIPTIONS))

  function chooseFarm(id: string) {
    farmId.value = id
    screen.value = 'select-plot'
  }

  function choosePlot(chosen: { _id: string; name: string }) {
    const isNew = plot.value?._id === chosen._id && plot.value.isNew
    plot.value = { ...chosen, isNew }
    screen.value = 'device-status-confirmation'
  }

  const addPlot = (entry: PlotEntry) =>
    save(async () => {
      const _id = await needed(call('createNewPlot', newPlot(entry, farmId.value, markedSoil.value)))
      plot.value = { _id, name: entry.name, isNew: true }
      addsPlot.value = false
    }, 'device-status-confirmation')

  const locate = (point: Point) => save(() => saveLocation(plot.value!._id, point), 'add-device')

  const saveDepths = (depths: SensorDepths) =>
    save(() => call('setSoilMoistureDepth', depths, plot.value!._id, deviceId), 'select-soil')

  const attach = (soil: SoilTypeRecord | undefined) =>
    press(async () => {
      const { _id } = plot.value!
      if (soil) await saveSoil(_id, soil)
      const refusal = refusalOf(await call('attachDeviceToCustomerPlotAndConvertCustomer', deviceId, _id))
      if (refusal) return createToast('error', t(refusal.text, refusal.params), 'error')
      showSuccess('page_plotDetails_sensor_node_attached_successfully')
      isAttached.value = true
      // A new plot wants a crop, too.
      if (plot.value!.isNew) screen.value = 'add-device'
      else await finish()
    })

  const finish = () => leave(SUBSCRIPTIONS)

  leadBack(() => (isAttached.value ? undefined : screenBefore(screens, screen.value)))
  closeOnBack(
    () => addsPlot.value,
    () => (addsPlot.value = false),
  )

  return {
    screen,
    busy,
    deviceId,
    farmId,
    plot,
    addsPlot,
    markedSoil,
    progress: computed(() => (screen.value === 'add-device' ? undefined : progressOf(screens, screen.value))),
    /** What the device step says of the device and its plot. */
    known: computed(() => ({
      showOnlySuccessScreen: true,
      deviceId,
      plotId: plot.value?._id,
      ...(isAttached.value
        ? {
            heading: 'page_plotDetails_sensor_node_attached_successfully',
            showAddCropOption: true,
            continueCTAlabel: 'device_attachment_with_plot_successful_continue_btn_label',
          }
        : { plotName: plot.value?.name }),
    })),
    chooseFarm,
    choosePlot,
    addPlot,
    deviceReady: () => void (screen.value = 'plot-location'),
    locate,
    deviceShown: () => (isAttached.value ? finish() : void (screen.value = 'moisture-depth')),
    saveDepths,
    attach,
  }
}
