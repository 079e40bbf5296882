/*
 * Builds the lines of a customer's card from the record and two collections. Distributor and
 * billing plan are stored as ids and looked up by name, and places go through titleCase. The
 * lookups see only what the collections hold at the time of the call, so a name that can't be
 * found shows as a dash.
 */
import { collection, type Customer } from '@/backend'
import { titleCase } from '@/ui/choices/options'

/**
 * A category that this table lacks gives an empty value, while a customer without a category gets
 * a dash.
 */
const categories: Record<string, string> = { RETAIL_CUSTOMER: 'Retail Customer', IB_CUSTOMER: 'IB Customer' }

/**
 * Gives undefined when no record is found, which the caller's fallback turns into a dash.
 */
const name = (from: 'distributor' | 'billingPlan', id: string | undefined) => collection(from).findOne(id)?.name
/**
 * titleCase needs a string, so a missing place goes in as empty text.
 */
const titled = (text: string | undefined) => titleCase(text ?? '')

/** What a customer's card says, line by line: text key and value. */
export const customerFacts = (customer: Customer): [label: string, value: string | number][] => [
  ['page_customer_distributor', name('distributor', customer.distributor) || '-'],
  ['page_customer_timezone', customer.timezone ?? ''],
  ['page_profile_language', customer.lang || '-'],
  ['page_customer_billing_name', customer.billingName || '-'],
  ['page_customer_billing_address', customer.billingAddress || '-'],
  ['page_customer_billing_address_line2', customer.billingAddressLine || '-'],
  ['page_customer_billing_country', titled(customer.billingCountry) || '-'],
  ['page_customer_billing_state', titled(customer.billingState) || '-'],
  ['page_customer_billing_district', titled(customer.billingDistrict) || '-'],
  ['page_customer_billing_town', titled(customer.town) || '-'],
  ['page_customer_billing_pincode', customer.pincode || '-'],
  ['page_customer_billing_plan', name('billingPlan', customer.billingPlan) || '-'],
  ['page_customer_GST_number', customer.GSTNumber || '-'],
  ['SSL', customer.ssl || '-'],
  ['onboarding_v4_personal_details_total_land_size_input_label', customer.totalLandSize || '-'],
  ['page_customer_category', customer.category ? (categories[customer.category] ?? '') : '-'],
]
