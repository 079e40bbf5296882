import { onDemand } from '../onDemand'
import type CustomerFileUploadModalType from './CustomerFileUploadModal.vue'
import type FilePickerType from './FilePicker.vue'
import type FileUploadModalType from './FileUploadModal.vue'

export * from './useFileUpload'

const CustomerFileUploadModal: typeof CustomerFileUploadModalType = onDemand(() =>
  import('./CustomerFileUploadModal.vue').then((part) => part.default),
)
const FilePicker: typeof FilePickerType = onDemand(() => import('./FilePicker.vue').then((part) => part.default))
const FileUploadModal: typeof FileUploadModalType = onDemand(() =>
  import('./FileUploadModal.vue').then((part) => part.default),
)

export const uploads = { CustomerFileUploadModal, FilePicker, FileUploadModal }
