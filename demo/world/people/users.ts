/*
 * Keeps the users and the sample sign-ins; a user is looked up by mobile number, which is their
 * username.
 */
import type { User } from '../../../src/backend/records'
import { Table } from '../table'

export const users = new Table<User>('users')

interface SampleUser {
  mobile: string
  password: string
  who: string
}

/** Everybody one can sign in as. */
export const sampleUsers: SampleUser[] = []

export const userByMobile = (mobile: string) => users.find((user) => user.username === mobile)[0]
