/*
 * Turns a customer into the text that form fields hold, and carries unsaved typing over to a newer
 * record. Missing values become empty texts, so a draft has no undefined fields. `rebasedDraft`
 * makes a draft of both the opened and the current customer, then lets `rebased` work on three
 * drafts of the same shape.
 */
import type { Customer, CustomerType } from '@/backend'
import { rebased } from '@/ui/forms/rebased'

/** What the forms hold while somebody types: text, as fields have it. */
export interface BillingDraft {
  billingName: string
  billingAddress: string
  billingAddressLine: string
  country: string
  state: string
  district: string
  town: string
  pincode: string
  GSTNumber: string
  billingPlan: string
}

export interface CustomerDraft {
  name: string
  type: CustomerType | ''
  category: string
  isInfluentialCustomer: boolean
  isKirvoXCustomer: boolean
  isTestAccount: boolean
  landSize: string
  primaryCrop: string
  ssl: string
  timezone: string
  lang: string
  distributor: string
  billing: BillingDraft
  /** The first user of a new customer. */
  admin: { name: string; email: string; countryCode: string; phone: string; password: string }
}

export const emptyBilling = (): BillingDraft => ({
  billingName: '',
  billingAddress: '',
  billingAddressLine: '',
  country: '',
  state: '',
  district: '',
  town: '',
  pincode: '',
  GSTNumber: '',
  billingPlan: '',
})

export const storedBilling = (customer: Customer): BillingDraft => ({
  billingName: customer.billingName ?? '',
  billingAddress: customer.billingAddress ?? '',
  billingAddressLine: customer.billingAddressLine ?? '',
  country: customer.billingCountry ?? '',
  state: customer.billingState ?? '',
  district: customer.billingDistrict ?? '',
  town: customer.town ?? '',
  pincode: customer.pincode ?? '',
  GSTNumber: customer.GSTNumber ?? '',
  billingPlan: customer.billingPlan ?? '',
})

/**
 * Starting values of a new customer, such as DEMO and English. Each call makes its own `billing`
 * and `admin`, so two forms never share them.
 */
export const emptyDraft = (): CustomerDraft => ({
  name: '',
  type: 'DEMO',
  category: '',
  isInfluentialCustomer: false,
  isKirvoXCustomer: false,
  isTestAccount: false,
  landSize: '',
  primaryCrop: '',
  ssl: '0',
  timezone: '',
  lang: 'en',
  distributor: '',
  billing: emptyBilling(),
  admin: { name: '', email: '', countryCode: '+91', phone: '', password: '' },
})

/**
 * Of the empty draft only `admin` survives; the rest is overwritten, so a customer without a type
 * gets an empty one and not DEMO. SSL becomes '1' for 1 or '1', '0' for any other stored value,
 * and stays empty when nothing is stored, so that an unset value isn't mistaken for off.
 */
export const storedDraft = (customer: Customer): CustomerDraft => ({
  ...emptyDraft(),
  name: customer.name,
  type: customer.type ?? '',
  category: customer.category ?? '',
  isInfluentialCustomer: !!customer.isInfluentialCustomer,
  isKirvoXCustomer: !!customer.isKirvoXCustomer,
  isTestAccount: !!customer.isTestAccount,
  landSize: String(customer.totalLandSize ?? ''),
  primaryCrop: customer.primaryCrop ?? '',
  ssl: customer.ssl === undefined ? '' : String(Number(Number(customer.ssl) === 1)),
  timezone: customer.timezone ?? '',
  lang: customer.lang ?? '',
  distributor: customer.distributor ?? '',
  billing: storedBilling(customer),
})

/** What was typed over the customer as it was when the form opened, over the customer as it is now. */
export function rebasedDraft(draft: CustomerDraft, opened: Customer, now: Customer): CustomerDraft {
  // Both go through the same conversion, so a field that is missing in one and empty in the other
  // compares as equal.
  const [before, after] = [storedDraft(opened), storedDraft(now)]
  // Handed over as one group, as a town or district means little without the state and country
  // around it. Billing is rebased on its own because the group names its fields, and the result
  // replaces the one from the outer call.
  const place = [['country', 'state', 'district', 'town']] satisfies (keyof BillingDraft)[][]
  return {
    ...rebased(draft, before, after),
    billing: rebased(draft.billing, before.billing, after.billing, place),
  }
}

/** Organisations of our own: no billing, no crop. */
export const isOrganisation = (type: string | undefined) => type === 'DISTRIBUTOR' || type === 'SUPPORT'
