import type { RunningJob } from '../../../src/features/crop-framework/backend'
import { jobQueue } from '../jobs'

export const frameworkJobs = jobQueue<RunningJob>('frameworkJobs')
