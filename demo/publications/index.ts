import { join } from '../protocol/join'
import type { Feeds } from '../protocol/publication'
import * as areas from './areas'

/** Every publication by its name. One that nobody feeds does not compile. */
export const publications = join(areas) satisfies Feeds
