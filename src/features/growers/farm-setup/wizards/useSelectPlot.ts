import { computed, reactive, ref, shallowRef } from 'vue'
import { call, needed, type PlotRecord } from '@/backend'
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
import { saveLocation, saveSoil } from './deviceCalls'
import { newPlot } from './newPlot'
import type { PlotEntry } from './PlotAdd.vue'
import { progressOf, screenBefore } from './progress'
import { chosenFarm, textOf } from './query'

const steps = [
  'farm-add-select',
  'select-plot',
  'device-status-confirmation',
  'plot-location',
  'add-device',
  'moisture-depth',
  'select-soil',
] as const
type Screen = (typeof steps)[number] | 'plot-add'

const SUBSCRIPTIONS = '/billing-details/subscriptions'

/** The way of a known device to a plot. It is attached at the very end. */
export function useSelectPlot() {
  const { screen, busy, leadBack, staysOn, press, save, turnAway, giveUp } = useScreens<Screen>('farm-add-select')
  const deviceId = textOf(currentRoute()?.query.deviceId)
  const plot = shallowRef<Pick<PlotRecord, '_id' | 'name' | 'soil'>>()
  /** Ids of the plots that were added here. */
  const madePlots = ref<string[]>([])
  /** By plot: its soil as the user has chosen it. */
  const pickedSoils = reactive<Record<string, string | undefined>>({})
  const isAttached = ref(false)

  call('isDeviceReadyForAttachment', deviceId).catch((error) => giveUp(error, SUBSCRIPTIONS))

  /** Its soil is asked for, and saved, before the device is attached. */
  const addPlot = (entry: PlotEntry) =>
    press(async () => {
      const _id = await needed(call('createNewPlot', newPlot(entry, chosenFarm())))
      madePlots.value = [...madePlots.value, _id]
      if (!staysOn('plot-add')) return
      plot.value = { _id, name: entry.name }
      screen.value = 'device-status-confirmation'
    })

  const locate = (point: Point) => save(() => saveLocation(plot.value!._id, point), 'add-device')

  const saveDepths = (depths: SensorDepths) =>
    save(() => call('setSoilMoistureDepth', depths, plot.value!._id, deviceId), 'select-soil')

  const attach = (soil: SoilTypeRecord | undefined) =>
    press(async () => {
      const chosen = plot.value!
      const { _id } = chosen
      if (soil) await saveSoil(_id, soil)
      if (!staysOn('select-soil')) return
      const refusal = refusalOf(await call('attachDeviceToCustomerPlotAndConvertCustomer', deviceId, _id))
      if (refusal) return createToast('error', t(refusal.text, refusal.params), 'error')
      showSuccess('page_plotDetails_sensor_node_attached_successfully')
      isAttached.value = true
      plot.value = chosen
      // A new plot wants a crop, too.
      if (madePlots.value.includes(_id)) screen.value = 'add-device'
      else await finish()
    })

  // Its steps are done: back leads past them.
  const finish = () => turnAway(SUBSCRIPTIONS)

  /** The form for a new plot stands beside the list. */
  const step = computed(() => (screen.value === 'plot-add' ? 'select-plot' : screen.value))
  leadBack(() => {
    if (!isAttached.value) return screen.value === step.value ? screenBefore(steps, step.value) : step.value
  })

  return {
    screen,
    busy,
    deviceId,
    plot,
    madePlots,
    pickedSoils,
    progress: computed(() => (step.value === 'add-device' ? undefined : progressOf(steps, step.value))),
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
    addPlot,
    deviceReady: () => void (screen.value = 'plot-location'),
    locate,
    deviceShown: () => (isAttached.value ? finish() : void (screen.value = 'moisture-depth')),
    saveDepths,
    attach,
  }
}
