/**
 * Offers yes and no as the strings "1" and "0".
 */
export const yesNo = [
  { value: '1', label: 'onboarding_v4_personal_details_yes_label' },
  { value: '0', label: 'onboarding_v4_personal_details_no_label' },
]
