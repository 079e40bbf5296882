/*
 * Lists the priced kinds of device and builds records that hold one value for each of them. A kind
 * added to the list gets its value in pricesOf too.
 */
import type { BillingPlanRecord } from '@/backend/records'

type Price = Extract<keyof BillingPlanRecord, `${string}Price`>

/** The kinds of device that a plan has a price for, with the id of its field. */
export const units: { price: Price; label: string; id: string }[] = [
  { price: 'mainUnitPrice', label: 'device_add_gsm_gateway', id: 'billing-plan-main-unit-price' },
  { price: 'satelliteUnitPrice', label: 'device_add_gsm_irrigation_node', id: 'billing-plan-satellite-unit-price' },
  { price: 'polyhouseUnitPrice', label: 'device_add_polyhouse', id: 'billing-plan-polyhouse-unit-price' },
  { price: 'nurseryUnitPrice', label: 'device_add_gsm_nursery_node', id: 'billing-plan-nursery-unit-price' },
  {
    price: 'soilMoistureUnitPrice',
    label: 'device_add_gsm_soil_moisture_node',
    id: 'billing-plan-soil-moisture-unit-price',
  },
]

/**
 * Object.fromEntries loses the key names, hence the cast, which holds only as long as units lists
 * each Price key. With () => 100, each price becomes 100.
 */
export const pricesOf = <Value>(valueOf: (price: Price) => Value) =>
  Object.fromEntries(units.map(({ price }) => [price, valueOf(price)])) as Record<Price, Value>
