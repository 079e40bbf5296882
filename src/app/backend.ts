export interface VisitedPage {
  platform: string
  userAgent: string
  /** Name of the route. */
  page: string
  /** With its query. */
  path: string
}

/** What the analytics service learns about a customer beside the customer's own record. */
export interface CustomerMetrics {
  billingPlan?: string
  crops?: string
  emailNotification?: string
  pushNotification?: string
  smsNotification?: string
}

export interface AppMethods {
  trackAppPage(page: VisitedPage): void
  getCustomerMetricsForAnalytics(billingPlan?: string): CustomerMetrics | undefined
}

export interface AppPublications {
  /** `changedOn` moves with every mark, so that the user's other phones bring theirs up to date. */
  unseenALertsExistence(): { unseenAlertsExists: { _id: string; exists: boolean; changedOn?: Date } }
  issueUnreadCounts(): { issueUnreadCount: { _id: string; count: number } }
}

declare module '@/backend/call' {
  interface Publications extends AppPublications {}
  interface RemoteMethods extends AppMethods {}
}
