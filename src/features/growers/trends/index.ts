export { badBands } from './cards/badBands'
export { kinds, type KindCode } from './cards/kinds'

export type { Period } from './page/period'
