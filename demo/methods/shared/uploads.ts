/*
 * Permits uploads for signed-in users and finds customers by name for callers with the rights
 * named in the search.
 */
import type { UploadMethods } from '../../../src/backend/uploads'
import type { CustomerSearchMethods } from '../../../src/ui/uploads/backend'
import { limit } from '../../protocol/limits'
import { permit } from '../../uploads/permissions'
import { world } from '../../world'
import type { Handlers } from '../handlers'

const MOST_FOUND = 20

export const uploads: Handlers<UploadMethods & CustomerSearchMethods> = {
  permitUpload(directive, { type, size }) {
    const user = this.signedIn()
    // Counted before permit is asked, so refused uploads use up the limit too.
    limit(`uploads of ${user._id}`, 200, 10)
    return permit(directive, user, type, size)
  },

  getCustomerSearchList({ queryName }) {
    this.need('VIEW_CUSTOMER', 'MANAGE_CUSTOMER', 'VIEW_INFORMATION_MANAGEMENT', 'DEVICE_MGMT')
    // A missing name becomes an empty text, which every name includes, so the search then returns
    // the first customers up to MOST_FOUND.
    const text = String(queryName ?? '').toLowerCase()
    return world.customers
      .find(({ name }) => name.toLowerCase().includes(text))
      .slice(0, MOST_FOUND)
      .map(({ _id, name }) => ({ _id, name }))
  },
}
