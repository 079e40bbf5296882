/*
 * Supplies sample data on how customers call the service from programs of their own: one row a
 * customer with token, webhook and counts, and apart from it a list of the operations on offer.
 * Counted calls and operations can be matched by `methodType` and `path`, but neither list covers
 * the other: `/old/login` was called without being listed, and `/alerts` is listed without calls.
 */
import type { ApiTokenRecord, ApiUsageReport, WebhookRecord } from '../../../src/features/common/developer/backend'
import { ago, DAY } from '../clock'
import { Table } from '../table'

interface ApiAccessRow {
  /** The customer's id. */
  _id: string
  token?: ApiTokenRecord
  webhook?: WebhookRecord
  triggers?: { success?: number; fail?: number }
  calls?: ApiUsageReport['routeWiseHitData']
}

export const apiAccess = new Table<ApiAccessRow>('apiAccess', () => [
  {
    _id: 'customer-godavari',
    token: { token: 'demo-4c1f7a90b2e64d3c8f15', createdOn: ago(41 * DAY), limit: 10_000 },
    webhook: { endpoint: 'https://hooks.godavari.example/kirvo', updatedOn: ago(12 * DAY) },
    triggers: { success: 184, fail: 3 },
    calls: [
      { methodType: 'GET', path: '/plots', count: 412 },
      { methodType: 'GET', path: '/plots/{id}/readings', count: 2804 },
      { methodType: 'GET', path: '/forecast', count: 96 },
      { methodType: 'POST', path: '/old/login', count: 7 },
    ],
  },
])

/**
 * A `summary` may be absent, as for `/forecast`.
 */
export const apiOperations: NonNullable<ApiUsageReport['apiServerResponse']> = [
  { methodType: 'GET', path: '/plots', summary: 'All plots' },
  { methodType: 'GET', path: '/plots/{id}/readings', summary: 'Readings of a plot' },
  { methodType: 'GET', path: '/forecast' },
  { methodType: 'GET', path: '/alerts', summary: 'Alerts of the last days' },
]
