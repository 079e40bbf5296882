import type { Right } from '@/backend/records'
import { hasAccess, isKnown } from '@/session'
import { t } from '@/texts'
import type { Tile } from '@/ui/lists'
import { outlines } from '@/ui/lists/outlines'

/** Name, text, address below this page, outline, and the right that the tile is for. */
type Row = [id: string, text: string, path: string, outline: string, right?: Right]

// prettier-ignore
const rows: Row[] = [
  ['manage-crops', 'Crops', 'crops',
    'M7 15h10v4a2 2 0 0 1 -2 2h-6a2 2 0 0 1 -2 -2v-4M12 9a6 6 0 0 0 -6 -6h-3v2a6 6 0 0 0 6 6h3M12 11a6 6 0 0 1 6 -6h3v1a6 6 0 0 1 -6 6h-3M12 15l0 -6'],
  ['manage-soil', 'Soil', 'soil', outlines.spade],
  ['manage-billing', 'page_customer_customer_billing_plan', 'billing-plan',
    'M5 21v-16a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v16l-3 -2l-2 2l-2 -2l-2 2l-2 -2l-3 2M14 8h-2.5a1.5 1.5 0 0 0 0 3h1a1.5 1.5 0 0 1 0 3h-2.5m2 0v1.5m0 -9v1.5'],
  ['manage-app', 'app_management_label', 'manage-app-version',
    'M12 21h-4a2 2 0 0 1 -2 -2v-14a2 2 0 0 1 2 -2h8a2 2 0 0 1 2 2v6.5M11 4h2M12 17v.01M17.001 19a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M19.001 15.5v1.5M19.001 21v1.5M22.032 17.25l-1.299 .75M17.27 20l-1.3 .75M15.97 17.25l1.3 .75M20.733 20l1.3 .75'],
  ['crop-planner-localization', 'information_management_main_heading_planner_localization', 'crop-planner-localization', outlines.calendar],
  ['manage-agro-climatic-zone', 'manage_agro_climatic_zone_navbar_title', 'manage-agro-climatic-zone',
    'M12 18.5l-3 -1.5l-6 3v-13l6 -3l6 3l6 -3v7.5M9 4v13M15 7v5.5M21.121 20.121a3 3 0 1 0 -4.242 0c.418 .419 1.125 1.045 2.121 1.879c1.051 -.89 1.759 -1.516 2.121 -1.879M19 18v.01'],
  ['manage-optimum-range-color-status', 'Optimum Ranges Status & colour mapping', 'manage-optimum-range-color-status',
    'M12 21a9 9 0 0 1 0 -18c4.97 0 9 3.582 9 8c0 1.06 -.474 2.078 -1.318 2.828c-.844 .75 -1.989 1.172 -3.182 1.172h-2.5a2 2 0 0 0 -1 3.75a1.3 1.3 0 0 1 -1 2.25M7.5 10.5a1 1 0 1 0 2 0a1 1 0 1 0 -2 0M11.5 7.5a1 1 0 1 0 2 0a1 1 0 1 0 -2 0M15.5 10.5a1 1 0 1 0 2 0a1 1 0 1 0 -2 0'],
  ['app-approval', 'App approval for developers', 'developer-app-approval',
    'M11.46 20.846a12 12 0 0 1 -7.96 -14.846a12 12 0 0 0 8.5 -3a12 12 0 0 0 8.5 3a12 12 0 0 1 -.09 7.06M15 19l2 2l4 -4', 'SUPER_ADMIN'],
  ['manage-irrigation-framework-data', 'information_management_manage_irrigation_framework_properties_label', 'manage-irrigation-framework', outlines.dropSettings],
  ['manage-spray-recom-default', 'manage_spray_recom_default_navbar_title', 'manage-spray-recom-default',
    'M4 12a2 2 0 0 1 2 -2h4a2 2 0 0 1 2 2v7a2 2 0 0 1 -2 2h-4a2 2 0 0 1 -2 -2l0 -7M6 10v-4a1 1 0 0 1 1 -1h2a1 1 0 0 1 1 1v4M15 7h.01M18 9h.01M18 5h.01M21 3h.01M21 7h.01M21 11h.01M10 7h1'],
  ['manage-spray-recom-localization', 'manage_spray_localization_navbar_title', 'manage-spray-recom-localization', outlines.translation],
  ['manage-optimum-range-default', 'manage_optimum_range_default_navbar_title', 'optimum-range/default',
    'M12 6a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M4 6l8 0M16 6l4 0M6 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M4 12l2 0M10 12l10 0M15 18a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M4 18l11 0M19 18l1 0'],
  ['manage-crop-framework-v2', 'manage_crop_framework_v2_navbar_title', 'crop-v2',
    'M2 9a10 10 0 1 0 20 0M12 19a10 10 0 0 1 10 -10M2 9a10 10 0 0 1 10 10M12 4a9.7 9.7 0 0 1 2.99 7.5M9.01 11.5a9.7 9.7 0 0 1 2.99 -7.5', 'VIEW_CROP_V2_INFO_MGMT'],
  ['in-app-alert', 'In App Alerts', 'feature-launch-discovery-alerts',
    'M10 5a2 2 0 0 1 4 0a7 7 0 0 1 4 6v3a4 4 0 0 0 2 3h-16a4 4 0 0 0 2 -3v-3a7 7 0 0 1 4 -6M9 17v1a3 3 0 0 0 6 0v-1M21 6.727a11.05 11.05 0 0 0 -2.794 -3.727M3 6.727a11.05 11.05 0 0 1 2.792 -3.727', 'VIEW_FEATURE_ALERT_IM'],
  ['manage-crop-gdd-master-stages', 'manage_crop_gdd_master_stages', 'crop-v2-configuration',
    'M4 13.5a4 4 0 1 0 4 0v-8.5a2 2 0 1 0 -4 0v8.5M4 9h4M13 16a4 4 0 1 0 0 -8a4.07 4.07 0 0 0 -1 .124M13 3v1M21 12h1M13 20v1M19.4 5.6l-.7 .7M18.7 17.7l.7 .7'],
  ['manage-help-text-tooltips', 'manage_help_text_tooltips_navbar_title', 'manage-help-text-and-tooltips',
    'M3 12a9 9 0 1 0 18 0a9 9 0 0 0 -18 0M12 16v.01M12 13a2 2 0 0 0 .914 -3.782a1.98 1.98 0 0 0 -2.414 .483', 'VIEW_TOOLTIP_DETAILS_IM'],
  ['manage-disease-pest-framework-v2', 'manage_disease_pest_v2_navbar_title', 'disease-pest-v2', outlines.bug],
  ['in-app-announcements', 'Manage in App Announcements', 'in-app-announcements',
    'M18 8a3 3 0 0 1 0 6M10 8v11a1 1 0 0 1 -1 1h-1a1 1 0 0 1 -1 -1v-5M12 8l4.524 -3.77a.9 .9 0 0 1 1.476 .692v12.156a.9 .9 0 0 1 -1.476 .692l-4.524 -3.77h-8a1 1 0 0 1 -1 -1v-4a1 1 0 0 1 1 -1h8', 'VIEW_FEATURE_ALERT_IM'],
  ['manage-push-notifications', 'push_notifications_title', 'manage-push-notifications',
    'M10 14l11 -11M21 3l-6.5 18a.55 .55 0 0 1 -1 0l-3.5 -7l-7 -3.5a.55 .55 0 0 1 0 -1l18 -6.5', 'VIEW_PUSH_NOTIFICATIONS_IM'],
  ['nutrient-management', 'Nutrient Management', 'nutrient-management', outlines.flask],
]

/** The tools that the app has and the user may open, in this order. */
export const tiles = (): Tile[] =>
  rows
    .filter(([, , path, , right]) => isKnown(`/information-management/${path}`) && (!right || hasAccess(right)))
    .map(([id, text, path, outline]) => ({ id, text: t(text), to: `/information-management/${path}`, outline }))
