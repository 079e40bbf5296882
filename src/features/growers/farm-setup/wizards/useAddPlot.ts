/*
 * Holds the state of the plot wizard and the step that follows each answer. Saving the plot yields
 * the plotId that the later requests for device, soil and crop need, so it has to come first. With
 * a device the way runs through its location and depths to the soil, and without one straight
 * there. Going back follows the screen list, except where steps may have been skipped.
 */
import { computed, ref, shallowRef } from 'vue'
import { call, needed } from '@/backend'
import {
  scanIfAllowed,
  useScreens,
  type Point,
  type SensorDepths,
  type SoilTypeRecord,
} from '@/features/common/set-up-steps'
import { pathTo } from '@/format'
import { currentRoute, hasEntitlement } from '@/session'
import { addPlotScreens, type AddPlotScreen } from './addPlotScreens'
import { saveLocation, saveSoil } from './deviceCalls'
import { newPlot } from './newPlot'
import type { PlotEntry } from './PlotAdd.vue'
import { progressOf, screenBefore } from './progress'
import { chosenFarm } from './query'
import { useCropPlanting } from './useCropPlanting'

/** The way from a farm to a new plot in it, with its device, soil and crop. */
export function useAddPlot() {
  // Both the id and the name must stand in the address to skip the choice of a farm.
  const isFarmGiven = !!chosenFarm() && !!currentRoute()?.query.farmName
  const steps = useScreens<AddPlotScreen>(isFarmGiven ? 'plot-add' : 'farm-add-select')
  const { screen, busy, save, turnAway } = steps

  /** Once it is known, saving the plot again changes it and makes no second one. */
  const plotId = ref('')
  // Kept beyond the save because the way back from the soil and the final exit depend on it.
  const isDeviceAddition = ref(false)
  /** Of the device that was attached. */
  let serial = ''
  // Is handed out as a ref, and savePlot sends along whatever soil it holds at that time.
  const markedSoil = shallowRef<SoilTypeRecord>()
  const planting = useCropPlanting(
    steps,
    () => plotId.value,
    // Wherever one has gone back to meanwhile: the plot takes no second crop.
    () => (screen.value = 'plot-addition-success'),
  )

  const savePlot = (entry: PlotEntry) =>
    save(
      async () => {
        // Set anew on each save, so a changed answer after going back also changes the way back
        // from the soil.
        isDeviceAddition.value = entry.withDevice
        const plot = newPlot(entry, chosenFarm(), markedSoil.value)
        // The first save finds an empty plotId and creates the plot. A later one sends the same
        // fields with the _id.
        if (plotId.value) await call('updatePlotNameAndSizeWhilePlotCreation', { ...plot, _id: plotId.value })
        else plotId.value = await needed(call('createNewPlot', plot))
      },
      entry.withDevice ? 'device-status-confirmation' : 'select-soil',
    )

  const locate = (point: Point) =>
    save(async () => {
      await saveLocation(plotId.value, point)
      await scanIfAllowed()
    }, 'add-device')

  // Uses the serial that deviceAttached stored, so that has to run before.
  const saveDepths = (depths: SensorDepths) =>
    save(() => call('setSoilMoistureDepth', depths, plotId.value, serial), 'select-soil')

  // With no soil chosen the request is left out. Under V2 the crop steps are left out too, and
  // addCrop leads to their own page.
  const chooseSoil = (soil: SoilTypeRecord | undefined) =>
    save(
      async () => soil && saveSoil(plotId.value, soil),
      hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? 'plot-addition-success' : 'crop-select',
    )

  steps.leadBack(() => {
    // The list alone would lead from select-soil to moisture-depth, even for a plot without a
    // device. Screens not named here take the entry before them in the list.
    const before: Partial<Record<AddPlotScreen, AddPlotScreen>> = {
      'select-soil': isDeviceAddition.value ? 'moisture-depth' : 'plot-add',
      'crop-details': planting.beforeDetails(),
    }
    // The success screen gets no screen before it, because the plot is complete by then.
    if (screen.value !== 'plot-addition-success')
      return before[screen.value] ?? screenBefore(addPlotScreens, screen.value)
  })

  const plotPath = (page: string) => pathTo`/${page}/${plotId.value}`

  return {
    screen,
    busy,
    plotId,
    isDeviceAddition,
    markedSoil,
    planting,
    progress: computed(() => progressOf(addPlotScreens, screen.value)),
    farmChosen: () => void (screen.value = 'plot-add'),
    savePlot,
    deviceReady: () => void (screen.value = 'plot-location'),
    locate,
    deviceAttached(attached: string) {
      // Stored before the depths are asked for, as they are saved under this serial.
      serial = attached
      screen.value = 'moisture-depth'
    },
    saveDepths,
    chooseSoil,
    // The plot is there: back leads past these steps.
    addCrop: () => turnAway(plotPath('crop-v2-add-crop')),
    finish: () => turnAway(isDeviceAddition.value ? plotPath('device-add') : '/dashboard'),
  }
}
