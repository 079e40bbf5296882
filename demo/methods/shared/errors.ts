/*
 * Logs error reports of clients, cut to a maximum length and written as JSON, so that line breaks
 * in a report can't pass for separate log entries.
 */
import type { ErrorMethods } from '../../../src/backend/reportError'
import { limit } from '../../protocol/limits'
import type { Handlers } from '../handlers'

const MOST_CHARACTERS = 8000

export const errors: Handlers<ErrorMethods> = {
  logAllClientErrors(report) {
    limit(`error reports over ${this.line.id}`, 60, 10)
    const text = typeof report === 'string' ? report : `${report?.message}\n${report?.stack}`
    console.warn('The client reports:', JSON.stringify(text.slice(0, MOST_CHARACTERS)))
  },
}
