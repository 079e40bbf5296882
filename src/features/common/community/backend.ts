export interface DeviceOfferMethods {
  /** The crop that stands for the user's plots. */
  getCropsOnPlotForUserForUpgrade(): { crop?: { cropIdentifier?: string } } | undefined
  doesUpgradeRequestAlreadyExists(): boolean
  submitUpgradeRequest(): void
}

export interface SurveyAnswer {
  /** 1 to 10; absent when somebody skips before choosing. */
  npsRating?: number
  selectedTags: string[]
  suggestionText: string
  npsCode?: string
  channel: string
  submittedOn?: Date
  skippedOn?: Date
}

export interface SurveyAnswerMethods {
  /** Whether the survey with this code is over for the user. */
  checkUserSubmittedData(npsCode: string | undefined, now: Date): boolean
  submitNpsSurvey(answer: SurveyAnswer): boolean
}

/** How far somebody came on the way to the app's rating. */
export interface RatingSession {
  ratingDialogWasShown?: true
  ratingDialogWasShownAt?: Date
  redirectedToStore?: true
  redirectedToStoreAt?: Date
  ratingPageVisitedAt: Date
  platform: string
  source?: string
  campaign?: string
}

export interface RatingMethods {
  saveAnonymousUserMetrics(isVisit: boolean, store?: 'APP_STORE' | 'PLAY_STORE'): void
  saveAppRatingMetrics(metrics: { session: RatingSession }): void
}

/** A crop that a customer offers for sale. */
export interface FreshListing {
  _id: string
  plotName: string
  /** Acres. */
  plotSize: number | string
  crop?: { cropIdentifier: string; cropName: string; varietyIdentifier: string; varietyName: string }
  latitude: number
  longitude: number
  harvestDate?: Date
  /** Others come from the service and can't be changed. */
  userCreated?: boolean
  geoCode?: { city?: string; state?: string }
}

export interface FreshForm {
  plotName: string
  plotSize: string
  latLong: { lat: number; lng: number }
  cropIdentifier: string
  cropName: string
  varietyIdentifier: string
  varietyName: string
  harvestDate: Date
}

export interface FreshMethods {
  getCustomerFreshPlots(): FreshListing[]
  getSupplyData(id: string): FreshListing
  getCropForKirvoFreshWithName(): { identifier: string; crop: string }[]
  saveFreshCropForSell(form: FreshForm): void
  editFreshCropForSell(id: string, form: FreshForm): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends DeviceOfferMethods, SurveyAnswerMethods, RatingMethods, FreshMethods {}
}
