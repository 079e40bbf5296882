import { minute } from '@/format'

const HOUR = 60 * 60 * 1000

/** The models of a crop run once an hour at most. A time to come counts as just now. */
export const isLocked = (triggeredOn: Date | undefined, now = +minute.value) =>
  !!triggeredOn && now - triggeredOn.getTime() < HOUR
