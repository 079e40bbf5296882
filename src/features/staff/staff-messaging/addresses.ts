import { pathTo } from '@/format/addresses'

const HOME = '/information-management'

export const ANNOUNCEMENTS = `${HOME}/in-app-announcements`
export const ALERTS = `${HOME}/feature-launch-discovery-alerts`
export const NOTIFICATIONS = `${HOME}/manage-push-notifications`
export const TOOLTIPS = `${HOME}/manage-help-text-and-tooltips`

export const announcementEditor = (how: 'modify' | 'clone', id: string) => pathTo`${ANNOUNCEMENTS}/${how}/${id}`

/** Opens a stored alert, or a new one as "NEW", which may begin as a copy of another. */
export const alertEditor = (id: string, cloneFrom?: string) =>
  pathTo`${ALERTS}/modify/${id}` + (cloneFrom ? pathTo`?cloneFrom=${cloneFrom}` : '')

export const tooltipEditor = ({ _id, status }: { _id: string; status: string }) =>
  pathTo`${TOOLTIPS}/${status === 'NEW' ? 'add' : 'edit'}-tooltip/${_id}`
