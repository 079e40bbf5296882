import { NO_ANSWER } from './calls'
import { RemoteError } from './RemoteError'

/** For what may safely be sent twice: silence counts as a failure after a while, and a later answer as none. */
export const inTime = <T>(answer: Promise<T>, within = 20_000): Promise<T> =>
  Promise.race([
    answer,
    new Promise<never>((_, reject) => setTimeout(() => reject(new RemoteError(NO_ANSWER, 'no_answer_error')), within)),
  ])
