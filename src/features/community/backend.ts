export interface DeviceOfferMethods {
  /** The crop that stands for the user's plots. */
  getCropsOnPlotForUserForUpgrade(): { crop?: { cropIdentifier?: string } } | undefined
  doesUpgradeRequestAlreadyExists(): boolean
  submitUpgradeRequest(): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends DeviceOfferMethods {}
}
