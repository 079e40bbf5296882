/*
 * Turns the draft of a customer form into what goes to the server, once for a new customer and
 * once for a stored one. A new customer gets the draft's values nearly as they stand, while an
 * update weighs many of them against the stored record and falls back to it. In both, the
 * customer's type decides which billing fields are taken from the draft.
 */
import type { Customer, CustomerType } from '@/backend'
import type { CustomerUpdate, EntitlementChange, NewCustomer } from '../backend'
import { isOrganisation, type CustomerDraft } from './draft'
import { withGrowthStage } from './entitlementRules'

/** What a form sends. Fields that it doesn't show are left out. */
export function newCustomer(
  draft: CustomerDraft,
  keys: readonly string[],
  distributor: string | undefined,
): NewCustomer {
  const { admin, billing } = draft
  // The cast checks nothing at run time, so a type has to be chosen before this is called.
  const type = draft.type as CustomerType
  // Spreading false adds no keys, so a condition that fails leaves its fields out altogether
  // instead of sending them as undefined.
  return {
    email: admin.email,
    password: admin.password,
    name: admin.name,
    username: admin.phone,
    customerName: draft.name,
    primaryCrop: draft.primaryCrop,
    customerType: type,
    customerCategory: draft.category,
    timezone: draft.timezone,
    ...(distributor !== undefined && { customerDistributor: distributor }),
    countryCode: admin.countryCode,
    ...(!isOrganisation(type) && {
      billingName: billing.billingName,
      billingAddress: billing.billingAddress,
      billingAddressLine: billing.billingAddressLine,
      pincode: billing.pincode,
      billingCountry: billing.country,
      billingState: billing.state,
      billingDistrict: billing.district,
      town: billing.town,
    }),
    entitlements: withGrowthStage(keys, type),
    lang: draft.lang,
    ...(type === 'PAID' && { billingPlan: billing.billingPlan, GSTNumber: billing.GSTNumber }),
    internationalization: { currencyType: 'INR', measurementStandard: 'SI' },
    isTestAccount: draft.isTestAccount,
    totalLandSize: Number(draft.landSize),
    isInfluentialCustomer: draft.isInfluentialCustomer,
    isKirvoXCustomer: draft.isKirvoXCustomer,
  }
}

/** Whatever the form doesn't show or was emptied keeps its stored value. */
export function customerUpdate(
  draft: CustomerDraft,
  stored: Customer,
  entitlements: EntitlementChange | undefined,
  showsSsl: boolean,
): CustomerUpdate {
  // The type that results counts below, not the one in the draft: with none chosen, a stored PAID
  // customer is still treated as paid.
  const type = draft.type || stored.type
  const { billing } = draft
  const isPaid = type === 'PAID'
  // For a paid customer the trimmed text wins unless it is blank: " Pune " gives "Pune", and "  "
  // gives the kept value. For any other type the typed text is ignored.
  const typed = (text: string, kept: string | undefined) => (isPaid && text.trim()) || kept
  // District and town go as a pair. With either one filled in, both come from the draft, so a new
  // district is never sent with the stored town of another one. With both empty, both stay as
  // stored.
  const hasPlace = isPaid && (billing.district || billing.town)
  // The three flags have no fallback: with one, a flag that was switched off would turn back into
  // a stored true.
  return {
    _id: stored._id,
    name: draft.name.trim() || stored.name,
    type,
    primaryCrop: draft.primaryCrop,
    distributor: draft.distributor || stored.distributor,
    timezone: draft.timezone || stored.timezone,
    billingName: typed(billing.billingName, stored.billingName),
    billingAddress: typed(billing.billingAddress, stored.billingAddress),
    billingState: typed(billing.state, stored.billingState),
    lang: draft.lang || stored.lang,
    GSTNumber: (isPaid && billing.GSTNumber) || stored.GSTNumber,
    billingPlan: (isPaid && billing.billingPlan) || stored.billingPlan,
    ssl: (showsSsl && draft.ssl) || stored.ssl,
    totalLandSize: Number(draft.landSize),
    ...(draft.category && { category: draft.category }),
    isTestAccount: draft.isTestAccount,
    isInfluentialCustomer: draft.isInfluentialCustomer,
    isKirvoXCustomer: draft.isKirvoXCustomer,
    ...(isPaid && { billingAddressLine: billing.billingAddressLine, pincode: billing.pincode }),
    billingCountry: typed(billing.country, stored.billingCountry),
    billingDistrict: hasPlace ? billing.district : stored.billingDistrict,
    town: hasPlace ? billing.town : stored.town,
    ...(entitlements && { entitlements }),
  }
}
