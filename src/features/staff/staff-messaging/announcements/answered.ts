import { RemoteError } from '@/backend'

/** For a call whose answer says that it has worked: an empty one says that it hasn't. */
export async function answered<T>(answer: Promise<T>): Promise<NonNullable<T>> {
  const value = await answer
  if (!value) throw new RemoteError('no-answer', 'Something went wrong!')
  return value
}
