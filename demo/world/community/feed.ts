/*
 * Fills the community feed with three detailed posts and twenty short ones, whose writers, texts
 * and upvotes are picked by counting through small lists. Writers are given as positions in a list
 * of user ids, which are looked up by mobile number when the rows are made. Posts and comments are
 * dated back from that same moment.
 */
import type { FeedPost } from '../../../src/features/common/community/feed/backend'
import { ago, DAY, HOUR, MINUTE } from '../clock'
import { userByMobile } from '../people/users'
import { Table } from '../table'

/**
 * An unknown number gives an empty id instead of an error.
 */
const idOf = (mobile: string) => userByMobile(mobile)?._id ?? ''

/**
 * Seven texts and five writers share no common divisor, so none of the twenty posts repeats both:
 * feed-7 has the first text again, but from the third writer.
 */
const said = [
  'First ripe bunches of the season. The rain held off just long enough.',
  'Has anybody tried drip lines under mulch? Mine save a third of the water.',
  'Mildew on the lower leaves after three damp nights. Sprayed this evening.',
  'Good morning from Nashik! 9 degrees, and the vines still sleep.',
  'My tomatoes split after the last rain. What do you do against it?',
  'Sold the first crate of guavas today.',
  'The new pump is so quiet that I looked twice whether it runs.',
]

/** What growers tell each other, from the newest to the oldest. */
export const feedPosts = new Table<FeedPost>('feedPosts', () => {
  // Order matters: posts, comments and upvotes refer to these people by position.
  const people = ['9000000004', '9000000003', '9000000001', '9000000012', '9000000007'].map(idOf)
  // The merged feed must come after the spread details, or the bare details.feed would replace it
  // and the creator and time would be lost. The writer's number wraps around, so 7 means position
  // 2.
  const post = (_id: string, writer: number, createdOn: Date, details: Partial<FeedPost>): FeedPost => ({
    _id,
    ...details,
    feed: { creator: { _id: people[writer % people.length]! }, createdOn, ...details.feed },
  })
  // Here the number doesn't wrap: it has to be from 0 to 4.
  const comment = (writer: number, text: string, createdOn: Date) => ({
    text,
    creator: people[writer]!,
    creator_id: people[writer]!,
    createdOn,
  })
  // Keeps the order from new to old by hand: 25 minutes, 3 hours and 8 hours, then 1 to 20 days.
  // Upvotes of the short posts run from none to three and start over, so feed-3 has three and
  // feed-4 none.
  return [
    post('feed-leaf', 0, ago(25 * MINUTE), {
      feed: {
        content: {
          message: 'Which disease is this? It began at the edge of the plot, where the dew stays longest.',
          imageUrl: '/activity-samples/leaf-spots.png',
        },
      },
      upvotes: people.slice(1, 3),
      comments: [
        comment(1, 'Looks like leaf spot. Take the worst leaves off and carry them away.', ago(20 * MINUTE)),
        comment(3, 'Same here, last year. Water in the morning, not in the evening.', ago(12 * MINUTE)),
        comment(2, 'Kirvo warned me two days before I saw the first one.', ago(5 * MINUTE)),
      ],
    }),
    post('feed-markup', 1, ago(3 * HOUR), {
      feed: { content: { message: 'Plot 3 <b>needs</b> water & shade <script>alert(1)</script>' } },
    }),
    post('feed-service', 4, ago(8 * HOUR), {
      feed: {
        allowHtml: true,
        content: {
          message:
            '<p><strong>Meet us at the fair in Pune.</strong></p><ul><li>See the new device</li><li>Ask our agronomists</li></ul><iframe src="https://www.youtube-nocookie.com/embed/fair"></iframe>',
        },
      },
      upvotes: people,
    }),
    ...Array.from({ length: 20 }, (_, at) =>
      post(`feed-${at}`, at, ago((at + 1) * DAY), {
        feed: { content: { message: said[at % said.length] } },
        upvotes: people.slice(0, at % 4),
      }),
    ),
  ]
})
