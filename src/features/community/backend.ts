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

declare module '@/backend/call' {
  interface RemoteMethods extends DeviceOfferMethods, SurveyAnswerMethods, RatingMethods {}
}
