export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** The farms lie in one time zone without clock changes. */
const timezone = 'Asia/Kolkata'
const OFFSET = 5.5 * HOUR

export const ago = (milliseconds: number) => new Date(Date.now() - milliseconds)
export const toMs = (time: Date | number) => (typeof time === 'number' ? time : time.getTime())

/** The latest first, also of what came within one millisecond. */
export const newestFirst = <Row>(rows: Row[], timeOf: (row: Row) => Date | undefined) =>
  rows.toReversed().sort((a, b) => Number(timeOf(b) ?? 0) - Number(timeOf(a) ?? 0))

/** Number of the farms' calendar day; such numbers can be counted with. */
export const dayNumber = (time: Date | number) => Math.floor((toMs(time) + OFFSET) / DAY)
export const dayStart = (day: number) => new Date(day * DAY - OFFSET)
/** Hours since the farms' midnight, with fraction. */
export const hourOfDay = (time: Date | number) => ((toMs(time) + OFFSET) % DAY) / HOUR

const local = (time: Date | number) => new Date(toMs(time) + OFFSET).toISOString()
const hourNumber = (time: Date | number) => Math.floor((toMs(time) + OFFSET) / HOUR)
/** When the farms' clocks last struck. */
export const hourStart = (time: Date | number) => new Date(hourNumber(time) * HOUR - OFFSET)

/** "2026-03-01" on the farms' calendar. */
export const dateText = (time: Date | number) => local(time).slice(0, 10)
/** "03/01/2026" on the farms' calendar. */
export const usDateText = (time: Date | number) => dateText(time).replace(/(\d+)-(\d+)-(\d+)/, '$2/$3/$1')
/** "2026-03-01 14:00" on the farms' clocks. */
export const timeText = (time: Date | number) => `${dateText(time)} ${local(time).slice(11, 16)}`

const clock = new Intl.DateTimeFormat('en-IN', { timeZone: timezone, hour: 'numeric', hour12: true })
/** "2 PM", as advice texts say it. */
export const hourText = (time: Date | number) => clock.format(time).toUpperCase()

/** The same with the day beside it, unless one reads it on that day. Stands inside texts of any language: figures only. */
export function hourAndDayText(time: Date | number, readOn: Date | number = Date.now()) {
  const [, month, day] = dateText(time).split('-')
  return dayNumber(time) === dayNumber(readOn) ? hourText(time) : `${hourText(time)} (${day}/${month})`
}
