/*
 * Decides whether an account may enter a route; the router turns the verdict into a page, a
 * redirect or a refusal. Routes for signed-out users are judged first, then public ones pass. The
 * others wait for the account to settle and need all the rights of their group.
 */
import type { Right } from '@/backend'
import type { AreaRoute } from '@/features/routes'
import { accountSettled, hasAccess, isOnboarded, user } from '@/session'

export const SIGN_IN = '/?skip=1'

const rights: Record<Exclude<AreaRoute['group'], 'public' | undefined>, Right[]> = {
  'info-management': ['VIEW_INFORMATION_MANAGEMENT'],
  'nutrient-management': ['VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT'],
}

export type Verdict = { open: true } | { open: false; to: string } | { open: false; refused: true }

/** Who may enter a route. Nobody counts as signed out before a stored sign-in has been tried. */
export async function gate({ group, forSignedOut }: Pick<AreaRoute, 'group' | 'forSignedOut'>): Promise<Verdict> {
  if (forSignedOut && (await accountSettled()) !== 'signed-out')
    return { open: false, to: user.value && !isOnboarded() ? '/get-started' : '/dashboard' }
  // Stands before the wait below, so that a public page opens without an account.
  if (group === 'public') return { open: true }
  const account = await accountSettled()
  if (account === 'signed-out') return { open: false, to: SIGN_IN }
  if (account === 'refused') return { open: false, refused: true }
  // A route without a group asks for no more than an account.
  if (group && !rights[group].every(hasAccess)) return { open: false, to: SIGN_IN }
  return { open: true }
}
