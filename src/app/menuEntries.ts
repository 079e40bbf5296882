/*
 * Builds the side menu from a table in which each row pairs a target with a test of rights and
 * entitlements. The tests are functions, so they run on each call and see the session as it is
 * then, not as it was when the module was loaded. A row appears only if its test passes and the
 * app knows the target. The order of the rows is the order of the menu.
 */
import { hasAccess as may, hasEntitlement as has, isKnown } from '@/session'

/**
 * What remains of a row once its test has been passed; the test itself is left out.
 */
export interface MenuEntry {
  /**
   * The same string is given to `isKnown`, so it must be a path that the app can resolve.
   */
  target: string
  /**
   * Passed on just as the row has it: a name such as `nav_alarm` in most rows, but plain English
   * in the row of `/user-search-delete`.
   */
  label: string
  description: string
  /**
   * Starts with a slash, which `menuEntries` puts before the row's file name: `tractor.svg`
   * becomes `/tractor.svg`. A row may name a subfolder, as the one for irrigation does.
   */
  icon: string
  /**
   * Spelled out in each row because it can't be derived from `icon`: `laptop.png` goes with
   * `laptop-active.svg`, but `tractor.svg` with `tractor_active.svg`.
   */
  activeIcon: string
}

/**
 * Passes the row's own test only; `isKnown` can still remove the entry.
 */
const always = () => true
/**
 * Here the lack of an entitlement opens the pages, so a customer with no entitlements at all sees
 * them.
 */
const seesModels = () => !has('ENABLE_CROP_FRAMEWORK_V2')
/**
 * Excludes `seesModels`, so the two pairs of disease and pest pages never appear together. With
 * `ENABLE_CROP_FRAMEWORK_V2` but without `ENABLE_DISEASE_PEST_V2` both tests fail, and the menu
 * has neither pair.
 */
const seesModelsV2 = () => has('ENABLE_CROP_FRAMEWORK_V2') && has('ENABLE_DISEASE_PEST_V2')
/**
 * The entitlement and the right are both required: `VIEW_FARM` without `ENABLE_FARM_MANAGEMENT`
 * shows neither the farms nor the crop history.
 */
const seesFarms = () => has('ENABLE_FARM_MANAGEMENT') && may('VIEW_FARM')

/**
 * Five of the six places are strings, so the compiler won't notice when two of them are swapped,
 * such as label and description. The names in the tuple are the only guide to their order.
 */
type Row = [target: string, shown: () => boolean, label: string, description: string, icon: string, activeIcon: string]

// prettier-ignore
const rows: Row[] = [
  ['/manage-customer',             () => may('MANAGE_CUSTOMER') || may('VIEW_CUSTOMER'),                            'nav_manage_customer',                'sidebar_description_manage_customer',                 'manage-customer.png',     'manage-customer-active.svg'],
  ['/manage-customer-entitlement', () => may('MANAGE_CUSTOMER_ENTITLEMENT'),                                       'nav_manage_customer_entitlement',    'sidebar_description_manage_entitlements',             'manage-entitlements.png', 'manage-entitlements-active.svg'],
  ['/information-management',      () => may('VIEW_INFORMATION_MANAGEMENT'),                                       'nav_information_management',         'sidebar_description_information_management',          'laptop.png',              'laptop-active.svg'],
  ['/farm-expenses',               () => has('ENABLE_FARM_EXPENSE_REPORT') && may('ADD_FARM_INVENTORY'),           'nav_farm_expenses_management_label', 'farm_expenses_sidebar_description_label',             'tractor.svg',             'tractor_active.svg'],
  ['/diesease-prediction',         seesModels,                                                                     'nav_disease_management',             'disease_management_sidebar_description_label',        'pesticide.png',           'pesticide-active.svg'],
  ['/pest-detection',              seesModels,                                                                     'nav_pest_management',                'pest_management_sidebar_description_label',           'disease-bug.svg',         'disease-bug-active.svg'],
  ['/pest-models-v2/PEST',         seesModelsV2,                                                                   'nav_pest_management_v2',             'pest_management_sidebar_description_label_v2',        'disease-bug.svg',         'disease-bug-active.svg'],
  ['/pest-models-v2/DISEASE',      seesModelsV2,                                                                   'nav_disease_management_v2',          'disease_management_sidebar_description_label_v2',     'pesticide.png',           'pesticide-active.svg'],
  ['/alarmdashboard',              always,                                                                         'nav_alarm',                          'alarms_management_sidebar_description_label',         'alarm-clock.png',         'alarm-clock-active.svg'],
  ['/action',                      () => has('ENABLE_ACTION') && may('VIEW_ACTION'),                               'nav_actions',                        'actions_management_sidebar_description_label',        'actions-icon.svg',        'actions-icon-active.svg'],
  ['/admin/users',                 () => has('ENABLE_MANAGE_USER') && (may('MANAGE_USER') || may('VIEW_USER')),    'nav_user_managment',                 'user_management_sidebar_description_label',           'team-manage.svg',         'team-manage-active.svg'],
  ['/farm',                        seesFarms,                                                                      'nav_farm_management',                'farm_management_sidebar_description_label',           'field-icon.png',          'field-active.svg'],
  ['/crop-history',                seesFarms,                                                                      'nav_crop_history',                   'crop_history_sidebar_description_label',              'harvest.svg',             'harvest-active.svg'],
  ['/device-management',           () => may('DEVICE_MGMT'),                                                       'nav_manage_device',                  'sidebar_description_device_management',               'bio-sensor.svg',          'bio-sensor-active.svg'],
  ['/developer-options',           () => has('ENABLE_KIRVO_API_DEVELOPER') && may('VIEW_KIRVO_API'),               'nav_developer_tool',                 'sidebar_description_developer_tools',                 'computer.png',            'computer-active.svg'],
  ['/debug-data',                  () => may('VIEW_DEVICE_DATA') || has('ENABLE_DEVICE_DATA_VIEWER'),              'nav_data_viewer',                    'sidebar_description_device_data_viewer',              'debug.png',               'debug-active.svg'],
  ['/billing-dashboard',           () => may('VIEW_BILLING_DASHBOARD'),                                            'nav_billing_dashboard',              'sidebar_description_billing_dashboard',               'billing-dashboard.png',   'billing-dashboard-active.svg'],
  ['/user-search-delete',          () => may('MANAGE_PLATFROM_USER'),                                              'User search and remove',             'Search users and remove their demo accounts',         'team-manage.svg',         'team-manage-active.svg'],
  ['/my-devices',                  () => may('VIEW_MY_DEVICES'),                                                   'nav_my_devices',                     'nav_my_devices_description',                          'my-device-icon.png',      'my-device-icon-active.png'],
  ['/irrigation-integration',      () => may('MANAGE_FARM_IRRIGATION_READ') && has('FARM_IRRIGATION_AUTOMATION'),  'nav_irrigation_integration',         'nav_irrigation_integration_description',              'irrigationIntegration/irrigation-integration.svg', 'irrigationIntegration/irrigation-integration-active.svg'],
]

/** What the signed-in user may open, in this order. */
export const menuEntries = (): MenuEntry[] =>
  rows
    .filter(([target, shown]) => shown() && isKnown(target))
    .map(([target, , label, description, icon, activeIcon]) => ({
      target,
      label,
      description,
      icon: `/${icon}`,
      activeIcon: `/${activeIcon}`,
    }))
