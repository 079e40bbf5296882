/*
 * Finds what keeps story blocks from being published and drops faults once their fields change.
 * Each block is checked in stages, and a stage that fails hides the later ones: languages, then
 * content, then length, then the link. `storyFaults` gathers the results by position, and
 * `faultsLeft` thins them out without checking anything anew.
 */
import { isWebAddress } from '@/format/addresses'
import type { StoryBlock } from '../backend'

/** What is wrong with each field of a block. */
export interface StoryFaults {
  languages?: string
  banner?: string
  story?: string
  description?: string
  ctaTitle?: string
  ctaUrl?: string
}

export const MOST_LETTERS = 250

function linkFault(url: string) {
  if (!isWebAddress(url))
    return "Please enter a valid URL in the format 'https://www.example.com' or 'https://www.example.in'"
  return url.startsWith('https://') ? undefined : "Only secure URLs (starting with 'https://') are allowed."
}

function faultsOf({ languages, banner, type, story, description, cta }: StoryBlock): StoryFaults | undefined {
  if (!languages.length) return { languages: 'Please select at least one language' }
  if (!banner || !type || !story || !description)
    return {
      banner: banner ? undefined : 'Please upload a banner image',
      story: story ? undefined : 'Please upload announcement story',
      description: description ? undefined : 'Please enter a story description',
    }
  if (description.length > MOST_LETTERS) return { description: `Please enter characters up to ${MOST_LETTERS}` }
  const { title, url } = cta
  // A link is optional only while both parts are undefined. Empty strings mean that one was begun,
  // so both parts are then required.
  if (title === undefined && url === undefined) return undefined
  if (!title || !url)
    return {
      ctaTitle: title ? undefined : 'Please enter CTA title',
      ctaUrl: url ? undefined : 'Please enter CTA url',
    }
  const ctaUrl = linkFault(url)
  return ctaUrl ? { ctaUrl } : undefined
}

/** What is wrong with each block, by its position; nothing when all can be published. */
export function storyFaults(blocks: readonly StoryBlock[]): StoryFaults[] | undefined {
  const faults = blocks.map(faultsOf)
  // Blocks without a fault become `{}` so that indexes still match the blocks.
  return faults.some(Boolean) ? faults.map((fault) => fault ?? {}) : undefined
}

const valueOf: Record<keyof StoryFaults, (block: StoryBlock) => unknown> = {
  languages: ({ languages }) => languages,
  banner: ({ banner }) => banner,
  story: ({ story }) => story,
  description: ({ description }) => description,
  ctaTitle: ({ cta }) => cta.title,
  ctaUrl: ({ cta }) => cta.url,
}

/** What is still to be said about a block after a change: nothing about a field that has another value now. */
export const faultsLeft = (faults: StoryFaults, before: StoryBlock, now: StoryBlock): StoryFaults =>
  Object.fromEntries(
    Object.entries(faults).filter(([field]) => {
      const read = valueOf[field as keyof StoryFaults]
      // Compared by identity: a new `languages` array counts as a change even when it holds the
      // same codes.
      return read(before) === read(now)
    }),
  )
