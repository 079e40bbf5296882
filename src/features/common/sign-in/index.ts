export { default as AuthNavbar } from './AuthNavbar.vue'
export { default as LanguageSelection } from './LanguageSelection.vue'
