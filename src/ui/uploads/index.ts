import { defineAsyncComponent } from 'vue'
import type CustomerFileUploadModalType from './CustomerFileUploadModal.vue'
import type FilePickerType from './FilePicker.vue'
import type FileUploadModalType from './FileUploadModal.vue'

export * from './useFileUpload'

const CustomerFileUploadModal: typeof CustomerFileUploadModalType = defineAsyncComponent(
  () => import('./CustomerFileUploadModal.vue'),
)
const FilePicker: typeof FilePickerType = defineAsyncComponent(() => import('./FilePicker.vue'))
const FileUploadModal: typeof FileUploadModalType = defineAsyncComponent(() => import('./FileUploadModal.vue'))

export const uploads = { CustomerFileUploadModal, FilePicker, FileUploadModal }
