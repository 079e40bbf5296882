export * from './call'
export { LineError, NO_ANSWER, RemoteError } from '@/errors'
export * from './settings'
export { callAside } from './callAside'
export {
  call,
  callNow,
  connect,
  connectAnew,
  connectionStatus,
  httpAddress,
  isAsking,
  keepFirstQuestions,
  needed,
  reviewCalls,
  sendWaiting,
  subscribe,
} from './connection'
export type { ConnectionStatus } from './client'
export type { Subscription } from './subscriptions'
export type { Collection } from './documents'
export { collection } from './collections'
export { switchTo } from './switchTo'
export { ObjectId, sameValue, snapshot } from './wireValues'
export { changePassword, loginToken, resuming, signIn, signingOut, signOut, userId } from './accounts'
export { sha256 } from './sha256'
export { deviceStore } from './storage'
export { reportUncaughtErrors } from './reportError'
export type { StoredFile, UploadDirective } from './uploads'
export * from './records'
export { handOverPlot, takeTappedPlot } from './tappedPlot'
