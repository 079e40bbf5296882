import BottomSheet from './BottomSheet.vue'
import Modal from './Modal.vue'

export * from './backStack'
export * from './useOverlay'

export const overlays = { BottomSheet, Modal }
