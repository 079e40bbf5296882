/*
 * Hands out permissions to put one file into the store. permit checks the directive, rights, type
 * and size in that order, then reserves a path and remembers it under a random secret. The upload
 * finds it again through permissionBy and has to call endPermission itself, as looking it up does
 * not use it up.
 */
import { randomBytes } from 'node:crypto'
import type { User } from '../../src/backend/records'
import type { UploadDirective } from '../../src/backend/uploads'
import { fail } from '../protocol/caller'
import { ShortLived } from '../protocol/shortLived'
import { allows, directives, holds } from './rules'
import { newPath } from './store'

interface Permission {
  owner: string
  path: string
  type: string
  size: number
}

const permissions = new ShortLived<Permission>(10 * 60_000)

/** Lets one file of this type and size into the store, once and soon. */
export function permit(directive: UploadDirective, user: Pick<User, '_id' | 'roles'>, type: string, size: number) {
  const rule = Object.hasOwn(directives, directive) ? directives[directive] : fail(404, 'upload_failed')
  if (!holds(user.roles, rule)) fail(403, 'upload_not_allowed')
  if (!allows(rule, type)) fail(415, 'upload_wrong_type')
  // NaN is refused as well, since it fails both comparisons.
  if (!(size > 0 && size <= rule.most)) fail(413, 'upload_too_large')
  const secret = randomBytes(24).toString('base64url')
  // Chosen before any byte arrives, so that the caller already knows the address.
  const path = newPath(type)
  permissions.set(secret, { owner: user._id, path, type, size })
  return { putTo: `/uploads/put/${secret}`, address: path }
}

export const permissionBy = (secret: string) => permissions.get(secret)
export const endPermission = (secret: string) => void permissions.delete(secret)
