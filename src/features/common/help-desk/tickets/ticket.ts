import dayjs from 'dayjs'
import { formatAs, minute } from '@/format'
import { sessionValue, user } from '@/session'
import { t } from '@/texts'
import type { SupportTicket } from '../backend'

/** The ticket that was tapped, for the pages that show it. */
export const selectedTicket = sessionValue<SupportTicket | undefined>(undefined)

export const isClosed = ({ ticket }: SupportTicket) => [4, 5].includes(ticket?.status ?? 0)
/** Also one that waits for somebody, or whose state nobody knows. */
export const isOpen = (ticket: SupportTicket) => !isClosed(ticket)

export const isCreator = ({ user: creator }: SupportTicket) => !!creator && creator === user.value?._id

/** Mar 5, 2024 3:07 PM */
export const fullDate = (date?: Date | string) => formatAs('MMM D, YYYY h:mm A', date)

/** When an open ticket was raised, as one says it today. */
export function relativeDate(date: Date | undefined): string {
  const raised = dayjs(date ?? null)
  if (!raised.isValid()) return '-'
  const days = dayjs(minute.value).startOf('day').diff(raised.startOf('day'), 'day')
  const time = raised.format('h:mm A')
  if (days === 0) return `${t('help_section_date_today_label')}, ${time}`
  if (days === 1) return `${t('help_section_date_yesterday_label')}, ${time}`
  return raised.format('DD MMM YYYY, hh:mm A')
}
