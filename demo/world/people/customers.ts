import type { Customer, User } from '../../../src/backend/records'
import { Table } from '../table'

export const customers = new Table<Customer>('customer')

/** The language in which somebody reads the service: their own, or that of their customer. */
export const languageOf = (user: User | undefined) => user?.profile?.lang || customers.get(user?.customer)?.lang || 'en'

/** Whether somebody's customer has the second crop framework. */
export const usesV2 = (user: User) => !!customers.get(user.customer)?.entitlements?.includes('ENABLE_CROP_FRAMEWORK_V2')
