/*
 * Sets up the queue frameworkJobs, whose entries are typed as RunningJob.
 */
import type { RunningJob } from '../../../src/features/staff/second-framework/backend'
import { jobQueue } from '../jobs'

export const frameworkJobs = jobQueue<RunningJob>('frameworkJobs')
