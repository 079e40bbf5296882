import { customers } from './customers'
import { farms } from './farms'
import { users } from './users'

export const world = { users, customers, farms }

export { sampleUsers, userByMobile } from './users'
