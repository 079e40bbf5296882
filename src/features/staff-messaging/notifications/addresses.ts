/**
 * Gives the path of the push notification pages as a constant to import.
 */
export const NOTIFICATIONS = '/information-management/manage-push-notifications'
