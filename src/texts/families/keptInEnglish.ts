/*
 * Tells whether a text key is left without a translation in a given language. Keys are matched
 * against regular expressions: one list that counts for any language, and a second list picked by
 * language code. The two lists are joined and the first match settles the answer, so their order
 * has no effect. A language with no list of its own is judged by the common list alone.
 */
import type { Language } from './table.ts'

/** Only staff read them, or they hold no word. */
const EVERYWHERE = [
  /^(table_|upload_(by|check_failed|download|no_file|open_quote|see_later)$)/,
  /^nav_(billing_dashboard|information_management|manage_(customer|customer_entitlement|device))$/,
  /^sidebar_description_(billing_dashboard|(device|information)_management|manage_(customer|entitlements))$/,
  /^(cucumber_aphids|grape_anthracnose|pomegranate_thrips|pest_v2)_email_subject$/,
  /^page_plotDetail_primary_(accuweather|apixu)$/,
  /^(page_action_list_soil_unit|create_activity_total_cost_button_actual_cost|page_users_please_enter_email)$/,
  /^crop_addition_v2_drip_details_unit_efficiency$/,
]

const RATING = /^app_rating_page_/

/** Apple advisories that no one has reviewed in these languages. */
const APPLE =
  /^apple_(alternaria_leaf_spot_risk_message|powdery_mildew_risk_message|spider_mite_risk_message|sanjose_scale_risk_message|marssonina_blotch_disease_risk_message_(no_organic|without_molecule))/

/**
 * The negative lookaheads carve out single keys: contextual_help_learn_more is not matched, but
 * contextual_help_learn_more_x is, because the $ inside the lookahead exempts the exact key only.
 * The s+ in mess+age accepts both "message" and "messsage", as keys occur in both spellings.
 */
const MARATHI = [
  /^contextual_help_(?!learn_more$)/,
  /^common_notification_.*_(less_than|more_than|between_(two|four|point))/,
  /^crop_v2_framework_(?!no_drip_irrigation_details_no_rainfall_message_alert$)/,
  /^crop_v2_planner_spray_page_/,
  /^crop_addition_v2_(season_start_label|season_start_prompt|drip_details_unit_count|drip_details_unit_efficiency)$/,
  /^crop_v2_stages_upload_modal_file_size_error$/,
  /^device_attachment_with_plot_successful_(label|continue_btn_label)$/,
  /^farm_management_(select_plot|select_plot_for_attach_device_description)$/,
  /^alerts_v2_report_download_toast_label$/,
  /^cumin_(aphids|powdery_mildew|wilting)_risk_message(_with_(organic|oraganic))?$/,
  /^(capsicum|chilli)_wilting_risk_mess+age(_with_organic)?$/,
  /^coffee_shot_hole_borer_message_type_(one|two|three|four)$/,
  /^chilli_damping_off_disease_risk_messsage_without_molecule$/,
]

/**
 * Patterns here must stay free of the g flag: test() on a global expression remembers its last
 * position, and these objects are shared between calls.
 */
const PATTERNS: Partial<Record<Language, RegExp[]>> = {
  hi: [RATING, APPLE],
  mr: [RATING, APPLE, ...MARATHI],
  kn: [RATING, APPLE],
  ta: [/^apple_alternaria_leaf_spot_risk_message/],
  te: [RATING, APPLE],
  gu: [/^alert_email_soil_moisture_l1_l2_average$/],
}

/** Texts that stay empty in a language, so that English is shown. */
export const keptInEnglish = (code: Language, key: string) =>
  [...EVERYWHERE, ...(PATTERNS[code] ?? [])].some((pattern) => pattern.test(key))
