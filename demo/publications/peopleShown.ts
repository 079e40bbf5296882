import type { Caller } from '../protocol/caller'
import { world } from '../world'

/** What others may see of users. The caller's own record comes with `userData`. */
export const peopleShown = (caller: Caller, ids: (string | undefined)[]) =>
  [...new Set(ids)].flatMap((_id) => {
    if (!_id || _id === caller.userId) return []
    const { name, profession, imageUrl } = world.users.get(_id)?.profile ?? {}
    return [{ _id, profile: { name, profession, imageUrl } }]
  })
