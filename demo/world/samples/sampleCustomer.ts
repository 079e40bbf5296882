/*
 * Turns a short description of a customer into rows for the customer, its people, farms, plots,
 * crop cycles and devices. sampleCustomer is the way in: it inserts the customer, adds the people,
 * then the farms with their plots, and last recomputes the plot scopes of users. Values left out
 * get defaults, and values given in a sample are spread over them, so an explicit undefined clears
 * a default. The rows land in tables shared by all samples, so ids and mobile numbers must be
 * unique across them.
 */
import type { Customer, DeviceTypeCode, DripDetails, User } from '../../../src/backend/records'
import { ObjectId } from '../../../src/backend/wireValues'
import { DAY, ago } from '../clock'
import { configurationFor } from '../crops/cropConfigurations'
import { cropKind, crops } from '../crops/crops'
import { warmthFor } from '../crops/growth'
import { seasonsOf } from '../crops/seasons'
import { addDevice } from '../devices/devices'
import type { DeviceRow } from '../devices/kinds'
import { farms, type FarmRow } from '../land/farms'
import { places, type PlaceName } from '../land/places'
import { insertPlot, isFullMember, plots, type PlotRow } from '../land/plots'
import { soilOf } from '../land/soils'
import { customers, usesV2 } from '../people/customers'
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { sampleUsers, userByMobile, users } from '../people/users'
import { whenGddBegan } from '../weather/weather'

interface PersonSample extends Partial<User> {
  mobile: string
  name: string
  /** What one can see by signing in as this person. */
  who: string
  /** Ids of the plots of somebody who doesn't see all of the customer's. */
  sees?: string[]
}

interface Planting {
  crop: string
  /**
   * Index into the varieties of the crop, as `season` is into the seasons of that variety. Both
   * start at 0, which is also the default.
   */
  variety?: number
  season?: number
  /** Degree days that it has by now. */
  gdd?: number
  /**
   * Counts only where gdd is left out; 60 if neither is given.
   */
  daysAgo?: number
  /**
   * Plots get drip lines unless this is false.
   */
  drip?: boolean
  /** Nobody has said yet when its season began. */
  undated?: boolean
}

export interface PlotSample extends Partial<Omit<PlotRow, 'soil'>> {
  _id: string
  name: string
  /** As "SILT_LOAM"; null where nobody has said yet. */
  soil?: string | null
  planting?: Planting
  device?: DeviceTypeCode
  deviceDetails?: Partial<DeviceRow>
}

interface FarmSample extends Pick<FarmRow, '_id' | 'name' | 'size'> {
  place: PlaceName
  /** The place's town, if nothing is said. */
  city?: string
  plots?: PlotSample[]
}

interface CustomerSample extends Partial<Customer> {
  _id: string
  name: string
  people?: PersonSample[]
  farms?: FarmSample[]
}

const PASSWORD = 'farm1234'

const dripLines: DripDetails = {
  emitterSpacing: 1.2,
  lateralSpacing: 2.5,
  emitterCount: 3,
  efficiency: 90,
  flowRate: 4,
}

function addPerson(
  customer: string,
  home: PlaceName,
  { mobile, name, who, sees = [], profile, ...details }: PersonSample,
) {
  const { state, district: region } = places[home].geoCode
  // The number is both the username and part of the user's id, so it may occur only once among all
  // samples.
  if (userByMobile(mobile)) throw new Error(`Two sample users have the number ${mobile}`)
  sampleUsers.push({ mobile, password: PASSWORD, who })
  // The order of the spreads decides who wins. `details` may replace customer, roles or createdAt,
  // but scope comes after it and is built from `sees` alone. The profile is merged field by field,
  // so a sample can change one field and keep the rest.
  users.insert({
    _id: `user-${mobile}`,
    username: mobile,
    countryCode: '+91',
    emails: [{ address: `${name.toLowerCase().replace(/[^a-z]+/g, '.')}@example.com` }],
    createdAt: ago(400 * DAY),
    roles: [...rights.grower],
    user_role: 'CUSTOMER_ADMIN',
    customer,
    plotEntitlement: {},
    ...details,
    scope: { plot: [...sees] },
    profile: {
      name,
      lang: 'en',
      onBoarded: true,
      state,
      region,
      profession: 'Farmer',
      ...profile,
    },
  })
}

