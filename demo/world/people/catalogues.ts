/*
 * Provides the readable names and descriptions of entitlements, access rights and roles. The first
 * two catalogues are computed once, when the module loads: the codes come from the entitlement and
 * rights lists, and the texts from a table here or from the code itself. Which codes appear is
 * therefore decided in those lists, while this module decides how they read. The roles are written
 * out by hand, grouped under customer, support and distributor.
 */
import type { Entitlement } from '../../../src/backend/records'
import type { EntitlementDefinition } from '../../../src/features/staff/customers/backend'
import type { AccessRight, RoleDefinition } from '../../../src/features/common/users/backend'
import { entitlements } from './entitlements'
import { rights } from './rights'

/**
 * Two types are at work on this table. The annotation lets it be looked up by any string and makes
 * the reader deal with a missing row, while the satisfies clause at the end rejects a key that is
 * not an Entitlement and a row that is not a pair of texts. Because that clause is Partial, an
 * entitlement without a row still compiles and gets its name from the code. A row alone adds
 * nothing to the catalogue: the code must also be in entitlements.all. The descriptions are only
 * text, so a remark such as "Not together with nowcasting" switches nothing here.
 */
const what: Record<string, [name: string, description: string] | undefined> = {
  ENABLE_DASHBOARD: ['Dashboard', 'The list of plots with their latest readings.'],
  ENABLE_HELP_SECTION: ['Help section', 'Articles, questions and answers.'],
  ENABLE_CUSTOMER_SUPPORT: ['Customer support', 'Growers write to the help desk from the app.'],
  ENABLE_FARM_MANAGEMENT: ['Farm management', 'Farms and plots, with their crops, soil and devices.'],
  ENABLE_CONTEXTUAL_HELP: ['Contextual help', 'Question marks beside readings say what they mean.'],
  ENABLE_EMAIL: ['E-mail', 'Alerts and reports by e-mail.'],
  ENABLE_SMS: ['SMS', 'Alerts by SMS.'],
  ENABLE_PUSH: ['Push notifications', 'Alerts on the phone, also while the app is closed.'],
  ENABLE_NEW_DASHBOARD: ['Second dashboard', 'The second generation of the plot dashboard.'],
  ENABLE_DASHBOARD_V3: ['Third dashboard', 'The newest plot dashboard, with advice for today.'],
  ENABLE_PLOT_SELECT_V4: ['Newest plot list', 'Plots with tasks, risks and stages on their cards.'],
  ENABLE_IN_APP_ENGAGEMENT: ['Announcements', 'News and questions that open in the app.'],
  ENABLE_ACTION: ['Actions', 'Somebody is asked to do something on a plot, and reports back.'],
  ENABLE_ADVANCE_REPORTING: ['Advance reporting', 'A weekly report of every plot by e-mail.'],
  ENABLE_ALARM: ['Alarms', 'Rules that ring when a reading leaves its range.'],
  ENABLE_ANALYTICS: ['Analytics', 'Charts of all sensors over any time.'],
  ENABLE_AUDIO_TICKETING: ['Spoken tickets', 'Growers speak to the help desk instead of writing.'],
  ENABLE_AUDIT: ['Customer action audit', 'A log of who changed what.'],
  ENABLE_BILLING: ['Billing', 'Credits, dues and payments of the customer.'],
  ENABLE_CHILLING_HOURS: ['Chilling hours', 'Counts the cold that fruit trees need in winter.'],
  ENABLE_CROP_GROWTH_STAGE: ['Crop growth stage', 'Tells at which stage a crop is and what comes next.'],
  ENABLE_CROP_PLANNER: ['Crop planner', 'A schedule of tasks and sprays for the season.'],
  ENABLE_DELTA_T: ['Delta T', 'When spraying works best.'],
  ENABLE_DEVICE_DATA_VIEWER: ['Device data viewer', 'The raw messages of the customer’s devices.'],
  ENABLE_EVAPOTRANSPIRATION: ['Evapotranspiration', 'How much water the crop has used today.'],
  ENABLE_FARM_EXPENSE_REPORT: ['Farm expense report', 'Costs and income by farm, plot and crop.'],
  ENABLE_FARM_HEALTH_SATELLITE_VIEW: ['Farm health from above', 'Satellite pictures of vigour and water stress.'],
  ENABLE_GROWING_DEGREE_DAYS: ['Growing degree days', 'The warmth that a crop has had this season.'],
  ENABLE_KIRVO_API_DEVELOPER: ['Developer access', 'Reads the customer’s data from programs of their own.'],
  ENABLE_KIRVO_FRESH: ['Fresh produce', 'Growers offer their harvest to buyers.'],
  ENABLE_MANAGE_USER: ['Manage user', 'The customer adds users and says what they may see.'],
  ENABLE_MICRO_CLIMATE: ['Micro climate', 'No longer in use.'],
  ENABLE_NEW_DELTA_T: ['Spray hours ahead', 'Good and bad hours for spraying in the next days.'],
  ENABLE_PAUSE_SUBSCRIPTION: ['Pause subscription', 'Devices can be paused after the harvest.'],
  ENABLE_RAINFALL_RADAR_FORECAST: ['Rainfall radar', 'Rain of the next hours by radar. Not together with nowcasting.'],
  ENABLE_RISK_INDICATOR: ['Risk indicator', 'Warns of disease and pest on the plot’s card.'],
  ENABLE_VPD: ['Vapour pressure deficit', 'How strongly the air draws water from the leaves.'],
  ENABLE_WEBHOOK: ['Webhook', 'Sends readings to an address of the customer.'],
  FARM_IRRIGATION_AUTOMATION: ['Irrigation automation', 'Opens and closes valves from the app.'],
  ENABLE_DISEASE_PREDICTION: ['Disease prediction', 'Risk of each disease for the next days.'],
  ENABLE_PEST_PREDICTION: ['Pest prediction', 'Risk of each pest for the next days.'],
  ENABLE_SMART_IRRIGATION: ['Smart irrigation', 'When to irrigate and how much.'],
  ENABLE_SMART_IRRIGATION_SM_UNIT: [
    'Smart irrigation by soil moisture',
    'The same for plots with a soil moisture node.',
  ],
  ENABLE_SILVER_TIP_PREDICTION_DATE: ['Silver tip date', 'When apple buds will open.'],
  ENABLE_CROP_FRAMEWORK_V2: ['Second crop framework', 'Stages, risks and plans of the newer framework.'],
  ENABLE_CROP_PLANNER_V2: ['Second crop planner', 'The planner of the newer framework.'],
  ENABLE_CROP_V2_IRRIGATION: ['Irrigation of the second framework', 'Water needs by crop stage.'],
  ENABLE_CROP_V2_UPDATED_SMART_IRRIGATION: [
    'Newest smart irrigation',
    'Advice in hours of the customer’s own drip lines.',
  ],
  ENABLE_DISEASE_PEST_V2: ['Second disease and pest models', 'The models of the newer framework.'],
  ENABLE_ENTERPRISE_DASHBOARD: ['Enterprise dashboard', 'Many farms and plots at a glance.'],
  ENABLE_ENTERPRISE_ANALYTICS_DASHBOARD: ['Enterprise analytics', 'Compares farms and plots.'],
  ENABLE_ADVISORY_WITHOUT_MOLECULE: ['Advice without molecules', 'Names no active ingredients.'],
  ENABLE_NOWCASTING_FORECAST: ['Nowcasting', 'Rain of the next two hours. Not together with the rainfall radar.'],
  ENABLE_WHITELABELLING: ['Own logo', 'Reports and app carry the customer’s logo.'],
} satisfies Partial<Record<Entitlement, [string, string]>>

