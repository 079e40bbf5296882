import { asNumber } from '@/format'
import type { TransactionRecord } from '../backend'

const toPaise = (amount: number) => Math.round(amount * 100) / 100

export type WithBalances<T> = T & { newCredits: number; oldCredits: number }

/** The balance after and before each change: the newest comes first, and led to the credits of now. */
export function withBalances<T extends Pick<TransactionRecord, 'credits'>>(
  transactions: readonly T[],
  credits: number,
): WithBalances<T>[] {
  let balance = toPaise(credits)
  return transactions.map((transaction) => {
    const newCredits = balance
    balance = toPaise(balance - (asNumber(transaction.credits) || 0))
    return { ...transaction, newCredits, oldCredits: balance }
  })
}
