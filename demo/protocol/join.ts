type Joined<Area> = (Area extends unknown ? (area: Area) => void : never) extends (areas: infer All) => void
  ? All
  : never

/** What the areas answer, in one record. No two may answer the same. */
export function join<Areas extends Record<string, object>>(areas: Areas) {
  const joined: Record<string, unknown> = {}
  for (const [name, answer] of Object.values(areas).flatMap((area) => Object.entries(area))) {
    if (name in joined) throw new Error(`Two areas answer ${name}`)
    joined[name] = answer
  }
  return joined as Joined<Areas[keyof Areas]>
}
