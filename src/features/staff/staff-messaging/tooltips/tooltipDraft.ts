/*
 * Turns a stored tooltip into the values of a form and back. `draftOf` fills each gap with an
 * empty value, so the form has something to bind to, and `contentOf` goes by the flags and not by
 * the entries.
 */
import type { TooltipContent, TooltipRecord } from './backend'
import { linksOf, mapOf } from './links'

/** What the form holds. A button that is switched off keeps its entries. */
export function draftOf(stored: Partial<TooltipRecord> = {}) {
  const { title = '', description = '', videos, primaryCTA, secondaryCTA, secondaryCTALinks } = stored
  return {
    title,
    description,
    hasVideo: !!videos,
    videos: linksOf(videos),
    hasPrimary: !!primaryCTA,
    primaryCTA: primaryCTA ?? '',
    primaryLinks: linksOf(stored.primaryCTALinks),
    hasSecondary: !!secondaryCTA,
    secondaryCTA: secondaryCTA ?? '',
    secondaryKind: secondaryCTA && !secondaryCTALinks ? ('ISSUE' as const) : ('LINK' as 'LINK' | 'ISSUE'),
    secondaryLinks: linksOf(secondaryCTALinks),
  }
}

type TooltipDraft = ReturnType<typeof draftOf>

/**
 * Spreading `false` adds no key, so a part that is switched off is missing from the result. For
 * `ISSUE` the links are missing too, by which `draftOf` knows that kind again.
 */
export const contentOf = (draft: TooltipDraft): TooltipContent => ({
  title: draft.title,
  description: draft.description,
  ...(draft.hasVideo && { videos: mapOf(draft.videos) }),
  ...(draft.hasPrimary && { primaryCTA: draft.primaryCTA, primaryCTALinks: mapOf(draft.primaryLinks) }),
  ...(draft.hasSecondary && { secondaryCTA: draft.secondaryCTA }),
  ...(draft.hasSecondary && draft.secondaryKind === 'LINK' && { secondaryCTALinks: mapOf(draft.secondaryLinks) }),
})
