/*
 * Drives the onboarding from screen to screen and keeps what was entered. A form's save runs
 * through `press`, which hands the task to `useScreens`; `send` puts the record into `records` and
 * calls the backend, and then the next screen is shown. `start` must run first: it reads the step
 * saved last and either resumes after it or begins anew. `withoutDevice` and
 * `showDeviceOptInScreen` are shared by the device steps, the way back and the soil record.
 */
import { computed, reactive, ref, watch } from 'vue'
import { call, type RemoteError } from '@/backend'
import {
  useCropChoice,
  useScreens,
  type Point,
  type SensorDepths,
  type VarietyChoice,
} from '@/features/common/set-up-steps'
import { pathTo } from '@/format'
import { customer, go, hasEntitlement, isOnboarded, rightAfterOnboarding, user } from '@/session'
import { closeOnBack } from '@/ui/overlays/backStack'
import type { FarmDetails, OnboardingData, OnboardingRecords, PersonalDetails, PlotDetails, RecordKey } from './backend'
import { hasWayBack, progressOf, screenAfter, screenBefore, type Screen } from './screens'

const profile = () => user.value?.profile

function savedRecords(): OnboardingData {
  const saved = profile()?.onboardingData as OnboardingData | undefined
  // The copy keeps `send`, which assigns whole records, from replacing entries in the user's own
  // profile object.
  if (saved) return { ...saved }
  const name = profile()?.name
  const email = user.value?.emails?.[0]?.address
  // With nothing saved yet, the details form starts from the name and email already known; empty
  // ones are left out.
  return { 'details-form': { ...(name && { name }), ...(email && { email }) } }
}

/** Saving one of these says that there is a device. */
const DEVICE_STEPS: Screen[] = ['location-form', 'device-addition', 'moisture-depth']

