export interface UserProfile {
  name?: string
  lang?: string
  onBoarded?: boolean
  onboardingStarted?: boolean
  /** 1 lets the user skip the steps from the farm to the crop. */
  skipOnboardingSteps?: number
  region?: string
  state?: string
  profession?: string
  crops?: string
  land?: { value?: number; unit?: string }
  imageUrl?: string
  diseasePestAnimationCount?: number
  smartIrrigationBadgeCount?: number
  onboardingData?: Record<string, unknown>
  /** Has seen how announcements are watched. */
  watchedAnnouncementTutorial?: boolean
}

export interface User {
  _id: string
  /** The mobile number. */
  username: string
  emails?: {
    address: string
    /** `false` for one that its user only typed in: nobody signs in with it. */
    verified?: boolean
  }[]
  /** Dial code, as "+91". */
  countryCode?: string
  createdAt?: Date
  /** Names of the access rights. */
  roles?: string[]
  user_role?: string
  /** Id of the customer in context. */
  customer?: string
  /** Id of the home organisation of staff and distributor users. */
  distributor?: string
  scope?: { plot?: string[] }
  plotEntitlement?: Record<string, string[]>
  profile?: UserProfile
}
