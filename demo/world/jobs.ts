import { MINUTE } from './clock'
import { Table } from './table'

interface Job<About> {
  /** For what: "planner/<set>", "copy/<crop>" … One at a time. */
  _id: string
  until: number
  about?: About
  /** Of one that has its place, but no file yet. */
  lock?: string
  done?: () => void
}

/** What goes on behind the staff's pages: files are read, properties are copied. */
export function jobQueue<About>(name: string) {
  const jobs = new Table<Job<About>>(name)

  /** What is over takes effect. */
  function finish() {
    for (const { _id, done } of jobs.find(({ until }) => until <= Date.now())) {
      jobs.remove(_id)
      done?.()
    }
  }

  return {
    finish,
    running(_id: string) {
      finish()
      return jobs.get(_id)
    },
    /** Growers see the outcome also when no staff look. */
    start(job: Omit<Job<About>, 'until'>, duration = MINUTE / 2) {
      jobs.insert({ ...job, until: Date.now() + duration })
      setTimeout(finish, duration + 100).unref()
    },
  }
}
