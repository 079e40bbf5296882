import { randomUUID } from 'node:crypto'
import type { PlotCropRecord, User } from '../../src/backend/records'
import { fail } from '../protocol/caller'
import { dayNumber } from './clock'
import { awaitsSeasonStart, crops, isSeasonStart } from './crops/crops'
import { changeWarmth, totalGDD, warmthFor } from './crops/growth'
import { customers, usesV2 } from './people/customers'
import { devices, releaseDevice, switchedOn } from './devices/devices'
import type { DeviceRow } from './devices/kinds'
import { entitlements } from './people/entitlements'
import { changeCredits } from './people/transactions'
import { farms, type FarmRow } from './land/farms'
import { places, type PlaceName } from './land/places'
import { insertPlot, isFullMember, plots, sizesGone, type PlotRow } from './land/plots'
import { soilOf } from './land/soils'
import { users } from './people/users'

function changeScope(user: User, change: (plotIds: string[]) => string[]) {
  users.update(user._id, { scope: { ...user.scope, plot: change(user.scope?.plot ?? []) } })
}

const withPlot = (id: string) => (plotIds: string[]) => [...new Set([...plotIds, id])]
const withoutPlot = (id: string) => (plotIds: string[]) => plotIds.filter((plotId) => plotId !== id)

export const createFarm = (customer: string, { name, size, city }: Pick<FarmRow, 'name' | 'size' | 'city'>) =>
  farms.insert({ _id: randomUUID(), customer, name, size, city })

export function deleteFarm(id: string) {
  for (const plot of plots.find((plot) => plot.farmId === id)) deletePlot(plot._id)
  farms.remove(id)
}

/** The known place with the weather of a point on the map. */
export function nearestPlace(latitude: number, longnitude: number): PlaceName {
  const distance = (name: PlaceName) =>
    Math.hypot(places[name].latitude - latitude, places[name].longnitude - longnitude)
  return (Object.keys(places) as PlaceName[]).reduce((best, name) => (distance(name) < distance(best) ? name : best))
}

/** A new plot enters the scope of everybody who sees all plots of the customer. */
export function createPlot(
  farmId: string,
  details: Pick<PlotRow, 'name' | 'plotSize'> & Partial<Pick<PlotRow, 'cultivationType' | 'soil'>>,
  creator?: User,
): PlotRow {
  const farm = farms.get(farmId) ?? fail(404, 'farm_not_accessible_error')
  const place = plots.find((plot) => plot.farmId === farmId)[0]?.place ?? 'nashik'
  const plot = insertPlot(farm, { _id: randomUUID(), place, ...details })
  for (const user of users.find((user) => isFullMember(user, farm.customer) || user._id === creator?._id))
    changeScope(user, withPlot(plot._id))
  return plot
}

export function deletePlot(id: string) {
  for (const device of devices.find((device) => device.plotId === id)) detachDevice(device.deviceSerialNo)
  for (const user of users.find((user) => !!user.scope?.plot?.includes(id))) changeScope(user, withoutPlot(id))
  for (const cycle of crops.find((cycle) => cycle.plotId === id)) crops.remove(cycle._id)
  sizesGone.insert({ _id: id, plotSize: plots.get(id)?.plotSize ?? 0 })
  plots.remove(id)
}

export const setLocation = (plotId: string, latitude: number, longnitude: number) =>
  changeWarmth(() => plots.update(plotId, { latitude, longnitude, place: nearestPlace(latitude, longnitude) }))

export function setSoil(plotId: string, identifier: string) {
  const { soil } = soilOf(identifier)
  return plots.update(plotId, { soil: { identifier, type: soil } })
}

/**
 * The device belongs to the plot's customer from now on, and speaks at once. The first one brings its credits along, and
 * who only tried the service becomes a customer.
 */
export function attachDevice(plotId: string, serial: string) {
  const { customer } = plots.get(plotId) ?? fail(404, 'plot_not_accessible_error')
  const device = devices.get(serial) ?? fail('DEVICE_NOT_READY', 'device_unknown_error')
  const { type, entitlements: held = [] } = customers.get(customer)!
  if (type === 'DEMO') {
    const bought = held.includes('ENABLE_CROP_FRAMEWORK_V2') ? entitlements.fullV2 : entitlements.full
    customers.update(customer, { type: 'PAID', entitlements: [...new Set([...held, ...bought])] })
  }
  const { initialCreditsAttached: brought = 0 } = device
  const credits = devices.find((own) => own.customer === customer).length ? 0 : brought
  if (credits) changeCredits(customer, { type: 'CUSTOMER_CREDIT_ADD_REMOVE', credits, comment: 'Initial credits' })
  // One that was set aside is in use again.
  plots.update(plotId, { isActive: true })
  return devices.update(serial, {
    plotId,
    customer,
    status: 'CLAIMED',
    ...switchedOn(device),
    billingApplicableFrom: new Date(),
    initialCreditsAttached: brought - credits,
    leftPlot: undefined,
  })
}

