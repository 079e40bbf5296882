/*
 * Lists a user's alerts, keeps track of what was read and seen, and records the actions taken on
 * plots. What a user may reach comes from the world's own lists of alerts, farms and plots, and an
 * id from the client is looked up there first. Reading is kept per user and not in the alert, as a
 * moment up to which all is read plus single ids.
 */
import { randomUUID } from 'node:crypto'
import { ObjectId } from '../../../src/backend/wireValues'
import {
  KINDS_OF_ACTION,
  type ActionMethods,
  type AlertMethods,
  type AlertRecord,
} from '../../../src/features/growers/alerts/backend'
import { countOf } from '../../protocol/countOf'
import {
  actions,
  alertsOf,
  type AlertRow,
  conditionsOf,
  crops,
  isRead,
  LANGUAGES,
  markAlerts,
  noteWater,
  ownFarms,
  ownPlot,
  ownPlots,
  riskModels,
} from '../../world'
import type { Handlers } from '../handlers'
import { textIn } from '../shared/textTables'

const PAGE = 10

/** Some ids are ids of the database, others are texts. */
const idOf = ({ _id }: AlertRow) => (/^[0-9a-f]{24}$/.test(_id) ? new ObjectId(_id) : _id)

const pestNames = () =>
  LANGUAGES.map((_id) => ({
    _id,
    lang: Object.fromEntries(
      riskModels.map(({ identifier }) => [`PEST_${identifier}_NAME`, textIn(_id, `risk_dial_${identifier}`) ?? '']),
    ),
  }))

export const alertHandlers: Handlers<AlertMethods & ActionMethods> = {
  alertsWithLimitData(page) {
    const user = this.signedIn()
    // Pages count from zero: page 2 starts at alert 20.
    const first = countOf(page) * PAGE
    const shown = alertsOf(user).slice(first, first + PAGE)
    // The pest names are the same for the whole page, so they are sent once, with its first alert,
    // and only if some alert on the page is about pests.
    const named = shown.some(({ type }) => type === 'PEST_V2_ALERT')
    return shown.map((alert, index): AlertRecord => {
      const { customer: _customer, ...record } = alert
      return {
        ...record,
        _id: idOf(alert),
        read: isRead(user, alert),
        ...(named && !index && { pestV2Localization: pestNames() }),
      }
    })
  },

  markasread(id) {
    const user = this.signedIn()
    // The id may come back as an ObjectId, so it is compared as text.
    const alert = alertsOf(user).find(({ _id }) => _id === String(id)) ?? this.fail(404, 'alert_not_accessible_error')
    // Skipping alerts that are already read keeps their ids from piling up in the list.
    if (!isRead(user, alert)) markAlerts(user, ({ read }) => ({ read: [...read, alert._id] }))
  },

  markAllAsRead() {
    // The moment covers all earlier alerts, so the single ids can be emptied.
    markAlerts(this.signedIn(), () => ({ readUntil: new Date(), read: [] }))
  },

  markAllAsSeen() {
    markAlerts(this.signedIn(), () => ({ seenUntil: new Date() }))
  },

  /** Only reports of the caller's customer are signed. */
  getWeeklyReportAwsSignedURL(report) {
    // A missing location matches an alert without a report; the next line then finds no location
    // and refuses.
    const known = alertsOf(this.signedIn()).find(({ awsResponse }) => awsResponse?.Location === report?.Location)
    return known?.awsResponse?.Location ?? this.fail(404, 'alerts_report_not_fetched')
  },

  getAllFarmforAction() {
    const user = this.need('VIEW_ACTION')
    const own = ownPlots(user)
    return ownFarms(user).map(({ _id, name }) => ({
      _id,
      name,
      plots: own
        .filter(({ farmId }) => farmId === _id)
        .map((plot) => ({
          _id: plot._id,
          name: plot.name,
          sensorId: plot.sensorId,
          activeCropId: plot.activeCropId,
          activeCropName: crops.get(plot.activeCropId)?.crop.cropName,
        })),
    }))
  },

  saveTakeAction(action) {
    const user = this.need('VIEW_ACTION')
    const plot = ownPlot(this, action?.plot)
    const selectedAction =
      KINDS_OF_ACTION.find((kind) => kind === action.selectedAction) ?? this.fail(400, 'Unknown kind of action')
    const { startTime, endTime, createdOn } = action
    // Equal times pass, so an action may take no time at all.
    if (!(startTime instanceof Date && endTime instanceof Date && startTime <= endTime)) this.fail(400, 'No start time')
    // Farm, sensor and crop are taken from the plot, not from the client, which gives only the
    // text, the kind and the times.
    const saved = {
      action: String(action.action ?? ''),
      createdOn: createdOn instanceof Date ? createdOn : new Date(),
      farm: plot.farmId,
      plot: plot._id,
      selectedAction,
      sensor: plot.sensorId,
      activeCropId: plot.activeCropId,
      activeCropName: crops.get(plot.activeCropId)?.crop.cropName,
      startTime,
      endTime,
    }
    // The id, customer and creator come last, so nothing spread before can replace them.
    actions.insert({
      ...saved,
      ...conditionsOf(plot, saved),
      _id: randomUUID(),
      customer: plot.customer,
      creator: user._id,
    })
    // Only irrigation also counts as water for the plot, from its start time.
    if (selectedAction === 'page_take_action_predefined_irrigation') noteWater(plot._id, startTime)
  },
}
