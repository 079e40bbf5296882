import type { BillingPlanRecord } from '@/backend/records'

/** The versions that the app stores have, and who is told of them. */
export interface AppInformationRecord {
  _id?: string
  androidVersion?: string
  iOSVersion?: string
  /** A user's id, or "*" for everybody. */
  activateFor?: string
}

/** What an outside developer asks for. */
export interface DeveloperAppRecord {
  _id: string
  name?: string
  organizationName?: string
  /** What became of it, once reviewed. */
  status?: string
  /** Markup. */
  description?: string
  purpose?: string
  organizationCountry?: { name?: string }
  organizationWebLink?: string
  organizationPrivacyPolicy?: string
  organizationTOS?: string
  scope?: Record<string, { permission?: string[] } | undefined>
}

export interface ServiceSettingsMethods {
  createBillingPlan(plan: Omit<BillingPlanRecord, '_id'>): unknown
  updateBillingPlan(plan: BillingPlanRecord): unknown
  getAppInformation(): AppInformationRecord | undefined
  /** Answers what is stored now. */
  updateAppInformation(information: AppInformationRecord): AppInformationRecord
  getInReviewApps(): DeveloperAppRecord[]
  getReviewedApps(): DeveloperAppRecord[]
  getDetailsOfTheApp(id: string): DeveloperAppRecord
  approveDeveloperApp(id: string): unknown
  rejectDeveloperApp(id: string): unknown
}

export interface ServiceSettingsPublications {
  getALLBillingPlan(): { billingPlan: BillingPlanRecord }
}

declare module '@/backend/call' {
  interface RemoteMethods extends ServiceSettingsMethods {}
  interface Publications extends ServiceSettingsPublications {}
}
