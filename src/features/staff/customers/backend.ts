/*
 * Types what the customer pages exchange with the server: the payloads they send, the records they
 * get back, and the remote methods and publications that carry them. Nothing here runs. The
 * declaration at the end merges both lists into the interfaces of the call module, so that a
 * method name given to `call` also settles its arguments and its result.
 */
import type { Customer, CustomerType, User } from '@/backend/records'

export interface Named {
  _id: string
  name: string
}

export interface EntitlementDefinition {
  entitlement: string
  name: string
  desc?: string
}

export interface CropWithVarieties {
  identifier: string
  crop: string
  variety?: { identifier: string; variety: string }[]
}

/**
 * Identifiers, not names, in two flat lists. `withCrop` and `withVariety` keep them in step, so
 * change them through those: a variety added by hand would stand without its crop.
 */
export interface CropChoice {
  selectedCrops: string[]
  selectedVarieties: string[]
}

/** What both forms send of a customer. */
type BillingFields = Partial<
  Record<
    | 'billingName'
    | 'billingAddress'
    | 'billingAddressLine'
    | 'pincode'
    | 'billingCountry'
    | 'billingState'
    | 'billingDistrict'
    | 'town'
    | 'billingPlan'
    | 'GSTNumber',
    string
  >
>

/**
 * The billing fields are all optional by inheritance, because an organisation is sent without
 * them.
 */
export interface NewCustomer extends BillingFields {
  /** Of the customer's first user. */
  email: string
  password: string
  name: string
  username: string
  countryCode: string
  customerName: string
  primaryCrop: string
  customerType: CustomerType
  customerCategory: string
  timezone: string
  customerDistributor?: string
  entitlements: string[]
  lang: string
  /**
   * Literal types: any other currency or measurement standard fails to compile.
   */
  internationalization: { currencyType: 'INR'; measurementStandard: 'SI' }
  isTestAccount: boolean
  totalLandSize: number
  isInfluentialCustomer: boolean
  isKirvoXCustomer: boolean
}

/**
 * Keys and names run in parallel, since `changeOf` maps both from the same rows. The names are
 * what the question before a save shows.
 */
export interface EntitlementChange {
  added: string[]
  deleted: string[]
  addedNames: string[]
  deletedNames: string[]
}

/**
 * Some fields are named differently than in `NewCustomer`: `type`, `category` and `distributor`
 * here, `customerType`, `customerCategory` and `customerDistributor` there. A payload of one can't
 * stand in for the other.
 */
export interface CustomerUpdate extends BillingFields {
  _id: string
  name: string
  type?: CustomerType
  primaryCrop: string
  distributor?: string
  timezone?: string
  lang?: string
  ssl?: number | string
  totalLandSize: number
  category?: string
  isTestAccount: boolean
  isInfluentialCustomer: boolean
  isKirvoXCustomer: boolean
  /**
   * Left out when no entitlement changes, as `changeOf` then gives undefined.
   */
  entitlements?: EntitlementChange
}

/**
 * Everything but the id may be missing, so a reader has to cope with gaps at each level.
 */
export interface UpdateLog {
  _id: string
  updatedBy?: { name?: string; role?: string }
  methodName?: string
  type?: string
  updatedOn?: Date
  updatedData?: {
    entitlements?: { added?: string[]; deleted?: string[] }
    changedData?: { oldData?: object; updatedData?: object }
  }
}

/** Here the customer is the record itself. */
export type FoundUser = Pick<User, '_id' | 'username' | 'emails' | 'user_role' | 'profile'> & {
  customer?: Pick<Customer, 'name' | 'type'>
}

export interface CustomersMethods {
  /** Makes it the customer in context. */
  updateCustomerForSuperAdmin(customerId: string): void
  getDistributors(): Named[]
  getKirvoCropsAndVarietiesList(): CropWithVarieties[]
  uniqueCustomerIdsWithCropAndVarieties(crops: CropChoice): string[]
  getTimezones(): string[]
  getALLBillingPlan(): Named[]
  getCropListForAddCustomer(): { crop: string }[]
  allEntitlement(): EntitlementDefinition[]
  /** What a customer of this type starts with. The field is spelled like this. */
  getCustomerEntitlementMap(type: CustomerType): { entitltments?: string[] } | undefined
  createNewCustomer(customer: NewCustomer): void
  updateCustomer(update: CustomerUpdate): void
  updateEntitlement(customerId: string, entitlement: string, on: boolean): void
  /** Pages of 20. */
  getCustomerUpdateLogs(
    customerId: string,
    page: number,
  ): { list?: UpdateLog[]; custDetails?: Pick<Customer, 'name' | 'type'> } | undefined
  findUserByEmailOrUsername(text: string): FoundUser[]
}

/**
 * The keys are collection names, as in `collection('distributor')`. Both publications below fill
 * the same three.
 */
interface CustomerDocuments {
  customer: Customer
  distributor: Named
  billingPlan: Named
}

export interface CustomersPublications {
  /** Every customer, newest first. */
  allCustomer(
    search: string,
    types: string[],
    distributorId: string,
    limit: number,
    states: string[],
    customerIds: string[],
    varieties: string[],
  ): CustomerDocuments
  /** Those of the user's own organisation. */
  selectedCustomer(
    search: string,
    types: string[],
    limit: number,
    states: string[],
    customerIds: string[],
    varieties: string[],
  ): CustomerDocuments
}

/**
 * Interface merging adds to what other areas declare and replaces nothing, so a method name must
 * not be declared twice with different types.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends CustomersMethods {}
  interface Publications extends CustomersPublications {}
}
