import { t } from '@/texts'

const KNOWN = ['VERY_LOW', 'LOW', 'OPTIMUM', 'HIGH', 'VERY_HIGH', 'WET', 'MOIST', 'DRY', 'VERY_DRY']

/** What the status of a range means. Staff name the statuses; new ones are readable too. */
export const statusWord = (status: string) =>
  KNOWN.includes(status)
    ? t(`reading_status_${status.toLowerCase()}`)
    : status.charAt(0).toUpperCase() + status.slice(1).toLowerCase().replaceAll('_', ' ')
