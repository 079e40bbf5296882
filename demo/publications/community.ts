/*
 * Feeds the newest posts of the community and the people who wrote them or commented on them. Both
 * feeds start from `shown`, so only people from posts within the limit are listed, and a caller
 * who is not signed in is stopped there.
 */
import type { FeedPost, FeedPublications } from '../../src/features/common/community/feed/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { whole } from '../methods/shared/addresses'
import { feedPosts, newestFirst } from '../world'
import { peopleShown } from './peopleShown'

export const community: Feeds<FeedPublications> = {
  getGlobalFeeds(limit) {
    const shown = () => {
      this.signedIn()
      return newestFirst(feedPosts.all(), ({ feed }) => feed.createdOn).slice(0, countOf(limit))
    }
    // May hold undefined and repeated ids; `peopleShown` drops both, and the caller too.
    const writers = () =>
      shown().flatMap(({ feed, comments = [] }) => [feed.creator?._id, ...comments.map(({ creator }) => creator)])
    const withPicture = ({ feed: { content, ...feed }, ...post }: FeedPost): FeedPost => {
      // Only a post with a picture gets its address made whole; others keep their content without
      // an `imageUrl` key being added.
      const imageUrl = content?.imageUrl && whole(this, content.imageUrl)
      return { ...post, feed: { ...feed, content: { ...content, ...(imageUrl && { imageUrl }) } } }
    }
    const tables = [feedPosts]
    return [
      { collection: 'networkCollection', tables, documents: () => shown().map(withPicture) },
      { collection: 'users', tables, documents: () => peopleShown(this, writers()) },
    ]
  },
}
