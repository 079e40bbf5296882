import { callNow, connectionStatus, type RemoteError } from '@/backend'
import { LineError } from '@/errors'
import { LIMITS, until, within } from '@/limits'

const isConnected = () => connectionStatus.value === 'connected'

/** A line may have died unnoticed: only an answer tells that it lives. */
const lineLives = () =>
  callNow('getHashOfLanguage').then(
    () => true,
    (error) => !(error instanceof LineError),
  )

/**
 * What is stored right before a save that changes only a part of it. Without a line it is waited for, as the save would
 * wait; on one that lives, a refusal or a long silence holds nothing up: then what is `known` has to do.
 */
export async function storedNow<T>(answer: Promise<T>, known: T): Promise<T> {
  try {
    return await within(LIMITS.question, answer)
  } catch (error) {
    // What a user had under way who has signed out must not go out for the next one.
    if ((error as RemoteError).silent) throw error
    if (!(error instanceof LineError) || (isConnected() && (await lineLives()))) return known
    await until(isConnected)
    return storedNow(answer, known)
  }
}