export const detachDevice = (serial: string) =>
  devices.update(serial, (device) => {
    if (device.plotId) device.leftPlot = { _id: device.plotId, on: new Date() }
    device.plotId = undefined
  })

export interface Planting {
  crop: PlotCropRecord
  date: Date
  transplantedOn?: Date
}

export function plantCrop(plotId: string, { crop, date, transplantedOn }: Planting) {
  const plot = plots.get(plotId) ?? fail(404, 'plot_not_accessible_error')
  if (plot.activeCropId) fail('CROP_EXISTS', 'plot_crop_exists_error')
  const cycle = crops.insert({
    _id: randomUUID(),
    plotId,
    customer: plot.customer,
    crop,
    createdOn: date,
    ...(transplantedOn && { transplantedOn }),
  })
  plots.update(plotId, {
    isActive: true,
    activeCropId: cycle._id,
    gdd: awaitsSeasonStart(cycle) ? undefined : warmthFor(cycle),
  })
  return cycle
}

/** The day of the pruning, the transplantation and so on, from which the crop's degree days count. */
export function setSeasonStart(cropId: string, transplantedOn: Date) {
  const cycle = crops.get(cropId) ?? fail('NO_CROP', 'plot_without_crop_error')
  if (!isSeasonStart(transplantedOn)) fail('INVALID_DATE', 'season_start_not_possible_error')
  crops.update(cropId, { transplantedOn })
  plots.update(cycle.plotId, (plot) => (plot.gdd ??= warmthFor(cycle)))
}

/** The crop becomes history. Its first day and today are both good last days. */
export function endSeason(plotId: string, end: Date) {
  const cycle = crops.get(plots.get(plotId)?.activeCropId) ?? fail('NO_CROP', 'plot_without_crop_error')
  const day = end instanceof Date ? dayNumber(end) : NaN
  // The evening of a day in the west is the next day at the farm.
  const last = dayNumber(Date.now()) + 1
  if (!(day >= dayNumber(cycle.transplantedOn ?? cycle.createdOn) && day <= last))
    fail('INVALID_END_DATE', 'season_end_date_out_of_season_error')
  const finalGDD = totalGDD({ ...cycle, harvestDate: new Date(Math.min(+end, Date.now())) })
  crops.update(cycle._id, { harvestDate: end, finalGDD, version: usesV2(cycle) ? 2 : 1 })
  plots.update(plotId, { activeCropId: undefined, gdd: undefined })
}

/** Without any device nothing watches over a crop any more: what stands alone once this one has left its plot. */
export function cropLeftBy({ _id, plotId }: DeviceRow) {
  const others = devices.find((device) => device.plotId === plotId && device._id !== _id)
  return others.length ? undefined : crops.get(plots.get(plotId)?.activeCropId)
}

export function sharePlot(plotId: string, userIds: string[]) {
  const { sharedWith: before, customer } = plots.get(plotId) ?? fail(404, 'plot_not_accessible_error')
  plots.update(plotId, { sharedWith: userIds })
  for (const id of new Set([...before, ...userIds])) {
    const user = users.get(id)
    if (user && !isFullMember(user, customer))
      changeScope(user, userIds.includes(id) ? withPlot(plotId) : withoutPlot(plotId))
  }
}

/** Whether the plot is a favourite of the user now. */
export function toggleFavourite(userId: string, plotId: string) {
  const plot = plots.get(plotId) ?? fail(404, 'plot_not_accessible_error')
  const isFavourite = !plot.favouriteOf.includes(userId)
  plots.update(plotId, {
    favouriteOf: isFavourite ? [...plot.favouriteOf, userId] : plot.favouriteOf.filter((id) => id !== userId),
  })
  return isFavourite
}

/** Where somebody belongs, whichever customer they have stepped into. */
const homeId = ({ distributor, customer }: User) => distributor ?? customer

/** With the last of its people a customer goes, too: staff who are looking at it go home, its devices are free. */
export function deleteUser(id: string) {
  const user = users.get(id)
  users.remove(id)
  const customer = user && homeId(user)
  if (!customer || users.find((other) => homeId(other) === customer).length) return
  for (const farm of farms.find((farm) => farm.customer === customer)) deleteFarm(farm._id)
  for (const device of devices.find((device) => device.customer === customer)) releaseDevice(device)
  sendHome(users.find((other) => other.customer === customer))
  customers.remove(customer)
}

/** Those who have stepped into a customer leave it. */
export function sendHome(visitors: User[]) {
  for (const visitor of visitors) enterCustomer(visitor._id, homeId(visitor)!)
}

/** Staff step into a customer and see what the customer sees. */
export function enterCustomer(userId: string, customer: string) {
  const plot = plots.find((plot) => plot.customer === customer).map(({ _id }) => _id)
  return users.update(userId, { customer, scope: { plot } })
}
