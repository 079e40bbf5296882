import type { AreaRoute } from '../routes'

const notifications: AreaRoute[] = []

const announcements: AreaRoute[] = []

const featureLaunch: AreaRoute[] = []

const tooltips: AreaRoute[] = []

export default [...notifications, ...announcements, ...featureLaunch, ...tooltips]