/** "VIEW_MY_DEVICES" reads "View my devices". */
const inWords = (code: string) => code.charAt(0) + code.slice(1).toLowerCase().replaceAll('_', ' ')

/**
 * The Set keeps the first of any repeated code and preserves the order, so the catalogue follows
 * the groups as entitlements.all spreads them: what everyone has comes first, the customer's own
 * logo last. A code that two groups share would still give one entry.
 */
export const entitlementCatalogue: EntitlementDefinition[] = [...new Set(entitlements.all)].map((entitlement) => {
  // Without its row, ENABLE_SMS would be called "Enable sms" and have an empty description, so a
  // new entitlement shows up before somebody has written its text.
  const [name, desc] = what[entitlement] ?? [inWords(entitlement), '']
  return { entitlement, name, desc }
})

/**
 * A right that both administrators and viewers hold is listed once, and one that neither list
 * holds is absent. The spread makes a new array, so sorting leaves the lists in rights untouched.
 * Sorting comes before the names are made and goes by the codes, in which an underscore ranks
 * after the capital letters; the order can therefore differ from that of the readable names.
 */
export const rightsCatalogue: AccessRight[] = [...new Set([...rights.administrator, ...rights.viewer])]
  .sort()
  .map((accessRight) => ({ accessRight, name: inWords(accessRight) }))

/** The roles that users of a customer can have. */
export const roleCatalogue: Record<'customer' | 'support' | 'distributor', RoleDefinition[]> = {
  customer: [
    { role: 'CUSTOMER_ADMIN', name: 'Customer admin' },
    { role: 'FARM_MANAGER', name: 'Farm manager' },
    { role: 'FARM_VIEWER', name: 'Farm viewer' },
  ],
  support: [
    { role: 'SUPPORT_L1', name: 'Support L1' },
    { role: 'SUPPORT_L2', name: 'Support L2' },
    { role: 'BILLING_ADMIN', name: 'Billing admin' },
    { role: 'DEVICE_ADMIN', name: 'Device admin' },
    { role: 'FIELD_ENGINEER', name: 'Field engineer' },
    { role: 'AGRI_RESEARCHER', name: 'Agri researcher' },
  ],
  distributor: [{ role: 'DISTRIBUTOR', name: 'Distributor' }],
}
