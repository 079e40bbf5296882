/*
 * Checks what becomes of saves that wait for a line while the customer may change. The first two
 * tests put reviewSaves into their own createCalls, with plain functions for owner and chosen
 * customer, and play the line by hand through sendWaiting. The last one runs keepSavesForCustomer
 * on the real client, with fake timers.
 */
import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { createCalls } from '@/backend/calls'
import { client } from '@/backend/connection'
import { NOT_SENT } from '@/errors'
import { lostSaves, toast, useEntries, whileSaving } from '@/notices'
import { onPage, signedIn } from '@/testing'
import { useSaving } from '@/ui/useSaving'
import { followCustomerSwitch } from './customerSwitch'
import { setNavigator } from './navigation'
import { keepSavesForCustomer, reviewSaves } from './savesForCustomer'

test.each([
  ['is still chosen', 'godavari', ['findFarm', 'addStock', 'addFarm', 'choosePatil'], ['addNote: done']],
  [
    'is no longer chosen',
    'patil',
    ['findFarm', 'choosePatil'],
    ['addStock: perhaps', 'findFarm: not', 'addFarm: not', 'addNote: done'],
  ],
  ['may have changed, which nobody says', undefined, ['findFarm'], ['addNote: done']],
])('what waited for a line is saved for the customer it was made for, or for nobody: that one %s', async (...given) => {
  const [, next, sentAgain, outcomes] = given
  let chosen: string | undefined = 'godavari'
  let sent: { id: string; method: string }[] = []
  const calls = createCalls((message) => void sent.push(message as never), 10)
  calls.reviewBy(
    reviewSaves(
      (method) => (method === 'choosePatil' ? undefined : 'godavari'),
      () => chosen,
    ),
  )
  const ended: string[] = []
  function make(method: string, isOpen: boolean) {
    calls.make(method, [], 'same', false).then(
      (answer) => ended.push(`${method}: ${answer}`),
      ({ error }) => ended.push(`${method}: ${error === NOT_SENT ? 'not' : 'perhaps'}`),
    )
    // The first review of a call notes its owner and page, so it has to come right after the call
    // is made, even on a closed line.
    calls.sendWaiting(isOpen)
  }

  for (const method of ['addNote', 'addStock', 'findFarm']) make(method, true)
  calls.result({ msg: 'result', id: sent[0]!.id, result: 'done' })
  calls.lineLost()
  chosen = undefined
  make('addFarm', false)
  make('choosePatil', false)
  sent = []
  // Nobody is chosen yet: "addStock" is held, and with it every later call that is no question,
  // even "choosePatil", which has no owner. Only "findFarm" goes out.
  calls.sendWaiting(true)
  chosen = next
  // With "patil" chosen, "addStock" ends as "perhaps", since it had been sent before the line
  // broke; "addFarm" never was, and a question counts as not sent. "choosePatil" is then free to
  // go.
  calls.sendWaiting(true)
  await new Promise((resolve) => setTimeout(resolve, 30))
  expect([sent.map(({ method }) => method), ended]).toEqual([sentAgain, outcomes])
})

test.each([
  ['is gone with its page, which is told', {}, 1],
  ['still stands on its page, which says so itself', { keepsEntries: true }, 0],
])('what waited for a line while another customer was chosen %s', async (_, area, told) => {
  const route = { path: '/new-ticket', meta: { area } }
  setNavigator({ router: { currentRoute: ref(route), afterEach: () => {} }, rebuildPage: () => {} } as never)
  lostSaves.clear()
  toast.value = undefined
  const calls = createCalls(() => {}, 10)
  let chosen = 'godavari'
  calls.reviewBy(
    reviewSaves(
      () => 'godavari',
      () => chosen,
    ),
  )
  const ticket = onPage(() => ({
    ...useEntries(),
    ...useSaving({
      send() {
        const answer = calls.make('createTicket', [], 'same', false)
        calls.sendWaiting(false)
        return answer
      },
    }),
  }))
  ticket.note()
  // In the second case staysAsItIs needs both keepsEntries and something unsaved, so the entry is
  // noted before the save starts.
  ticket.noteSending()
  const sent = ticket.save()
  chosen = 'patil'
  // The line is still closed, but the review runs and gives the ticket up. Its error is silent,
  // hence no toast in either case.
  calls.sendWaiting(false)
  expect([await sent, lostSaves.size, toast.value]).toEqual([false, told, undefined])
})

test('no save waits for ever for the documents of a customer chosen meanwhile', async () => {
  vi.useFakeTimers()
  vi.mocked(client.call).mockRestore()
  signedIn({ rights: ['MANAGE_CUSTOMER'] })
  followCustomerSwitch()
  keepSavesForCustomer()
  const ended = vi.fn()
  // Without whileSaving the call would have no owner, as ownerOf asks isSaving first, and nothing
  // would hold it.
  whileSaving(() => client.call('createNewFarm', [])).catch(ended)
  signedIn({ rights: ['MANAGE_CUSTOMER'], user: { customer: 'godavari' } })
  // Long enough for LIMITS.question to pass: the account's customer id then stands in for the
  // documents, differs from the owner, and the save is given up.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ error: NOT_SENT }))
  vi.useRealTimers()
})
