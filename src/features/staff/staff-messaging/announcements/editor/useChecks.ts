/*
 * Runs the checks of an announcement draft and keeps their results in reactive `faults` for the
 * form. `check` goes from the target over the dates, which need the server, to title, list,
 * priority and story, and stops at the first failure. Changes to the story go through
 * `writeStory`, so that outdated faults vanish with them.
 */
import { reactive, type Ref } from 'vue'
import { call } from '@/backend'
import { today } from '@/format'
import { createToast } from '@/notices'
import { hasFilter } from '../../targeting/targeting'
import { answered } from '../answered'
import type { StoryBlock } from '../backend'
import type { Draft } from './draft'
import { faultsLeft, storyFaults, type StoryFaults } from './storyFaults'

/**
 * Counted after trimming: a title of 200 letters passes, one of 201 does not.
 */
export const MOST_LETTERS = 200
const MOST_AT_ONCE = 10

export interface Faults {
  title: boolean
  dates: string
  priority: boolean
  /** By the position of the block. */
  story: StoryFaults[]
}

/** What an announcement must have before it is shown to customers. The first thing that is missing is told alone. */
export function useChecks(draft: Ref<Draft>, editedId?: string) {
  const faults = reactive<Faults>({ title: false, dates: '', priority: false, story: [] })

  function hasTarget() {
    const { targeting } = draft.value
    const isList = targeting.selectedOption === 'csv'
    // An uploaded list only has to exist here, even if it is empty; `checkList` asks for a first
    // id later.
    if (isList ? targeting.csvCustomerIds : hasFilter(targeting)) return true
    createToast('error', isList ? 'Please upload a customer csv' : 'At least one filter should be selected', 'error')
    return false
  }

  async function datesFault() {
    const { startDate, endDate } = draft.value
    if (!startDate || !endDate) return 'Please select Announcement start and end dates!'
    // Only a new announcement is held to today or later; an edited one may keep a start that has
    // passed.
    if (!editedId && (startDate < today.value || endDate < today.value))
      return 'Please select a valid Start and end date!'
    const live = await answered(call('checkDateRange', startDate, endDate, editedId ?? null))
    if (live.length >= MOST_AT_ONCE)
      return 'Already 10 different announcements are live. Please check and schedule for a different date'
    return startDate > endDate ? 'Start date cannot be greater than end date' : ''
  }

  function checkTitle() {
    const { length } = draft.value.title.trim()
    faults.title = !length || length > MOST_LETTERS
    return !faults.title
  }

  function checkList() {
    const { targeting } = draft.value
    if (targeting.selectedOption !== 'csv') return true
    // The result is also written into the draft's targeting, not into `faults`.
    return (targeting.validCsvSelection = !!targeting.customerCSVFileDetails && !!targeting.csvCustomerIds?.[0])
  }

  function checkPriority() {
    faults.priority = !draft.value.priority
    return !faults.priority
  }

  function checkStory() {
    const found = storyFaults(draft.value.story)
    faults.story = found ?? []
    return !found
  }

  function writeStory(story: StoryBlock[]) {
    const before = draft.value.story
    // Old and new blocks are compared only where the same id stands at the same position;
    // elsewhere the fault is kept as it is. This has to happen before the draft gets the new
    // story.
    faults.story = faults.story.map((found, at) =>
      before[at] && before[at].id === story[at]?.id ? faultsLeft(found, before[at], story[at]) : found,
    )
    draft.value.story = story
  }

  async function check() {
    if (!hasTarget()) return false
    faults.dates = await datesFault()
    // An empty string means that the dates are fine. Checks after the first failure don't run, so
    // their entries in `faults` keep their last values.
    return !faults.dates && checkTitle() && checkList() && checkPriority() && checkStory()
  }

  return { faults, check, checkTitle, checkPriority, writeStory }
}
