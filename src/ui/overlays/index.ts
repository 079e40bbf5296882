/*
 * Gathers the overlay components in one object and passes on what the back stack, the tap shield
 * and `useOverlay` export, so that all of it can be imported from one place.
 */
import BottomSheet from './BottomSheet.vue'
import DialogHost from './DialogHost.vue'
import FullScreenCenteredMessage from './FullScreenCenteredMessage.vue'
import LoaderOverlay from './LoaderOverlay.vue'
import Modal from './Modal.vue'
import NoAnswerYet from './NoAnswerYet.vue'
import QuestionHost from './QuestionHost.vue'
import SuccessModal from './SuccessModal.vue'
import ToastArea from './ToastArea.vue'
import UpdateNotice from './UpdateNotice.vue'

export * from './backStack'
export * from './tapShield'
export * from './useOverlay'

export const overlays = {
  BottomSheet,
  DialogHost,
  FullScreenCenteredMessage,
  LoaderOverlay,
  Modal,
  NoAnswerYet,
  QuestionHost,
  SuccessModal,
  ToastArea,
  UpdateNotice,
}
