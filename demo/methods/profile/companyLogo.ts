/*
 * Sets or removes the logo that a customer account shows for co-branding, and notes each change
 * with its old value. Both handlers need the co-branding permission and read the old value before
 * they update, because the note could not recover it afterwards.
 */
import type { CompanyLogoMethods } from '../../../src/features/common/profile/backend'
import { storedPath } from '../../uploads/store'
import { noteChange, world } from '../../world'
import type { Handlers } from '../handlers'

export const companyLogo: Handlers<CompanyLogoMethods> = {
  updateCompanyLogoForCoBranding(logo) {
    const { customer } = this.need('MANAGE_CO_BRANDING')
    const path = storedPath(logo.imageUrl)
    if (!customer || !path) return this.fail(400, 'upload_failed')
    // The address is rebuilt from this server's origin and the stored path, not taken over as it
    // was sent.
    const imageUrl = this.line.origin + path
    const oldValue = world.customers.get(customer)?.coBrandingData
    world.customers.update(customer, { coBrandingData: { imageUrl } })
    noteChange(
      this,
      'CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_CHANGE',
      { _id: customer },
      { oldValue, newValue: { imageUrl } },
    )
  },

  removeCompanyLogoForCoBranding() {
    const { customer } = this.need('MANAGE_CO_BRANDING')
    const oldValue = world.customers.get(customer)?.coBrandingData
    // With no logo to remove, the call ends quietly and notes no change.
    if (!customer || !oldValue) return
    world.customers.update(customer, { coBrandingData: undefined })
    noteChange(this, 'CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_REMOVE', { _id: customer }, { oldValue })
  },
}
