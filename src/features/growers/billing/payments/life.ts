export type Stage = 'ordered' | 'unpaid' | 'paid' | 'confirming' | 'refused' | 'lost' | 'confirmed' | 'unknown'
export type News = 'paid' | 'left' | 'asked' | 'confirmed' | 'refused' | 'silence' | 'unknown'

/**
 * The whole life of a payment: each stage, and where news takes it from there. What isn't listed changes nothing: a
 * payment counts once, however often it is confirmed, and no late refusal undoes that.
 */
const life: Record<Stage, Partial<Record<News, Stage>>> = {
  /** The gateway is open, or about to be. */
  ordered: { paid: 'paid', left: 'unpaid' },
  /** The gateway may tell of a payment after its window has closed. */
  unpaid: { paid: 'paid' },
  /** Money has left. */
  paid: { asked: 'confirming' },
  /** The backend is being asked whether it has the money. */
  confirming: { confirmed: 'confirmed', refused: 'refused', silence: 'lost', unknown: 'unknown' },
  /** It said no, which may change: it was busy, or the gateway had not told it yet. */
  refused: { asked: 'confirming', confirmed: 'confirmed', unknown: 'unknown' },
  /** Booked or not: the answer is missing. It may still come. */
  lost: { asked: 'confirming', confirmed: 'confirmed', refused: 'refused', unknown: 'unknown' },
  confirmed: {},
  /** The backend has never heard of it, after all this time. */
  unknown: {},
}

export const after = (stage: Stage, news: News): Stage | undefined => life[stage][news]

/** Nothing more is to come. */
export const isSettled = (stage: Stage) => stage === 'confirmed' || stage === 'unknown'
