import type { RunningJob } from '../../../src/features/crop-framework/backend'
import { MINUTE } from '../clock'
import { Table } from '../table'

/** What goes on behind the staff's pages: a workbook is read, properties are copied. */
interface FrameworkJob {
  /** For what: "crops", "planner/<configuration>", "copy/<crop>" … One at a time. */
  _id: string
  until: number
  about?: RunningJob
  /** Of one that has its place, but no workbook yet. */
  lock?: string
  done?: () => void
}

const jobs = new Table<FrameworkJob>('frameworkJobs')

/** What is over takes effect. */
export function finishFrameworkJobs() {
  for (const { _id, done } of jobs.find(({ until }) => until <= Date.now())) {
    jobs.remove(_id)
    done?.()
  }
}

export function runningFrameworkJob(_id: string) {
  finishFrameworkJobs()
  return jobs.get(_id)
}

/** Growers see the outcome also when no staff look. */
export function startFrameworkJob(job: Omit<FrameworkJob, 'until'>, duration = MINUTE / 2) {
  jobs.insert({ ...job, until: Date.now() + duration })
  setTimeout(finishFrameworkJobs, duration + 100).unref()
}