function plant(plot: PlotRow, { crop, variety = 0, season = 0, gdd, daysAgo, drip, undated }: Planting) {
  const kind = cropKind(`KIRVO_CROP_${crop}`)!
  const chosen = kind.varieties[variety]!
  const chosenSeason = seasonsOf(chosen.identifier)[season]
  // The second age range if the season has one, otherwise the first, and undefined for a variety
  // without seasons.
  const age = chosenSeason?.ages.at(1) ?? chosenSeason?.ages[0]
  // With gdd given, the start is worked out from the weather of the plot's place and the crop's
  // base temperature, and daysAgo is ignored. So plots with the same crop and gdd can have
  // different start dates in different places.
  const began = gdd === undefined ? ago((daysAgo ?? 60) * DAY) : whenGddBegan(plot.place, kind.baseTemperature, gdd)
  const configuration = usesV2(plot) && configurationFor(chosen.identifier, chosenSeason?.name, age?.range)
  const cycle = crops.insert({
    _id: `crop-of-${plot._id}`,
    plotId: plot._id,
    customer: plot.customer,
    createdOn: began,
    ...(!undated && { transplantedOn: began }),
    crop: {
      cropIdentifier: kind.identifier,
      cropName: kind.crop,
      varietyIdentifier: chosen.identifier,
      varietyName: chosen.variety,
      season: chosenSeason && { id: chosenSeason._id, name: chosenSeason.name },
      age: age && { id: age._id, name: age.range ? `${age.range.min} to ${age.range.max} years` : '' },
      ...(configuration && { propertyId: new ObjectId(configuration._id) }),
    },
  })
  // The row that insertPlot returned is changed in place and not inserted again, here and in the
  // lines below.
  plot.activeCropId = cycle._id
  if (!undated) plot.gdd = warmthFor(kind.identifier)
  if (drip ?? true) plot.dripDetails = { ...dripLines }
}

function addPlot(farm: FarmRow, home: PlaceName, sample: PlotSample) {
  // The default soil applies only to undefined, so null gets through and later leaves the plot
  // without soil. A plot may name its own place; otherwise it lies where its farm does.
  const { planting, device, deviceDetails, soil: soilName = 'SANDY_LOAM', place = home, ...details } = sample
  const { identifier, soil } = soilOf(`KIRVO_SOIL_${soilName}`)
  const { latitude, longnitude } = places[place]
  const plot = insertPlot(farm, {
    place,
    latitude,
    longnitude,
    plotSize: 2,
    ...details,
    soil: soilName === null ? undefined : { identifier, type: soil },
  })
  // The plot must be inserted first, because plant reads its id, customer and place.
  if (planting) plant(plot, planting)
  if (device) {
    addDevice(device, { customer: plot.customer, plotId: plot._id, ...deviceDetails })
    plot.sensorDepth = { primary: 8, secondary: 16 }
  }
}

/** Whoever sees a plot has it in their scope, in whatever order customers and plots came. */
function fillScopes() {
  for (const user of users.all()) {
    const seen = plots.find((plot) => isFullMember(user, plot.customer) || plot.sharedWith.includes(user._id))
    // Joins the plots already in scope, such as those from `sees`, with the ones found now, and
    // the Set drops duplicates. Scopes only grow here, so running this again after each customer
    // does no harm.
    user.scope = { plot: [...new Set([...(user.scope?.plot ?? []), ...seen.map(({ _id }) => _id)])] }
  }
}

/** A customer with their people, farms and plots, as the demo starts. */
export function sampleCustomer({ people = [], farms: land = [], ...customer }: CustomerSample) {
  customers.insert({
    type: 'PAID',
    category: 'RETAIL_CUSTOMER',
    entitlements: entitlements.full,
    lang: 'en',
    timezone: 'Asia/Kolkata',
    billingPlan: 'STANDARD',
    credits: 2400,
    internationalization: { currencyType: 'INR', measurementStandard: 'SI', rainfallMeasurementUnit: 'MM' },
    ...customer,
  })
  // The first farm's place is the home of all the people, or 'nashik' where there is no farm.
  for (const person of people) addPerson(customer._id, land[0]?.place ?? 'nashik', person)
  for (const { place, city = places[place].city, plots: samples = [], ...farm } of land) {
    const row = farms.insert({ ...farm, city, customer: customer._id })
    for (const sample of samples) addPlot(row, place, sample)
  }
  // Has to come last, when this customer's plots exist. It covers the users of earlier customers
  // too, since a new plot may be shared with them.
  fillScopes()
}
