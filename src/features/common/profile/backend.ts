import type { BillingDetails, Customer, UserProfile } from '@/backend/records'

interface ProfileUpdate {
  name: string
  email: string
  phone: string
  region: string
  profession: string
  crops: string
  imageUrl: string
  lang: string
}

/** By what a user hears from us; the last one is the weekly report. */
export type NotificationModes = Partial<Record<'EMAIL' | 'SMS' | 'PUSH' | 'ADVANCE_REPORTING', boolean>>

/** Hour and minute. */
export type ReportTiming = '0600' | '0700'

export interface SettingsMethods {
  getUserNotificationModes(): NotificationModes
  /** Turns a mode on if it is off, and the other way round. */
  toggleNotificationMode(mode: keyof NotificationModes): unknown
  getWhatsappOptInStatus(): boolean
  setWhatsappNotificationConsentForUser(consent: boolean): unknown
  getUserDailyReportTiming(): { dailyReportTiming?: ReportTiming }
  changeDailyReportTiming(timing: ReportTiming): unknown
  updateInternationalization(units: { customer?: string } & Customer['internationalization']): unknown
  /** Fails for a wrong password. It takes the password's SHA-256 in hex. */
  checkMyPassword(digest: string): unknown
  /** Called by nobody: the user has signed out everywhere. */
  deleteMyAccount(reason: string, digest: string, userId: string): unknown
}

export interface CompanyLogoMethods {
  updateCompanyLogoForCoBranding(logo: { imageUrl: string; uploadedOn: Date }): unknown
  removeCompanyLogoForCoBranding(): unknown
}

export interface ProfileMethods {
  /** Ids of users. */
  usersIAmFollowing(): string[]
  /** What a user shows to everybody. */
  getPublicProfile(userId: string): {
    profile?: Pick<UserProfile, 'name' | 'region' | 'profession' | 'land' | 'crops' | 'imageUrl'>
  }
  updateProfile(update: ProfileUpdate): unknown
  getCustomerBillingDetailsProfile(): BillingDetails
}

declare module '@/backend/call' {
  interface RemoteMethods extends ProfileMethods, SettingsMethods, CompanyLogoMethods {}
}
