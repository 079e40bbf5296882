import { linkedPath } from '@/phone/deepLinks'
import { isKnown, tidyPath } from '@/session'
import type { FeatureContent } from '../backend'

/** Where a picture leads: a page of this app, written as a path or with one of its hosts; nowhere else. */
export function linkOf({ isClickable, link }: NonNullable<FeatureContent['images']>[number]): string | undefined {
  if (!isClickable || !link) return undefined
  const path = URL.canParse(link) ? linkedPath(link) : tidyPath(link.trim())
  return path && isKnown(path) ? path : undefined
}
