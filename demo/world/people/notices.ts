import type { OnboardingData } from '../../../src/features/common/onboarding/backend'
import type { NotificationModes, ReportTiming } from '../../../src/features/common/profile/backend'
import { Table } from '../table'
import { users } from './users'

interface NoticeRow {
  /** The user's id. */
  _id: string
  modes: Required<NotificationModes>
  /** Asked for at the onboarding; until somebody changes it, that answer counts. */
  whatsapp?: boolean
  reportTiming: ReportTiming
}

const notices = new Table<NoticeRow>('notices')

/** How somebody wants to hear from the service. */
export function noticesOf(userId: string): NoticeRow {
  const first = { EMAIL: true, SMS: false, PUSH: true, ADVANCE_REPORTING: false }
  return notices.get(userId) ?? notices.insert({ _id: userId, modes: first, reportTiming: '0600' })
}

export const changeNotices = (userId: string, change: Partial<NoticeRow>) =>
  notices.update(noticesOf(userId)._id, change)

export function agreesToWhatsapp(userId: string): boolean {
  const begun = users.get(userId)?.profile?.onboardingData as OnboardingData | undefined
  return noticesOf(userId).whatsapp ?? begun?.['details-form']?.whatsappConsent ?? false
}
