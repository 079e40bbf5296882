/*
 * Describes the pages for adding, editing and viewing an inventory item as route records, each
 * loading its page on demand. Adding and editing name a right they need and `/farm-expenses` as
 * the way out; the stock details name neither, nor a title.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/kirvo-inventory/add',
    name: 'add-farm-inventory',
    title: 'kirvo_farms_add_inventory_navbar_title',
    page: 'addInventory',
    load: () => import('./AddInventory.vue'),
    needs: ['ADD_FARM_INVENTORY'],
    otherwise: '/farm-expenses',
  },
  {
    path: '/kirvo-inventory/edit/:itemId',
    name: 'edit-farm-inventory',
    title: 'kirvo_farms_edit_inventory_navbar_title',
    page: 'editInventory',
    load: () => import('./EditInventory.vue'),
    needs: ['EDIT_FARM_INVENTORY'],
    otherwise: '/farm-expenses',
  },
  {
    path: '/kirvo-inventory/stock-details/:itemId',
    name: 'view-stock-transactions',
    page: 'stockTransactionDetails',
    load: () => import('./StockDetails.vue'),
  },
] satisfies AreaRoute[]
