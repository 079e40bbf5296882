import type { Customer, User } from '../../../src/backend/records'
import type { DeviceRow } from '../devices/kinds'
import { customerOfDevice } from '../devices/messages'
import { Table } from '../table'

export const customers = new Table<Customer>('customer')

/** The language in which somebody reads the service: their own, or that of their customer. */
export const languageOf = (user: User | undefined) => user?.profile?.lang || customers.get(user?.customer)?.lang || 'en'

/** Whether the customer of somebody or something has the second crop framework. */
export const usesV2 = ({ customer }: Pick<User, 'customer'>) =>
  !!customers.get(customer)?.entitlements?.includes('ENABLE_CROP_FRAMEWORK_V2')

export const ownerOf = (device: DeviceRow) => customers.get(customerOfDevice(device))
