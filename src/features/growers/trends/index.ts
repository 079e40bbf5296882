export { badBands } from './cards/badBands'
export { kinds, waterByDay, type KindCode } from './cards/kinds'

export type { Period } from './page/period'
