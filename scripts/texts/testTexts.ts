import type { TestProject } from 'vitest/node'
import { readSources, wholeTable, type Table } from './merge'

declare module 'vitest' {
  interface ProvidedContext {
    english: Table
  }
}

/** Merges the English texts once for all unit tests. */
export default ({ provide }: TestProject) => provide('english', wholeTable(readSources(), 'en'))
