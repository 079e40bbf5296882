/*
 * Handles the posts of the community feed with their comments and upvotes. Each handler takes the
 * user from the session and finds the post, or fails with 404, before it writes. Comments and
 * upvotes live as lists on the post's row, and a change stores a new list in place of the old one.
 * Deleting is for the writer or a SUPER_ADMIN.
 */
import { randomUUID } from 'node:crypto'
import type { FeedMethods } from '../../../src/features/common/community/feed/backend'
import type { Caller } from '../../protocol/caller'
import { storedPath } from '../../uploads/store'
import { feedPosts } from '../../world'
import type { Handlers } from '../handlers'

const LONGEST = 5000

const postOf = (caller: Caller, id: string) => feedPosts.get(id) ?? caller.fail(404, 'This post is not here any more.')

/**
 * Text of blanks alone is refused, while text that is too long is cut to LONGEST characters
 * without an error.
 */
const wordsOf = (caller: Caller, text: unknown) =>
  typeof text === 'string' && text.trim() ? text.slice(0, LONGEST) : caller.fail(400, 'Please write something.')

/** Who calls is known from the line: the users that a client names count for nothing. */
export const feed: Handlers<FeedMethods> = {
  saveUserPost({ content }) {
    const { _id } = this.signedIn()
    const message = wordsOf(this, content?.message)
    // A picture from elsewhere would tell a stranger who reads the post.
    const imageUrl = content.imageUrl && (storedPath(content.imageUrl) ?? this.fail(400, 'upload_failed'))
    // What storedPath returned is saved, not the address as the client wrote it.
    const post = { creator: { _id }, createdOn: new Date(), content: { message, ...(imageUrl && { imageUrl }) } }
    return feedPosts.insert({ _id: randomUUID(), feed: post })._id
  },

  saveUserComment(postId, { text }) {
    const { _id } = this.signedIn()
    const { comments = [] } = postOf(this, postId)
    const comment = { text: wordsOf(this, text), creator: _id, creator_id: _id, createdOn: new Date() }
    feedPosts.update(postId, { comments: [...comments, comment] })
  },

  toggleUpvote(postId) {
    const { _id } = this.signedIn()
    const { upvotes = [] } = postOf(this, postId)
    const others = upvotes.filter((id) => id !== _id)
    // If the filter removed somebody, the user had voted and the vote is withdrawn; otherwise it
    // is added. From [a, b], a call by b gives [a], and the next gives [a, b] again.
    feedPosts.update(postId, { upvotes: others.length < upvotes.length ? others : [...upvotes, _id] })
  },

  deleteFeed(postId) {
    const { _id } = this.signedIn()
    if (postOf(this, postId).feed.creator?._id !== _id) this.need('SUPER_ADMIN')
    feedPosts.remove(postId)
  },

  deleteUserComment(postId, creatorId, createdOn) {
    const { _id } = this.signedIn()
    const { comments = [] } = postOf(this, postId)
    // The client's text may lack milliseconds, so both times are cut to seconds: 10:00:05.700
    // matches 10:00:05. An unreadable date becomes NaN, equals nothing and ends in the 404 below.
    const second = Math.floor(Date.parse(createdOn) / 1000)
    const at = comments.findIndex(
      (comment) => comment.creator_id === creatorId && Math.floor(Number(comment.createdOn) / 1000) === second,
    )
    if (at < 0) this.fail(404, 'This comment is not here any more.')
    // The comment was found by creatorId, so this compares its real writer with the caller, even
    // though the id came from the client.
    if (creatorId !== _id) this.need('SUPER_ADMIN')
    feedPosts.update(postId, { comments: comments.toSpliced(at, 1) })
  },
}
