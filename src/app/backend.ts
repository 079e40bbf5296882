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
  unseenALertsExistence(): { unseenAlertsExists: { _id: string; exists: boolean } }
  issueUnreadCounts(): { issueUnreadCount: { _id: string; count: number } }
}

declare module '@/backend/call' {
  interface Publications extends AppPublications {}
  interface RemoteMethods extends AppMethods {}
}
