export interface FeedComment {
  text?: string
  /** User who wrote it. */
  creator?: string
  /** The same, for those who may delete it. */
  creator_id?: string
  createdOn?: Date
}

export interface FeedPost {
  _id: string
  feed: {
    creator?: { _id: string }
    createdOn?: Date
    content?: { message?: string; imageUrl?: string }
    /** The message is formatted markup: only the service itself writes such posts. */
    allowHtml?: boolean
  }
  /** Users who like it. */
  upvotes?: string[]
  comments?: FeedComment[]
}

interface FeedAuthor {
  _id: string
  profile?: { name?: string; profession?: string; imageUrl?: string }
}

export interface FeedMethods {
  saveUserPost(post: { content: { message: string; imageUrl?: string } }): string
  saveUserComment(postId: string, comment: { text: string; creator: string }): void
  toggleUpvote(postId: string): void
  deleteFeed(postId: string, userId: string): void
  /** The time as text, without milliseconds. */
  deleteUserComment(postId: string, creatorId: string, createdOn: string): void
}

export interface FeedPublications {
  /** The newest posts, with what others may see of their authors. */
  getGlobalFeeds(limit: number): { networkCollection: FeedPost; users: FeedAuthor }
}

declare module '@/backend/call' {
  interface RemoteMethods extends FeedMethods {}
  interface Publications extends FeedPublications {}
}
