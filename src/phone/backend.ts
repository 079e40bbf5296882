/** How soon a new version is offered, by the days since it came out. */
export interface UpdateConfig {
  type?: 'MIXED' | 'FLEXIBLE' | 'IMMEDIATE'
  flexibleUpdateStalenessDays?: number
  immediateUpdateStalenessDays?: number
}

export interface PhoneMethods {
  saveFCMToken(registrationId: string, deviceId: string, platform: string): void
  expireFCMTokenManually(deviceId: string, userId: string): void
  updateNotificationOpenStatus(notificationComposerId: string, deviceUuid?: string): void
  updateNotificationOpenStatusForGeneralNotifications(sessionId: string, deviceUuid?: string): void
  getInAppUpdateConfig(): UpdateConfig | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends PhoneMethods {}
}
