import type { AreaRoute } from '@/features/routes'

export const areas = import.meta.glob<AreaRoute[]>('../features/staff/*/routes.ts', { eager: true, import: 'default' })
