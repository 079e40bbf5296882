/*
 * Lets staff manage billing plans, the app versions and the applications of developers. Plans pass
 * through readPlan before they are stored, and both verdicts on an application go through decide.
 * The app versions live in a variable of this module, so they last only as long as the process.
 */
import { randomUUID } from 'node:crypto'
import type { BillingPlanRecord } from '../../../src/backend/records'
import type { AppInformationRecord, ServiceSettingsMethods } from '../../../src/features/staff/service-settings/backend'
import type { Caller } from '../../protocol/caller'
import { billingPlans, developerApps } from '../../world'
import type { Handlers } from '../handlers'

const PRICES = [
  'mainUnitPrice',
  'satelliteUnitPrice',
  'polyhouseUnitPrice',
  'nurseryUnitPrice',
  'soilMoistureUnitPrice',
] as const

/** The app versions that were saved last. */
let information: AppInformationRecord = {
  _id: 'app-information',
  androidVersion: '4.6.0',
  iOSVersion: '4.6.0',
  activateFor: '*',
}

/**
 * Builds a new object from the name, the currency and the listed prices, so other keys of the
 * request never reach the store.
 */
function readPlan(caller: Caller, plan: Omit<BillingPlanRecord, '_id'>): Omit<BillingPlanRecord, '_id'> {
  const name = String(plan?.name ?? '').trim()
  if (!name) caller.fail(400, 'A plan needs a name')
  const prices = PRICES.map((unit) => {
    const price = plan[unit]
    // Zero is a valid price, but a number sent as text, NaN and Infinity are refused.
    const isPrice = typeof price === 'number' && Number.isFinite(price) && price >= 0
    return [unit, isPrice ? price : caller.fail(400, 'A plan needs a price for each device')]
  })
  return { name, currency: String(plan.currency), ...Object.fromEntries(prices) }
}

function decide(caller: Caller, id: string, status: string) {
  caller.need('SUPER_ADMIN')
  // An application is decided once: the update below marks it as reviewed, so a second verdict
  // ends here with 404.
  if (!developerApps.get(id) || developerApps.get(id)!.reviewed) caller.fail(404, 'This application awaits no review')
  developerApps.update(id, { status, reviewed: true })
}

export const serviceSettings: Handlers<ServiceSettingsMethods> = {
  createBillingPlan(plan) {
    this.need('SUPER_ADMIN')
    // The fresh id holds because readPlan returns no _id that could override it.
    billingPlans.insert({ _id: randomUUID(), ...readPlan(this, plan) })
  },
  updateBillingPlan(plan) {
    this.need('SUPER_ADMIN')
    // The plan is read before the lookup, so a faulty plan gives 400 even if its id is unknown.
    if (!billingPlans.update(plan._id, readPlan(this, plan))) this.fail(404, 'Unknown plan')
  },

  getAppInformation() {
    this.need('SUPER_ADMIN')
    return information
  },
  updateAppInformation({ androidVersion, iOSVersion, activateFor }) {
    this.need('SUPER_ADMIN')
    // Replaces the whole record, so a field left out of the request is not kept from before.
    return (information = { _id: 'app-information', androidVersion, iOSVersion, activateFor })
  },

  getInReviewApps() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return developerApps.find(({ reviewed }) => !reviewed)
  },
  getReviewedApps() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return developerApps.find(({ reviewed }) => !!reviewed)
  },
  getDetailsOfTheApp(id) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return developerApps.get(id) ?? this.fail(404, 'Unknown application')
  },
  approveDeveloperApp(id) {
    decide(this, id, 'APPROVED')
  },
  rejectDeveloperApp(id) {
    decide(this, id, 'REJECTED')
  },
}
