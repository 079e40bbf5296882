/*
 * Gathers the frame components into one object, keyed by the names they go by.
 */
import Card from './Card.vue'
import CustomerContext from './CustomerContext.vue'
import CustomTopBackButton from './CustomTopBackButton'
import EmptyScreen from './EmptyScreen.vue'
import ErrorLine from './Error.vue'
import FloatingButton from './FloatingButton.vue'
import FloatingScrollAnimatedComponent from './FloatingScrollAnimatedComponent.vue'
import FullScreenLayout from './FullScreenLayout.vue'
import Loader from './Loader.vue'
import LoadState from './LoadState.vue'
import Notice from './Notice.vue'
import PageFoot from './PageFoot.vue'
import QuietState from './QuietState.vue'
import RetryLine from './RetryLine.vue'
import Skeleton from './Skeleton.vue'

/**
 * The key `Error` holds what is imported as `ErrorLine`, for an import called `Error` would hide
 * the global one in this module. A new component needs both its import and its entry here.
 */
export const frames = {
  Card,
  CustomerContext,
  CustomTopBackButton,
  EmptyScreen,
  Error: ErrorLine,
  FloatingButton,
  FloatingScrollAnimatedComponent,
  FullScreenLayout,
  Loader,
  LoadState,
  Notice,
  PageFoot,
  QuietState,
  RetryLine,
  Skeleton,
}
