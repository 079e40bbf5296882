import { join } from '../protocol/join'
import * as areas from './areas'
import type { Handlers } from './handlers'

/** Every remote method. One without a handler does not compile. */
export const methods = join(areas) satisfies Handlers
