/*
 * Holds the state of the steps that add a crop to a plot and sends the result at the end. The crop
 * leads to its varieties, the variety to the details of the season, and these to the drip details,
 * with which `plant` puts everything into one call. Meanwhile the plot and then its location are
 * loaded, as the configuration depends on them.
 */
import { computed, ref } from 'vue'
import { call, needed, type DripDetails } from '@/backend'
import { useScreens } from '@/features/common/set-up-steps'
import { createToast, showSuccess } from '@/notices'
import { currentRoute } from '@/session'
import { t } from '@/texts'
import { useLoad } from '@/ui/useLoad'
import type { CropDetails } from './backend'
import { returnPath } from './returnPath'

type Screen = 'crop-selection' | 'variety-selection' | 'crop-details-form' | 'drip-details-form'

/** From the choice of a crop to its planting; nothing is saved before the last screen. */
export function useCropAddition(plotId: string) {
  const { screen, busy, leadBack, press, moveOn, leave, turnAway } = useScreens<Screen>('crop-selection')

  const crops = useLoad(async () => (await call('getCropV2CropConfigurations', true))?.configData ?? [])
  const details = useLoad(async () => (await call('getPlotDetailsWithLocalization', plotId))?.plotDetails)
  // Waits for the plot, whose zip code it needs; until that is there, nothing is asked.
  const location = useLoad(
    () => details.data.value && call('getLocationDetails', details.data.value.geoCode?.zipcode ?? ''),
    [details.data],
  )
  const plot = computed(() => ({
    ...details.data.value,
    ...(location.data.value && { location: location.data.value }),
  }))
  /** Whether it is known where the plot lies. */
  const plotState = computed(() => (details.error.value || details.loading.value ? details.state : location.state))
  /** Without a word of its place the crop is planted all the same, with what holds anywhere. */
  const waitsForPlot = computed(() => details.loading.value || (location.loading.value && !location.slow.value))

  const selectedCrop = ref('')
  const varietyList = ref<string[]>([])
  const selectedVariety = ref('')
  // Filled by `takeDetails` before the drip form opens, which is why `plant` may count on it.
  let cropDetails: CropDetails | undefined

  const chooseCrop = (cropIdentifier: string) =>
    press(async () => {
      const varieties = (await call('getCropV2VarietyListing', cropIdentifier))?.configData ?? []
      const [first] = varieties
      // Returns before anything is stored, so an earlier choice and the screen stay as they were.
      if (!first) return createToast('error', t('crop_addition_v2_no_varieties'), 'error')
      selectedCrop.value = cropIdentifier
      varietyList.value = varieties
      selectedVariety.value = first
      // With a single variety there is nothing to choose; it is already selected above.
      moveOn('crop-selection', varieties.length > 1 ? 'variety-selection' : 'crop-details-form')
    })

  function chooseVariety(varietyIdentifier: string) {
    selectedVariety.value = varietyIdentifier
    screen.value = 'crop-details-form'
  }

  function takeDetails(details: CropDetails) {
    cropDetails = details
    screen.value = 'drip-details-form'
  }

  const plant = (dripDetails?: DripDetails) =>
    press(async () => {
      // The message and the way to the dashboard come after this, so a call that fails shows no
      // success.
      await needed(
        call('addV2NewCropToPlot', plot.value, {
          cropIdentifier: selectedCrop.value,
          varietyIdentifier: selectedVariety.value,
          ...cropDetails!,
          ...(dripDetails && { dripDetails }),
        }),
      )
      showSuccess('crop_addition_v2_added')
      // These steps are done: back leads past them.
      await turnAway('/dashboard')
    })

  // Goes back the way somebody came: from the details to the varieties only if there were several,
  // otherwise straight to the crops. On the first screen there is no earlier step to name.
  leadBack(() => {
    if (screen.value === 'drip-details-form') return 'crop-details-form'
    if (screen.value === 'crop-details-form' && varietyList.value.length > 1) return 'variety-selection'
    return screen.value === 'crop-selection' ? undefined : 'crop-selection'
  })

  return {
    screen,
    busy,
    crops,
    plot,
    plotState,
    waitsForPlot,
    selectedCrop,
    varietyList,
    selectedVariety,
    chooseCrop,
    chooseVariety,
    takeDetails,
    plant,
    // Reads the query when somebody gives up, not when the steps are set up.
    giveUp: () => leave(returnPath(plotId, currentRoute()?.query ?? {})),
  }
}