/** The way from the welcome to the first plot. Every step is saved before the next one shows. */
export function useWizard() {
  const { screen, busy, moveOn, press: pressOn } = useScreens<Screen>('welcome-screen')
  const records = reactive(savedRecords())
  const showDeviceOptInScreen = ref(true)
  const withoutDevice = ref(records['soil-form']?.skipDeviceAttachment ?? false)
  const crop = useCropChoice()

  /** Whether this user sets up a farm, or only tells who they are. */
  const setsUpFarm = computed(() => user.value?.user_role === 'CUSTOMER_ADMIN' && !profile()?.skipOnboardingSteps)

  async function send<Key extends RecordKey>(key: Key, step: Screen, record: OnboardingRecords[Key]) {
    // Comes before the call, so a failed save still leaves the entries in the form.
    Object.assign(records, { [key]: record })
    return call('updateOnboardingData', record, key, step, customer.value?.type)
  }

  const press = (task: () => Promise<unknown>) =>
    pressOn(async () => {
      try {
        await task()
      } catch (error) {
        // The country belongs to the details form, so a later step refused for want of it leads
        // back there. The error is still thrown on.
        if ((error as RemoteError).error === 'ERROR_NO_COUNTRY_FOUND') screen.value = 'details-form'
        throw error
      }
    })

  const save = <Key extends RecordKey & Screen>(step: Key, record: OnboardingRecords[Key], next: Screen) =>
    press(async () => {
      // Must succeed before the two lines below: when it throws, both the screen and the device
      // flag stay as they were.
      await send(step, step, record)
      if (DEVICE_STEPS.includes(step)) withoutDevice.value = false
      moveOn(step, next)
    })

  async function onlyVarietyStillIs(variety: VarietyChoice, cropIdentifier: string) {
    const [only, ...others] = (await call('getCropVarieties', cropIdentifier)) ?? []
    // An empty list gives no match either, since `only` is then undefined.
    return !others.length && only?.identifier === variety.varietyIdentifier
  }

  async function resumeAfter(saved: Screen) {
    const next = screenAfter(saved)
    // Somebody who sets up no farm has nothing to fill in after the details, whatever step was
    // saved.
    if (!setsUpFarm.value && !['welcome-screen', 'details-form'].includes(next)) return 'congratulations-screen'
    if (records['device-addition']?.deviceId) showDeviceOptInScreen.value = false
    if (DEVICE_STEPS.includes(saved)) withoutDevice.value = false

    // The saved variety may belong to a crop chosen earlier, because saving another crop doesn't
    // clear it. That is why it is checked below before the variety step is passed over.
    const { 'crop-form': chosen, 'variety-form': variety } = records
    if (!['variety-form', 'crop-growing-details-form'].includes(next)) return next
    // Both later steps build on the crop, so a missing record sends the user back to the first
    // gap, not on to `next`.
    if (!chosen) return 'crop-form'
    if (!variety) return 'variety-form'
    // Saved step "crop-form" gives "variety-form" as next. If the saved variety is ROYAL and the
    // crop now lists just ROYAL, the step is passed over; with SONAKA and ROYAL it is shown. A
    // failed lookup counts as no, so the user is asked.
    const pastVariety =
      next === 'variety-form' &&
      variety.isOnlySingleVarietyAvailableForSelectedCrop &&
      (await onlyVarietyStillIs(variety, chosen.cropIdentifier).catch(() => false))
    if (next !== 'crop-growing-details-form' && !pastVariety) return next
    // `crop` is new after a reload, so the season data that the variety step would have requested
    // has to be requested here.
    crop.setSeasonDataForCrop(chosen.cropIdentifier, variety.varietyIdentifier)
    return 'crop-growing-details-form'
  }

  const start = () =>
    press(async () => {
      const saved = (profile()?.onboardingData as OnboardingData | undefined)?.lastSavedState
      const next = saved && (await resumeAfter(saved))
      // An unknown saved step has index -1, so the step after it is index 0, the welcome screen.
      // It is treated like a first visit.
      if (next && next !== 'welcome-screen') return moveOn('welcome-screen', next)
      await send('onboarding-started', 'welcome-screen', { onboardingStarted: true })
      moveOn('welcome-screen', 'details-form')
    })

  function showBefore() {
    // This screen has two faces. Going back from the second shows the opt-in question again before
    // the screen itself is left.
    if (screen.value === 'device-addition-flow' && !showDeviceOptInScreen.value) {
      showDeviceOptInScreen.value = true
      return
    }
    screen.value = screenBefore(screen.value, {
      location: !!records['location-form'],
      onlyVariety: !!records['variety-form']?.isOnlySingleVarietyAvailableForSelectedCrop,
    })
  }

  closeOnBack(() => hasWayBack(screen.value), showBefore)

  function skipDevice() {
    withoutDevice.value = true
    screen.value = 'soil-form'
  }

  function answerOptIn(bought: boolean) {
    if (bought) showDeviceOptInScreen.value = false
    else skipDevice()
  }

  function deviceReady() {
    // Undoes an earlier refusal; otherwise the soil record would still say that no device is to be
    // attached.
    withoutDevice.value = false
    screen.value = 'location-form'
  }

  // The map's `lng` is stored as `long`.
  const saveLocation = ({ lat, lng }: Point) => save('location-form', { lat, long: lng }, 'device-addition')
  const saveDevice = (deviceId: string) => save('device-addition', { deviceId }, 'moisture-depth')
  const saveDepths = (depths: SensorDepths) => save('moisture-depth', depths, 'soil-form')
  // Without a chosen soil the record holds just the device flag, read at the moment of saving.
  const saveSoil = (soil: { identifier: string; soil: string } | undefined) =>
    save(
      'soil-form',
      { ...soil, skipDeviceAttachment: withoutDevice.value },
      hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? 'congratulations-screen' : 'crop-form',
    )

  const saveCrop = (chosen: OnboardingRecords['crop-form']) =>
    press(async () => {
      const variety = crop.onlyVarietyOf(chosen.cropIdentifier)
      await send('crop-form', 'crop-form', chosen)
      if (!variety) return moveOn('crop-form', 'variety-form')
      crop.setSeasonDataForCrop(chosen.cropIdentifier, variety.varietyIdentifier)
      // Saved under its own key but with the step "crop-form", the screen the user is on. Resuming
      // therefore checks again whether this is still the crop's one variety.
      await send('variety-form', 'crop-form', { ...variety, isOnlySingleVarietyAvailableForSelectedCrop: true })
      moveOn('crop-form', 'crop-growing-details-form')
    })

  function saveVariety(variety: VarietyChoice) {
    // `press` would ignore a second tap by itself, but the season data would already have been set
    // for the other variety.
    if (busy.value) return
    crop.setSeasonDataForCrop(records['crop-form']!.cropIdentifier, variety.varietyIdentifier)
    // This record carries no single-variety mark, so it replaces one left by an earlier crop and
    // the way back leads to the variety step again.
    void save('variety-form', variety, 'crop-growing-details-form')
  }

  const saveCropDates = (dates: { date: Date; transplantedOn?: Date }) =>
    save(
      'crop-growing-details-form',
      {
        ...dates,
        ...(crop.season.value && { season: crop.season.value }),
        ...(crop.age.value && { age: crop.age.value }),
      },
      'congratulations-screen',
    )

  const finish = (addCrop: boolean) =>
    press(async () => {
      if (['DEMO', 'PAID', 'TRIAL'].includes(customer.value?.type ?? '')) rightAfterOnboarding.value = true
      const answer = await send('params', 'congratulations-screen', { onboardingFinished: true })
      // Without a plot id in the answer, the user lands on the dashboard even if a crop was to be
      // added.
      const plot = addCrop && answer?.plotId
      await go(plot ? pathTo`/crop-v2-add-crop/${plot}` : '/dashboard', { replace: true })
    })

  // On another phone, meanwhile.
  watch(isOnboarded, (done) => void (done && !busy.value && go('/dashboard', { replace: true })))

  return {
    screen,
    records,
    busy,
    crop,
    showDeviceOptInScreen,
    setsUpFarm,
    progress: computed(() => progressOf(screen.value)),
    canGoBack: computed(() => hasWayBack(screen.value)),
    start,
    // For somebody who sets up no farm, the details are the last thing asked.
    saveDetails: (details: PersonalDetails) =>
      save('details-form', details, setsUpFarm.value ? 'farm-form' : 'congratulations-screen'),
    saveFarm: (farm: FarmDetails) => save('farm-form', farm, 'plot-form'),
    savePlot: (plot: PlotDetails) => save('plot-form', plot, 'device-addition-flow'),
    answerOptIn,
    deviceReady,
    skipDevice,
    saveLocation,
    saveDevice,
    saveDepths,
    saveSoil,
    saveCrop,
    saveVariety,
    saveCropDates,
    finish,
  }
}
