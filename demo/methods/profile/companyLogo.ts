import type { CompanyLogoMethods } from '../../../src/features/profile/backend'
import { storedFile } from '../../uploads/store'
import { world } from '../../world'
import type { Handlers } from '../handlers'

export const companyLogo: Handlers<CompanyLogoMethods> = {
  updateCompanyLogoForCoBranding({ imageUrl }) {
    const { customer } = this.need('MANAGE_CO_BRANDING')
    if (!customer || !storedFile(String(imageUrl))?.length) return this.fail(400, 'upload_failed')
    world.customers.update(customer, { coBrandingData: { imageUrl } })
  },

  removeCompanyLogoForCoBranding() {
    const { customer } = this.need('MANAGE_CO_BRANDING')
    if (customer) world.customers.update(customer, { coBrandingData: undefined })
  },
}
