/** What staff have written for growers: a guide, or a frequent question with its answer. */
export interface HelpArticle {
  _id: string
  type?: 'ARTICLE' | 'FAQ'
  title?: string
  editorContent?: string
  category?: string
  lang?: string
  keywords?: string[]
  /** Absent for what never was a draft. */
  isInDraft?: boolean
  isReleaseNote?: boolean
  firstImageUrl?: string
  firstPara?: string
  customerTypesApplicableFor?: string[]
  customerCategoriesApplicableFor?: string[]
  cropMode?: 'ALL_CROPS' | 'SPECIFIC_CROPS'
  cropsApplicableFor?: string[]
  /** The older mark of whom it is for: "PAID" or "DEMO", or everybody. */
  visibility?: string
  /** While it is announced on the home page. */
  homePagePromptsData?: { expiryDate?: Date }
}

export type Audience = 'ALL' | 'DEMO' | 'PAID' | { type: string[]; category: string[] }

export interface ArticleMethods {
  getArticleCounts(): { _id: string; count: number }[]
  getAllFAQ(): HelpArticle[]
  /** Always from the first match on. */
  searchArticles(text: string, limit: number): HelpArticle[]
  /** Ten at most, from the offset on. */
  getHelpSectionArticlesForUser(text: string, offset: number, category?: string, type?: 'ARTICLE'): HelpArticle[]
  getArticleById(id: string): HelpArticle | 'ARTICLE_NOT_FOUND'
  createNewArticle(article: Omit<HelpArticle, '_id'>): string
  updateArticle(article: Omit<HelpArticle, '_id'>, id: string): boolean
  deleteArticle(id: string): boolean
  getAllCropsForHomePagePromptControl(): { value: string; label: string }[]
  newArticleNotification(title: string, id: string, keywords: string[], lang: string, audience: Audience): void
}

/** A question or fault that a grower has sent. The help desk mirrors it as its own `ticket`. */
export interface SupportTicket {
  _id: string
  subject?: string
  createdOn?: Date
  /** Who raised it. */
  user?: string
  /** That person has answers to read. */
  unread?: boolean
  /** Tickets by text, voice and photo; the first generation has none. */
  version?: number
  description?: string
  attachments?: { url: string; key?: string }[]
  audioTracks?: { url: string }[]
  images?: { url: string }[]
  categoryName?: string
  ticket?: { id?: number; status?: number; requesterId?: number; createdAt?: Date }
}

export interface HelpdeskMessage {
  private?: boolean
  user_id?: number
  created_at?: Date | string
  body?: string
  attachments?: { content_type?: string; attachment_url: string }[]
}

export interface TicketContent {
  description: string
  images: string[]
  audioTracks: string[]
  categoryType: 'AUDIO_TEXT_TICKET' | 'CALLBACK_REQUEST'
}

export interface SentFile {
  Location: string
  Key: string
}

/** A fault or question that many have, with what helps. */
export interface SupportIssue {
  _id?: string
  issue?: string
  descriptionHTML?: string
  categoryName?: string
}

export interface TicketMethods {
  /** The whole data URL, as one call. */
  uploadFileForSupportTicket(content: string, name: string, type: 'IMAGE' | 'AUDIO'): SentFile
  createSupportTicketV2(ticket: TicketContent): unknown
  addTicketReplyV2(reply: TicketContent & { issueId: string }): unknown
  getRecentConversations(): SupportTicket[]
  getSupportTicketDetailsV2(id: string): SupportTicket
  markIssueConversationRead(id: string): void
  reopenFreshDeskTicket(id: string): unknown
  getIssueCreatorInfo(user: string): { profile?: { name?: string } }
  /** By the id that the help desk has given. */
  getConversationFromFreshdesk(ticketId: number): HelpdeskMessage[]
  getIssuesFromCategory(categoryType: string): SupportIssue[]
  createTicket(ticket: { description: string; selectedIssue: SupportIssue; attachments?: string[] }): unknown
  addTicketReply(reply: { body: string; selectedTicket: SupportTicket; attachments?: string[] }): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends ArticleMethods, TicketMethods {}
}
