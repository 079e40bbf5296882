import type { AreaRoute } from '../routes'

export default [] satisfies AreaRoute[]
