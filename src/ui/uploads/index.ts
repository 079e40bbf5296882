/*
 * Gathers the upload components in one object, each behind a dynamic import, and passes on
 * everything from `useFileUpload` directly.
 */
import { fieldOnDemand } from '../fieldOnDemand'
import { onDemand } from '../onDemand'

export * from './useFileUpload'

const CustomerFileUploadModal = onDemand(() => import('./CustomerFileUploadModal.vue'))
const FilePicker = fieldOnDemand(() => import('./FilePicker.vue'))
const FileUploadModal = onDemand(() => import('./FileUploadModal.vue'))

export const uploads = { CustomerFileUploadModal, FilePicker, FileUploadModal }
