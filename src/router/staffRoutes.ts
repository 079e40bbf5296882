import type { AreaRoute } from '@/features/routes'

export const areas = import.meta.glob<AreaRoute[]>('../features/*/staffRoutes.ts', { eager: true, import: 'default' })
