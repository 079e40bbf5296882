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

declare module '@/backend/call' {
  interface RemoteMethods extends AppMethods {}
}
