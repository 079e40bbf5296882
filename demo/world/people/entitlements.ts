/*
 * Composes what each kind of customer may use from shared groups of feature codes. A code added to
 * a group reaches every kind that spreads the group, so the groups are the place for common
 * changes and the exported lists the place for exceptions. The catalogue of entitlements is built
 * from the list called all.
 */
import type { Entitlement } from '../../../src/backend/records'

/**
 * Part of each exported list, the smallest included.
 */
const everyone: Entitlement[] = [
  'ENABLE_DASHBOARD',
  'ENABLE_HELP_SECTION',
  'ENABLE_CUSTOMER_SUPPORT',
  'ENABLE_FARM_MANAGEMENT',
  'ENABLE_CONTEXTUAL_HELP',
  'ENABLE_EMAIL',
  'ENABLE_SMS',
  'ENABLE_PUSH',
]

/**
 * The second dashboard kinds take only ENABLE_NEW_DASHBOARD from here, and firstDashboard takes
 * none.
 */
const newest: Entitlement[] = [
  'ENABLE_NEW_DASHBOARD',
  'ENABLE_DASHBOARD_V3',
  'ENABLE_PLOT_SELECT_V4',
  'ENABLE_IN_APP_ENGAGEMENT',
]

/**
 * The demo kind names its few services one by one, so a code added here does not reach it.
 */
const services: Entitlement[] = [
  'ENABLE_ACTION',
  'ENABLE_ADVANCE_REPORTING',
  'ENABLE_ALARM',
  'ENABLE_ANALYTICS',
  'ENABLE_AUDIO_TICKETING',
  'ENABLE_AUDIT',
  'ENABLE_BILLING',
  'ENABLE_CHILLING_HOURS',
  'ENABLE_CROP_GROWTH_STAGE',
  'ENABLE_CROP_PLANNER',
  'ENABLE_DELTA_T',
  'ENABLE_EVAPOTRANSPIRATION',
  'ENABLE_FARM_EXPENSE_REPORT',
  'ENABLE_FARM_HEALTH_SATELLITE_VIEW',
  'ENABLE_GROWING_DEGREE_DAYS',
  'ENABLE_KIRVO_FRESH',
  'ENABLE_MANAGE_USER',
  'ENABLE_MICRO_CLIMATE',
  'ENABLE_NEW_DELTA_T',
  'ENABLE_PAUSE_SUBSCRIPTION',
  'ENABLE_RAINFALL_RADAR_FORECAST',
  'ENABLE_RISK_INDICATOR',
  'ENABLE_VPD',
  'ENABLE_WEBHOOK',
  'FARM_IRRIGATION_AUTOMATION',
]

/** For those who have programs of their own read their data. */
const developers: Entitlement[] = ['ENABLE_DEVICE_DATA_VIEWER', 'ENABLE_KIRVO_API_DEVELOPER']

/**
 * A customer kind gets this group or the second framework; only all has both, and demo has
 * neither. The silver tip date is the one code that secondDashboardV2 adds back.
 */
const firstFramework: Entitlement[] = [
  'ENABLE_DISEASE_PREDICTION',
  'ENABLE_PEST_PREDICTION',
  'ENABLE_SMART_IRRIGATION',
  'ENABLE_SMART_IRRIGATION_SM_UNIT',
  'ENABLE_SILVER_TIP_PREDICTION_DATE',
]

/**
 * ENABLE_CROP_FRAMEWORK_V2 is the code that usesV2 looks for, so it has to stay in this group for
 * the V2 kinds to count as such.
 */
const secondFramework: Entitlement[] = [
  'ENABLE_CROP_FRAMEWORK_V2',
  'ENABLE_CROP_PLANNER_V2',
  'ENABLE_CROP_V2_IRRIGATION',
  'ENABLE_CROP_V2_UPDATED_SMART_IRRIGATION',
  'ENABLE_DISEASE_PEST_V2',
]

const enterprise: Entitlement[] = [
  ...developers,
  'ENABLE_ENTERPRISE_DASHBOARD',
  'ENABLE_ENTERPRISE_ANALYTICS_DASHBOARD',
]

/**
 * Gives a new list in the same order and leaves the shared group whole for the other kinds; a name
 * that is not in the list has no effect.
 */
const without = (list: Entitlement[], ...names: Entitlement[]) => list.filter((name) => !names.includes(name))

/** What each kind of customer has bought. */
export const entitlements = {
  full: [...everyone, ...newest, ...services, ...firstFramework],
  fullV2: [...everyone, ...newest, ...services, ...secondFramework],
  enterprise: [...everyone, ...newest, ...services, ...firstFramework, ...enterprise],
  basic: [...everyone, ...newest, ...without(services, 'ENABLE_ANALYTICS', 'ENABLE_NEW_DELTA_T'), ...firstFramework],
  demo: [...everyone, ...newest, 'ENABLE_CROP_PLANNER', 'ENABLE_CROP_GROWTH_STAGE', 'ENABLE_BILLING'],
  secondDashboard: [...everyone, 'ENABLE_NEW_DASHBOARD', ...services, ...firstFramework],
  secondDashboardV2: [
    ...everyone,
    'ENABLE_NEW_DASHBOARD',
    ...services,
    ...secondFramework,
    'ENABLE_SILVER_TIP_PREDICTION_DATE',
  ],
  firstDashboard: [...everyone, ...without(services, 'ENABLE_NEW_DELTA_T'), ...firstFramework],
  all: [
    ...everyone,
    ...newest,
    ...services,
    ...firstFramework,
    ...secondFramework,
    ...enterprise,
    'ENABLE_ADVISORY_WITHOUT_MOLECULE',
    'ENABLE_NOWCASTING_FORECAST',
    'ENABLE_WHITELABELLING',
  ],
}
