export interface Announcement {
  _id: string
  promptType: 'IN_APP_ANNOUNCEMENT'
  createdOn?: Date
  story?: {
    type?: string
    /** Address of the picture or the video. */
    story?: string
    /** Seconds that a picture is shown. */
    imageDuration?: number
    description?: string
    banner?: string
    cta?: { title?: string; url?: string }
  }
}

export type ArticleCategory =
  'CROP' | 'DISEASE' | 'HARDWARE' | 'IRRIGATION' | 'OTHER' | 'PEST' | 'VIDEOTUTORIAL' | 'WEATHER'

/** What a card says about a help article. */
export interface ArticleCard {
  tag?: string
  type?: 'IMAGED' | 'NO_IMAGE'
  imgUrl?: string
  description?: string
}

interface ArticlePrompt {
  _id: string
  promptType: 'IN_APP_PROMPT'
  articleId: string
  category?: ArticleCategory
  promptData?: ArticleCard
}

/** The card of a help article, with whom it is for. */
export interface PromptData extends ArticleCard {
  customerTypes?: string[]
  customerCategories?: string[]
  languages?: string[]
  cropMode: 'ALL_CROPS' | 'SPECIFIC_CROPS'
  crops?: string[]
  expiryDate: Date
}

/** What the editor of a card reads of its article. */
export interface PromptedArticle {
  _id: string
  type?: string
  isInDraft?: boolean
  category?: string
}

export interface PromptEditorMethods {
  /** Nothing while the article has no card on the home page. */
  getHomePagePropmtForArtice(articleId: string): { _id: string; promptData?: PromptData } | undefined
  insertHomePagePrompt(promptData: PromptData, articleId: string): void
  updateHomePagePrompt(promptId: string, promptData: PromptData): void
  removeHomePagePromptForArticle(promptId: string): void
}

interface FeaturePrompt {
  _id: string
  promptType: 'FLD_PROMPT'
  isNotVisitedByUser?: boolean
  promptData?: { bannerImage?: string }
}

/** What growers see of a new feature of the app. */
export interface FeatureContent {
  bannerImage?: string
  /** Heads the pictures below the banner. */
  bannerTitle?: string
  images?: {
    /** Address of the picture. */
    image?: string
    /** Leads on to `link`, an address of the app. */
    isClickable?: boolean
    link?: string
  }[]
}

interface FeatureAlert {
  _id: string
  promptData?: FeatureContent
}

export type HomePagePrompt = ArticlePrompt | FeaturePrompt

export interface EngagementMethods {
  getActiveHomePagePromptsForCustomer(): HomePagePrompt[]
  /** With true, they count as visited from now on. */
  getActiveFLDPromptsForCustomer(visited: true): FeatureAlert[]
  getActiveAnnouncementsForCustomer(at: { dateTime: Date }): Announcement[]
  markTutorialSeenForUser(): void
  trackAnnouncementAnalytics(watched: {
    /** DD-MM-YYYY */
    date: string
    /** Id of the announcement whose banner was tapped, or AUTO. */
    playCause: string
    maxPlayTime?: { value: number; percentage: number }
    announcementId: string
  }): void
  trackAnnouncementCtaClick(click: { announcementId: string; date: string }): void
}

export type QuestionType = 'HARVEST_CROP_GDD_TRIGGER' | 'TRANSPLANTATION_DATE' | 'IRRIGATION_CONFIRM' | 'SPRAY_CONFIRM'

/** Something that the backend has noticed on a plot, or misses there. */
export interface FeedbackQuestion {
  _id: string
  type: QuestionType
  customer: string
  plotId: string
  user: string
  data?: { plotName?: string; farmName?: string; cropAddedOn?: Date }
  plotCropHistory?: { crop?: { cropIdentifier?: string } }
  sprayTime?: Date
  createdOn?: Date
  sprayedFor?: string
}

/** What the grower adds about an irrigation or a spray. */
export interface WorkDetails {
  showDetails: true
  startTime?: Date
  endTime?: Date
  waterAmount?: string
}

export interface FeedbackMethods {
  'getUserFeedback/v2'(): FeedbackQuestion[]
  saveFeedbackGDD(question: FeedbackQuestion): void
  userFeedbackFalseTrigger(question: FeedbackQuestion): void
  userFeedbackAskLater(questionId: string, about: Pick<FeedbackQuestion, 'customer' | 'plotId' | 'type' | 'user'>): void
  delayTransplantationFeedback(questionId: string): void
  saveFeedback(question: FeedbackQuestion & WorkDetails): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends EngagementMethods, FeedbackMethods, PromptEditorMethods {}
}
