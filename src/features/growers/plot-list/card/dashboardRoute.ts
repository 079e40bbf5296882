import { handOverPlot, type PlotRecord } from '@/backend'
import { hasDevice, pathTo } from '@/format'
import { go, hasEntitlement, isKnown, user } from '@/session'
import { listGeneration } from '../generation'

const newest = (plot: PlotRecord) =>
  pathTo`/plot-dashboard-v3/${plot._id}/` + (hasDevice(plot) ? 'current/my-sensors' : 'activities')

const TABS: Record<string, string> = { true: '#activities-tab-content', GSM_NODE4: '#soil-properties-tab' }

/** The plot's dashboard of the generation that the customer has bought. */
export function dashboardRoute(plot: PlotRecord): string {
  const { _id, sensorId, sensorNodes, sensorData, latitude, longnitude } = plot
  if (listGeneration() !== 'first' && hasEntitlement('ENABLE_DASHBOARD_V3')) return newest(plot)

  // The older dashboards read "true" as a plot without a device.
  const device = sensorNodes?.length === 0 ? 'true' : (sensorData?.deviceType ?? (sensorNodes ? 'UNKNOWN' : 'true'))
  if (hasEntitlement('ENABLE_NEW_DASHBOARD')) return pathTo`/plot-dashboard/${_id}/${device}`

  const [lat, long] = latitude && longnitude ? [latitude, longnitude] : [0, 0]
  const tab = TABS[device] ?? ''
  return pathTo`/plot-select/${_id}/sensor/${sensorId || _id}/lat/${lat}/long/${long}/${device}` + tab
}

/** The farm diary, once the app has it, is all there is to see of a plot without a device. */
const keepsDiary = ({ customer }: PlotRecord) =>
  isKnown('/farm-expenses') && hasEntitlement('ENABLE_FARM_EXPENSE_REPORT') && customer === user.value?.customer

/** Where a tap on a plot leads; nothing where the app has nothing to show. */
function pageOf(plot: PlotRecord): string | undefined {
  const page = dashboardRoute(plot)
  return page !== newest(plot) || hasDevice(plot) || keepsDiary(plot) ? page : undefined
}

export const hasDashboard = (plot: PlotRecord) => !!pageOf(plot)

export function openDashboard(plot: PlotRecord) {
  const page = pageOf(plot)
  if (!page) return
  handOverPlot(plot)
  return go(page)
}
