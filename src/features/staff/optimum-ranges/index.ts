export { default as PropertyListing } from './PropertyListing.vue'
