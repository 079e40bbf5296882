import type { Customer, User } from '@/backend'
import type { RoleDefinition } from './backend'

type Colour = 'blue' | 'yellow' | 'pink' | 'green' | 'purple'

/** Label and colour of each role. A label is a text key or, for roles of our own staff, plain words. */
export const roles: Record<string, { label: string; colour?: Colour } | undefined> = {
  CUSTOMER_ADMIN: { label: 'page_user_customer_admin', colour: 'blue' },
  FARM_MANAGER: { label: 'page_users_farm_manager', colour: 'yellow' },
  FARM_VIEWER: { label: 'page_users_farm_viewer', colour: 'pink' },
  DISTRIBUTOR: { label: 'page_user_distributor' },
  SUPPORT_L1: { label: 'page_user_support_l1', colour: 'green' },
  SUPPORT_L2: { label: 'page_user_support_l2' },
  BILLING_ADMIN: { label: 'page_user_support_billing_admin' },
  DEVICE_ADMIN: { label: 'page_user_support_device_admin' },
  FIELD_ENGINEER: { label: 'Field engineer', colour: 'green' },
  AGRI_RESEARCHER: { label: 'Agri Researcher', colour: 'purple' },
}

/** Roles to choose from. */
export const roleOptions = (offered: readonly RoleDefinition[] = []) =>
  offered.map(({ role, name }) => ({ value: role, label: roles[role]?.label ?? name }))

/** Whether a user belongs in the list: no administrators of the service, and nobody who only works for the customer. */
export const isListed = ({ roles = [], customer, distributor }: User, context: Customer | undefined) =>
  !roles.includes('SUPER_ADMIN') &&
  (context?.type === 'DISTRIBUTOR' || !customer || !distributor || customer === distributor)
