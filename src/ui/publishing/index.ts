/** What forms share in which staff publish something to growers. */
export { default as CropSelect } from './CropSelect.vue'
export { default as CustomerSelect } from './CustomerSelect.vue'
export { getBase64FromUrl } from './getBase64FromUrl'
export { default as ImgUploader } from './ImgUploader.vue'
export { default as LastDay } from './LastDay.vue'
export { default as MultipleSelect } from './MultipleSelect.vue'
export { default as TickScreen } from './TickScreen.vue'
export * from './options'
