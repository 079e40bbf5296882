/*
 * Builds the rows of label, old value and new value that are shown before a customer is saved.
 * Rows that don't differ are in the result as well, so whoever wants the changes alone has to
 * compare `from` with `to`. Ids of distributors and plans become names through the two lookups
 * passed in.
 */
import type { Customer } from '@/backend'
import { plainText } from '@/format'
import type { CustomerUpdate } from '../backend'

interface Names {
  distributor: (id: string | undefined) => string | undefined
  plan: (id: string | undefined) => string | undefined
}

/**
 * A flag that was never stored reads as No, so going from undefined to false is no change.
 */
const yesNo = (value: unknown) => (value ? 'Yes' : 'No')
const list = (heading: string, names: readonly string[]) => `${heading} ${names.join(', ') || 'None'}`

/** What was and what will be, for the question before the save. */
export function comparison(before: Customer, after: CustomerUpdate, names: Names) {
  // Judged by the type after the save: a customer who stops paying gets no billing rows.
  const isPaid = after.type === 'PAID'
  // Gives a list of one row or none, so that the spread below leaves out a hidden row without a
  // trace.
  const row = (label: string, from: unknown, to: unknown, isShown = true) =>
    isShown ? [{ label, from: plainText(from), to: plainText(to) }] : []
  const distributor = (id: string | undefined) => names.distributor(id) ?? '-'
  // A category missing from the update falls back to the old one and shows as unchanged. The
  // credits row appears only on the way from PAID to TRIAL or DEMO: with 500 credits it reads 500
  // to 0.
  return [
    ...row('Name', before.name, after.name),
    ...row('Type', before.type, after.type, isPaid),
    ...row('Primary Crop', before.primaryCrop, after.primaryCrop),
    ...row('Distributor', distributor(before.distributor), distributor(after.distributor), isPaid),
    ...row('Category', before.category, after.category ?? before.category),
    ...row('Timezone', before.timezone, after.timezone),
    ...row('SSL', before.ssl, after.ssl),
    ...row('Language', before.lang, after.lang),
    ...row('Billing name', before.billingName, after.billingName, isPaid),
    ...row('Billing address', before.billingAddress, after.billingAddress, isPaid),
    ...row('Billing address line 2', before.billingAddressLine, after.billingAddressLine, isPaid),
    ...row('Billing country', before.billingCountry, after.billingCountry, isPaid),
    ...row('Billing state', before.billingState, after.billingState, isPaid),
    ...row('Billing district', before.billingDistrict, after.billingDistrict, isPaid),
    ...row('Town', before.town, after.town, isPaid),
    ...row('Pincode', before.pincode, after.pincode, isPaid),
    ...row('GST Number', before.GSTNumber, after.GSTNumber, isPaid),
    ...row('Is Test account', yesNo(before.isTestAccount), yesNo(after.isTestAccount)),
    ...row('Influencer Customer', yesNo(before.isInfluentialCustomer), yesNo(after.isInfluentialCustomer)),
    ...row('Kirvo X Customer', yesNo(before.isKirvoXCustomer), yesNo(after.isKirvoXCustomer)),
    ...row('TotalLandSize', before.totalLandSize, after.totalLandSize),
    ...row('Billing plan', names.plan(before.billingPlan), names.plan(after.billingPlan), isPaid),
    ...(after.entitlements
      ? row(
          'Entitlements',
          list('Added:', after.entitlements.addedNames),
          list('Removed:', after.entitlements.deletedNames),
        )
      : []),
    ...row(
      'CREDITS',
      before.credits ?? 0,
      '0',
      before.type === 'PAID' && (after.type === 'TRIAL' || after.type === 'DEMO'),
    ),
  ]
}
