import type { FeedPublications } from '../../src/features/common/community/feed/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { feedPosts, newestFirst } from '../world'
import { peopleShown } from './peopleShown'

export const community: Feeds<FeedPublications> = {
  getGlobalFeeds(limit) {
    const shown = () => {
      this.signedIn()
      return newestFirst(feedPosts.all(), ({ feed }) => feed.createdOn).slice(0, countOf(limit))
    }
    const writers = () =>
      shown().flatMap(({ feed, comments = [] }) => [feed.creator?._id, ...comments.map(({ creator }) => creator)])
    const tables = [feedPosts]
    return [
      { collection: 'networkCollection', tables, documents: shown },
      { collection: 'users', tables, documents: () => peopleShown(this, writers()) },
    ]
  },
}
