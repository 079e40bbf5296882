/*
 * Takes a new user through registration: updateOnboardingData checks each step's form and stores
 * it in the profile, and the key 'params' closes the run through finish. That copies the details
 * into the user record and, for a CUSTOMER_ADMIN, builds farm and plot, then adds the device and
 * the crop to that plot. The closing step works from the saved forms, so they must be stored
 * before it. The country, state and town lists offer choices for the address.
 */
import type { User } from '../../../src/backend/records'
import type {
  OnboardingData,
  OnboardingMethods,
  OnboardingRecords,
} from '../../../src/features/common/onboarding/backend'
import type { PlaceMethods } from '../../../src/ui/places/backend'
import { onboardingScreens } from '../../../src/features/common/onboarding/screens'
import type { Caller } from '../../protocol/caller'
import {
  attachDevice,
  countries,
  createFarm,
  createPlot,
  deviceOf,
  flawForNewcomer,
  isSeasonStart,
  noteChange,
  ownPlots,
  placeOfDistrict,
  places,
  plantCrop,
  type PlotRow,
  plotRecord,
  regions,
  setLocation,
  setSoil,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { noteLocation } from '../shared/noteLocation'
import { noteCrop } from '../shared/seasonNotes'

type Key = keyof OnboardingRecords

/**
 * The minimum counts trimmed characters, the maximum the untrimmed text: ' a ' fails a minimum of
 * 2.
 */
const text = (value: unknown, min = 1, max = 200) =>
  typeof value === 'string' && value.trim().length >= min && value.length <= max
/**
 * Numeric text is accepted as well, so '2.5' passes; zero, negatives, NaN and 1e7 upwards do not.
 */
const positive = (value: unknown) => Number(value) > 0 && Number(value) < 1e7

/** What a record must hold to be kept. */
const checks: { [K in Key]: (record: OnboardingRecords[K]) => boolean } = {
  'onboarding-started': () => true,
  'details-form': ({ name }) => text(name, 2, 100),
  'farm-form': ({ farmName, farmSize }) => text(farmName, 2) && positive(farmSize),
  'plot-form': ({ plotName, plotSize }) => text(plotName, 2) && positive(plotSize),
  'location-form': ({ lat, long }) => Math.abs(lat) <= 90 && Math.abs(long) <= 180,
  'device-addition': ({ deviceId }) => text(deviceId, 1, 40),
  'moisture-depth': ({ primary, secondary }) => positive(primary) && positive(secondary),
  'soil-form': () => true,
  'crop-form': ({ cropIdentifier }) => text(cropIdentifier),
  'variety-form': ({ varietyIdentifier }) => text(varietyIdentifier),
  'crop-growing-details-form': ({ date, transplantedOn }) =>
    isSeasonStart(date) && (!transplantedOn || isSeasonStart(transplantedOn)),
  // Its record isn't stored, so there is nothing to judge.
  params: () => true,
}

const onboardingData = (user: User): OnboardingData => user.profile?.onboardingData ?? {}

function buildPlot(caller: Caller, user: User, data: OnboardingData) {
  const { 'farm-form': farm, 'plot-form': plot, 'soil-form': soil, 'details-form': details } = data
  if (!farm || !plot) return undefined
  const madeFarm = createFarm(user.customer!, {
    name: farm.farmName,
    size: farm.farmSize,
    city: details?.town ?? farm.farmAddress,
  })
  noteChange(caller, 'FARM_ADD', madeFarm, { entity: madeFarm })
  const { plotName, plotSize, cultivationType } = plot
  const madePlot = createPlot(madeFarm._id, { name: plotName, plotSize: Number(plotSize), cultivationType }, user)
  if (soil?.identifier) setSoil(madePlot._id, soil.identifier)
  noteChange(caller, 'PLOT_ADD', madePlot, { entity: plotRecord(madePlot) })

  const home = places[placeOfDistrict(details?.district) ?? 'nashik']
  // Skipping the device also sets aside the location form: the plot then sits at the home place,
  // taken from the district or else nashik, and no location change is noted.
  const location = soil?.skipDeviceAttachment ? undefined : data['location-form']
  setLocation(madePlot._id, location?.lat ?? home.latitude, location?.long ?? home.longnitude)
  if (location) noteLocation(caller, madePlot)
  return madePlot
}

/** Somebody else may have taken the device since it was checked: the plot then starts without one. */
function addDevice(caller: Caller, user: User, data: OnboardingData, plot: PlotRow) {
  const serial = data['device-addition']?.deviceId
  if (!serial || data['soil-form']?.skipDeviceAttachment) return
  if (flawForNewcomer(deviceOf(serial), user.customer)) return
  attachDevice(plot._id, serial)
  const sensorDepth = data['moisture-depth']
  if (!sensorDepth) return
  // Reached only after a device has been attached, so no depth is stored here for a plot that
  // starts without one.
  world.plots.update(plot._id, { sensorDepth })
  noteChange(caller, 'SOIL_MOISTURE_SENSOR_DEPTH_ADD', plot, { entity: sensorDepth })
}

function plant(caller: Caller, data: OnboardingData, plot: PlotRow) {
  const { 'crop-form': crop, 'variety-form': variety, 'crop-growing-details-form': growing } = data
  // The variety is optional, while a missing crop or growing form leaves the plot unplanted.
  if (!crop || !growing) return
  const { date, transplantedOn, season, age } = growing
  const { varietyIdentifier, varietyName } = variety ?? {}
  // An empty season or age is left out of the crop instead of being stored as an undefined key.
  plantCrop(plot._id, {
    crop: { ...crop, varietyIdentifier, varietyName, ...(season && { season }), ...(age && { age }) },
    date,
    transplantedOn,
  })
  noteCrop(caller, plot)
}

function finish(caller: Caller, user: User) {
  const data = onboardingData(user)
  const details = data['details-form']
  // A missing details form fails here too, having no country to match; each details! below counts
  // on fail not returning.
  if (!countries.some(({ countryName }) => countryName === details?.country))
    caller.fail('ERROR_NO_COUNTRY_FOUND', 'input_validation_select_country')

  world.users.update(user._id, {
    ...(details!.email && { emails: [{ address: details!.email }] }),
    profile: {
      ...user.profile,
      name: details!.name,
      state: details!.state,
      region: details!.district || details!.town,
      onBoarded: true,
    },
  })
  const customer = world.customers.get(user.customer)
  // The customer is renamed only while it still bears the username, so a name set otherwise stays.
  if (customer?.name === user.username) world.customers.update(customer._id, { name: details!.name })
  const plot = user.user_role === 'CUSTOMER_ADMIN' ? buildPlot(caller, user, data) : undefined
  if (plot) {
    addDevice(caller, user, data, plot)
    plant(caller, data, plot)
  }
  return { plotId: plot?._id }
}

export const onboarding: Handlers<OnboardingMethods & PlaceMethods> = {
  showCustomerMarketingDetailsForUser() {
    return this.signedIn().customer === 'customer-new-v2'
  },

  updateOnboardingData(record, key, step) {
    const user = this.signedIn()
    // Object.hasOwn keeps inherited names such as toString from passing as a key.
    if (!Object.hasOwn(checks, key) || !onboardingScreens.includes(step)) this.fail(400, 'Unknown step')
    const check = checks[key] as (record: unknown) => boolean
    // An empty record skips the check, since null or undefined clears what the key held.
    if (record && !check(record)) this.fail(400, 'onboarding_record_refused_error')
    // An onboarded user gets the first own plot back and nothing is written, so a repeated
    // 'params' can't build a second farm.
    if (user.profile?.onBoarded) return { plotId: ownPlots(user)[0]?._id }

    const data = { ...onboardingData(user), [key]: record ?? undefined, lastSavedState: step }
    const started = key === 'onboarding-started' || user.profile?.onboardingStarted
    // finish reads the stored forms from user, not from data, so the record and step sent along
    // aren't saved.
    if (key === 'params') return finish(this, user)
    world.users.update(user._id, {
      profile: { ...user.profile, onboardingData: data, ...(started && { onboardingStarted: true }) },
    })
    return undefined
  },

  getCountryList() {
    this.signedIn()
    return { result: countries }
  },

  getStateList(country) {
    this.signedIn()
    // The country matches in any letter case, and the Set merges regions of one state.
    const wanted = String(country ?? '').toLowerCase()
    const states = new Set(
      regions.filter((region) => region.country.toLowerCase() === wanted).map(({ state }) => state),
    )
    return { result: [...states].map((stateName) => ({ stateName })) }
  },

  getTownList(state, country) {
    this.signedIn()
    // Unlike the state list, this compares exact spelling for both country and state.
    const found = regions.filter((region) => region.country === country && region.state === state)
    return { result: found.map(({ district, towns }) => ({ district, towns })) }
  },
}
