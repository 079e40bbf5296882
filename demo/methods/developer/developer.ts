/*
 * Keeps a customer's API token and webhook, and reports the calls made with the API. Settings live
 * in one `apiAccess` row per customer: reads go through `accessOf` and changes through `change`,
 * and these two also check the right. A customer without a row simply has no settings yet.
 */
import { randomBytes } from 'node:crypto'
import type { DeveloperMethods } from '../../../src/features/common/developer/backend'
import type { Caller } from '../../protocol/caller'
import { apiAccess, apiOperations, customerOfDevice, devices } from '../../world'
import type { Handlers } from '../handlers'

type Row = NonNullable<ReturnType<typeof apiAccess.get>>

function change(caller: Caller, values: Partial<Row>) {
  const { customer } = caller.need('MANAGE_KIRVO_API')
  if (!customer) return caller.fail(404, 'Unknown customer')
  // The row is made at the first change, so that the update has something to write to.
  if (!apiAccess.get(customer)) apiAccess.insert({ _id: customer })
  apiAccess.update(customer, values)
}

const accessOf = (caller: Caller) => apiAccess.get(caller.need('VIEW_KIRVO_API').customer)

/**
 * Serves both generating and regenerating: the new token overwrites the old one in the row.
 */
function newToken(this: Caller) {
  const token = { token: `demo-${randomBytes(10).toString('hex')}`, createdOn: new Date(), limit: 10_000 }
  change(this, { token })
  return token
}

export const developer: Handlers<DeveloperMethods> = {
  getActiveApiTokenForCustomer() {
    return accessOf(this)?.token
  },
  generateTokenForCustomer: newToken,
  regenerateTokenForCustomer: newToken,
  revokeTokenForCustomer() {
    change(this, { token: undefined })
  },

  getAPISpecAndHitCount() {
    const calls = accessOf(this)?.calls
    // Without recorded calls both hit fields are left out. Counts of 3 and 4 give a total of 7.
    return {
      apiServerResponse: apiOperations,
      ...(calls && {
        routeWiseHitData: calls,
        apiHitData: { count: calls.reduce((sum, { count }) => sum + count, 0) },
      }),
    }
  },

  getCustomerWebhook() {
    return accessOf(this)?.webhook
  },
  getCustomerWebhookTriggers() {
    return accessOf(this)?.triggers ?? {}
  },
  saveUpdateWebhookForCustomer(endpoint) {
    if (!/^https:\/\/\S+$/.test(endpoint)) this.fail(400, 'Please enter valid API endpoint.')
    change(this, { webhook: { endpoint, updatedOn: new Date() } })
  },
  deleteCustomerWebhook() {
    change(this, { webhook: undefined })
  },

  getAllDeviceForCustomer() {
    const { customer } = this.signedIn()
    // The test for a customer keeps a caller without one from matching devices without one. The
    // key is taken off each device before it is returned.
    return devices
      .find((device) => !!customer && customerOfDevice(device) === customer)
      .map(({ deviceApiKey: _key, ...device }) => device)
  },
}
