/*
 * Lets staff list, save and end feature alerts, and turn an uploaded file into a list of
 * customers. What a client sends to save an alert goes through checked, which refuses incomplete
 * settings and copies the known fields into the promptData of a row in featureAlerts. Whether an
 * alert is active is not stored but worked out by isLive, so ending one means moving its expiry
 * date to the present. Each handler asks for its right first.
 */
import { randomUUID } from 'node:crypto'
import type {
  FeatureLaunchMethods,
  FeaturePromptData,
} from '../../../src/features/staff/staff-messaging/feature-launch/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { storedFile } from '../../uploads/store'
import { featureAlerts, isLive, newestFirst, world } from '../../world'
import type { Handlers } from '../handlers'

const PAGE = 10
const MOST_PICTURES = 6

const alertOf = (caller: Caller, id: string) => featureAlerts.get(id) ?? caller.fail(404, 'Alert not found!')
/**
 * Trimming serves only to refuse blank texts; the value is kept as sent, and its outer spaces
 * count towards the 250 characters.
 */
const isText = (value: unknown): value is string => typeof value === 'string' && !!value.trim() && value.length <= 250
const isFilled = (value: unknown) => Array.isArray(value) && value.length > 0

/** The fields that an alert has, of what the client sends. */
function checked(caller: Caller, data: FeaturePromptData): FeaturePromptData {
  const { cropMode, customerMode, customerCsvData, images = [], expiryDate } = data
  const { updateName, bannerTitle, bannerImage, customerCategories, entitlements } = data
  // Some lists are needed only in the mode that uses them: customer types for CUSTOMER_TYPE, a
  // customer list for CUSTOMER_CSV. With no customerMode neither is asked for. A picture needs a
  // link only if it is clickable.
  const isWhole =
    [updateName, bannerTitle].every(isText) &&
    [customerCategories, entitlements].every(isFilled) &&
    !!bannerImage &&
    images.length <= MOST_PICTURES &&
    images.every(({ image, isClickable, link }) => !!image && (!isClickable || isText(link))) &&
    expiryDate instanceof Date &&
    (cropMode === 'ALL_CROPS' || isFilled(data.crops)) &&
    (customerMode !== 'CUSTOMER_TYPE' || isFilled(data.customerTypes)) &&
    (customerMode !== 'CUSTOMER_CSV' || isFilled(customerCsvData?.customerList))
  if (!isWhole) caller.fail(400, 'Some settings of this alert are missing.')
  // Spreading false adds nothing, so lists of a mode that was not chosen are dropped. With
  // CUSTOMER_CSV, for example, customerTypes left over from an earlier choice are not stored.
  return {
    updateName,
    bannerTitle,
    bannerImage,
    customerCategories,
    entitlements,
    expiryDate,
    cropMode,
    images: images.map(({ image, isClickable, link }) => ({ image, isClickable, link })),
    ...(cropMode === 'SPECIFIC_CROPS' && { crops: data.crops }),
    ...(customerMode && { customerMode }),
    ...(customerMode === 'CUSTOMER_TYPE' && { customerTypes: data.customerTypes }),
    ...(customerMode === 'CUSTOMER_CSV' && { customerCsvData }),
  }
}

export const featureLaunch: Handlers<FeatureLaunchMethods> = {
  getAllFeatureLaunchDiscoveryAlerts(page, { types = [], sortBy } = {}) {
    this.need('VIEW_FEATURE_ALERT_IM')
    // No types means no restriction. Otherwise each alert is sorted into ACTIVE or EXPIRED as it
    // stands at this moment.
    const chosen = featureAlerts.find((alert) => !types.length || types.includes(isLive(alert) ? 'ACTIVE' : 'EXPIRED'))
    // Any sortBy switches from the day of creation to the expiry date, latest first; ASC then
    // turns that order round. This must happen before the page is cut out, or only the rows within
    // one page would be in order.
    const found = newestFirst(chosen, ({ createdOn, promptData }) => (sortBy ? promptData.expiryDate : createdOn))
    if (sortBy === 'ASC') found.reverse()
    const from = countOf(page) * PAGE
    return found.slice(from, from + PAGE).map(({ _id, promptData }) => ({ _id, promptData }))
  },

  getFeatureLaunchDiscoveryAlert(id) {
    this.need('VIEW_FEATURE_ALERT_IM')
    const found = featureAlerts.get(id)
    // An unknown id gives undefined rather than an error. Who has visited the alert is not sent
    // along.
    return found && { _id: found._id, promptData: found.promptData }
  },

  endFeatureLaunchDiscoveryAlert(id) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    const alert = alertOf(this, id)
    if (!isLive(alert)) this.fail(409, 'This alert has ended already.')
    // The other settings are spread in, because promptData is handed over as a whole.
    featureAlerts.update(id, { promptData: { ...alert.promptData, expiryDate: new Date() } })
  },

  processCSVforAllFeatureLaunchDiscoveryAlerts(file) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    const text = storedFile(String(file?.Location))?.toString('utf8') ?? this.fail(400, 'upload_failed')
    // Splits at white space, commas, semicolons and quotes, so one column or several will do.
    // Headings and other words fall away because no customer has them as an id.
    const ids = text.split(/[\s,;"]+/).filter((id) => !!world.customers.get(id))
    // Keeps the first of each id, in the order of the file.
    return [...new Set(ids)]
  },

  updateFeatureLaunchDiscoveryAlert(id, data) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    const promptData = checked(this, data)
    // An existing alert keeps its createdOn and visitedBy. The check for a day that is over comes
    // after this branch and so holds for new alerts only.
    if (id) {
      alertOf(this, id)
      featureAlerts.update(id, { promptData })
      return id
    }
    // The date is certain to be there, since checked has refused anything but a Date.
    if (promptData.expiryDate! <= new Date()) this.fail(400, 'This day is over already.')
    const _id = randomUUID()
    featureAlerts.insert({ _id, createdOn: new Date(), promptData, visitedBy: [] })
    return _id
  },
}
