import { sessionValue } from '@/session'
import type { SupportIssue } from '../backend'

/** The issue that was tapped, for the pages that follow. */
export const selectedIssue = sessionValue<SupportIssue | undefined>(undefined)
