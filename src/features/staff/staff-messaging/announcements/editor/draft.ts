/*
 * Turns announcements into an editable form and back. A stored one comes in through `draftOf`,
 * which fills gaps with defaults, and goes out through `recordOf`; `newDraft` starts one from
 * nothing. The priority passes through `titleCase` on its way in and is upper-cased on its way
 * out.
 */
import { computed } from 'vue'
import { given, today } from '@/format'
import { addMonths, endOfDay, startOfDay } from '@/ui/dates/days'
import { titleCase } from '@/ui/choices/options'
import { newId } from '../../languages/languages'
import { byFilters, byList, newTargeting, type Targeting } from '../../targeting/targeting'
import type { AnnouncementRecord, StoredAnnouncement, StoryBlock } from '../backend'

/** An announcement while it is being written. */
export interface Draft {
  title: string
  targeting: Targeting
  story: StoryBlock[]
  startDate?: Date
  endDate?: Date
  /** As it is shown, or nothing yet. */
  priority: string
}

export const newBlock = (languages: string[] = []): StoryBlock => ({
  id: newId(),
  languages,
  banner: '',
  type: '',
  story: '',
  description: '',
  cta: {},
  imageDuration: 7,
})

/**
 * The first block has a link of empty strings, which `storyFaults` takes for a link still to be
 * filled in. The bare `{}` of `newBlock` counts as no link.
 */
export const newDraft = (day = today.value): Draft => ({
  title: '',
  targeting: newTargeting(),
  story: [{ ...newBlock(['en']), cta: { title: '', url: '' } }],
  startDate: startOfDay(day),
  endDate: endOfDay(day),
  priority: '',
})

const targetingOf = ({ targetCustomers, customerFilters }: StoredAnnouncement) => {
  // A stored list of customers wins over filters when both are there.
  if (targetCustomers) return byList(targetCustomers.list, targetCustomers.fileDetails)
  return customerFilters ? byFilters(customerFilters) : newTargeting()
}

export const draftOf = (stored: StoredAnnouncement): Draft => ({
  title: stored.title ?? '',
  targeting: targetingOf(stored),
  story: stored.story?.length ? stored.story.map((block) => ({ ...newBlock(), ...given(block) })) : newDraft().story,
  startDate: stored.startDate,
  endDate: stored.endDate,
  priority: titleCase(stored.priority ?? ''),
})

/** What has passed all checks, as the backend takes it. */
export function recordOf({ title, targeting, story, startDate, endDate, priority }: Draft): AnnouncementRecord {
  // Only the chosen way of targeting goes into the record: the ids with their file details for
  // 'csv', otherwise the filters.
  const { selectedOption, customerFilters, csvCustomerIds, customerCSVFileDetails } = targeting
  return {
    title,
    startDate: startDate!,
    endDate: endDate!,
    priority: priority.toUpperCase(),
    story,
    ...(selectedOption === 'csv' ? { csvCustomerIds, customerCSVFileDetails } : { customerFilters }),
  }
}

/** The days that can be chosen: from today on, for a year. */
export const offeredDays = computed(() => ({ min: today.value, max: addMonths(today.value, 12) }))
