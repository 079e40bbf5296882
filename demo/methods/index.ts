import * as areas from './areas'
import type { Handlers } from './handlers'

type Joined<Area> = (Area extends unknown ? (area: Area) => void : never) extends (areas: infer All) => void
  ? All
  : never

const joined: Record<string, unknown> = {}
for (const [name, handler] of Object.values(areas).flatMap((area) => Object.entries(area))) {
  if (name in joined) throw new Error(`Two areas answer ${name}`)
  joined[name] = handler
}

/** Every remote method. One without a handler does not compile. */
export const methods = joined as Joined<(typeof areas)[keyof typeof areas]> satisfies Handlers
