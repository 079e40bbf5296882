import type { AreaRoute } from '../routes'

const farms: AreaRoute[] = []

export default [...farms] satisfies AreaRoute[]
