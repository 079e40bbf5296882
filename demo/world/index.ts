import { crops } from './crops'
import { customers } from './customers'
import { devices } from './devices'
import { farms } from './farms'
import { plots } from './plots'
import { users } from './users'

export const world = { users, customers, farms, plots, crops, devices }

export { sampleUsers, userByMobile } from './users'
