import { watch } from 'vue'
import { useRoute } from 'vue-router'
import { call } from '@/backend'
import { pathTo } from '@/format'
import { updateTopNavigationData } from '@/notices'
import { go, sessionValue } from '@/session'
import { useLoad } from '@/ui/useLoad'
import type { SupportIssue } from '../backend'

/** The issue that was tapped, for the pages that follow. */
const selectedIssue = sessionValue<SupportIssue | undefined>(undefined)

/** Leads on to another page about the issue. With what the address names, that page opens again by itself. */
export function openIssue(page: string, issue: SupportIssue, categoryType: unknown) {
  selectedIssue.value = issue
  void go(pathTo`${page}?categoryType=${String(categoryType ?? '')}#${issue._id}`)
}

/** The issue that the address names after its "#", or else the one that was tapped. Without any, the tickets. */
export function useIssue() {
  const { hash, query } = useRoute()
  const id = hash.slice(1)
  const categoryType = String(query.categoryType ?? '')

  const { data: issue, state } = useLoad(async () => {
    const held = selectedIssue.value
    if (held && (!id || held._id === id)) return held
    const found = id ? await call('getIssuesFromCategory', categoryType) : []
    return found?.find(({ _id }) => _id === id) ?? null
  })
  watch(issue, (found) => {
    if (found === null) void go('/support-desk-tickets', { replace: true })
    else if (found?.categoryName) updateTopNavigationData(found.categoryName, 'help-section')
  })
  return { issue, state, categoryType }
}
