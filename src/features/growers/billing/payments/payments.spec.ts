/*
 * Plays top-ups from order to booking against a fake backend and a fake gateway, with the real
 * payment code in between. A test queues deeds, and each question to the backend takes the next
 * one. payAndWait makes a payment, and comeBack empties the list in memory, so that what was kept
 * on the device has to bring it back. The clock is fake, so time limits and whole days pass at
 * once, and the shared state is set anew before each test.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { RemoteError } from '@/backend'
import { keepTime } from '@/format/now'
import { LIMITS } from '@/limits'
import { loaderActive, toast } from '@/notices'
import { confirm, confirmLeftOver, pay, payments } from './payments'
import { useCredit } from './useCredit'

/**
 * Hoisted, because the mock factories run before ordinary constants of this module exist.
 * idInContext is a plain object and not a ref: code reads the new customer at its next look, but
 * no watcher wakes.
 */
const mocks = vi.hoisted(() => ({ call: vi.fn(), idInContext: { value: '' } }))
vi.mock('@/backend', async (original) => ({
  ...(await original<object>()),
  call: mocks.call,
  userId: { value: 'asha' },
}))
vi.mock('@/session', async (original) => ({ ...(await original<object>()), idInContext: mocks.idInContext }))
vi.mock('./checkout', async (original) => ({ ...(await original<object>()), loadCheckout: async () => Gateway }))

interface Options {
  order_id: string
  amount: number
  handler(payment: object): void
  modal: { ondismiss(): void }
}

/** Closes after a payment, as the real one does. */
class Gateway {
  static pays = true
  /** Or the phone ends the app while its window is open. */
  static tells = true
  /** What happens while its window is open. */
  static meanwhile = () => {}

  constructor(private options: Options) {}

  open() {
    const { order_id, handler, modal } = this.options
    // Runs before the payment is reported, so the handler already meets what has changed here,
    // such as another customer.
    Gateway.meanwhile()
    if (!Gateway.tells) return
    // The payment's id carries that of its order, so booked tells which order was paid. The
    // dismissal that follows changes nothing, as a payment that is past 'unpaid' takes no news of
    // 'left'.
    if (Gateway.pays) handler({ razorpay_payment_id: `paid ${order_id}`, razorpay_order_id: order_id })
    modal.ondismiss()
  }
}

/** What the backend does when it is asked about a payment. */
type Deed = 'books' | 'refuses' | 'is silent' | 'books silently' | 'knows nothing'

let credits: number
let orders: number[]
let booked: Set<string>
let deeds: Deed[]
/** Ends the silence of the questions that have had no answer, the oldest first. */
let silences: { answer(): void; refuse(): void }[]

function verify(id: string) {
  // With the queue empty the backend books, so a test lists deeds just up to the last one that
  // matters.
  const deed = deeds.shift() ?? 'books'
  if (deed === 'refuses') throw new RemoteError(503, 'busy')
  if (deed === 'knows nothing') throw new RemoteError(403, 'no such payment')
  if (deed !== 'is silent') booked.add(id)
  if (deed === 'books') return undefined
  // Both silent deeds end up here. 'books silently' has noted the payment already, so the money
  // has arrived though the asker hears nothing.
  return new Promise<void>((answer, refuse) => {
    silences.push({
      answer: () => (booked.add(id), answer()),
      refuse: () => refuse(new RemoteError(503, 'busy')),
    })
  })
}

const DAY = 24 * 60 * 60_000

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  payments.value = []
  Gateway.pays = true
  Gateway.tells = true
  Gateway.meanwhile = () => {}
  mocks.idInContext.value = 'patil'
  credits = 30
  orders = []
  booked = new Set()
  deeds = []
  silences = []
  mocks.call.mockReset().mockImplementation(async (method: string, value: { razorpay_payment_id: string }) => {
    if (method === 'getCustomerBillingDetailsProfile') return { credits, billingDueInfo: { billDue: 100 } }
    // push returns the new length, so the first order is 'order 1', and orders collects the
    // amounts in paise.
    if (method === 'createOrderForPayment') return { id: `order ${orders.push(value as unknown as number)}` }
    return verify(value.razorpay_payment_id)
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

async function payAndWait(amount = 100) {
  const payment = pay(amount, 0)
  await vi.advanceTimersByTimeAsync(LIMITS.order)
  return payment
}

/** The app starts anew, and the billing page opens. */
async function comeBack() {
  payments.value = []
  confirmLeftOver()
  await vi.advanceTimersByTimeAsync(LIMITS.order)
  return payments.value.map(({ stage }) => stage)
}

// Each deed answers one question, and the stage beside it is what the payment shows afterwards.
// 'knows nothing' gives 'refused' here, as the payment is far younger than 90 days.
it.each<{ way: Deed[]; stages: string[] }>([
  { way: ['books'], stages: ['confirmed'] },
  { way: ['refuses', 'refuses', 'books'], stages: ['refused', 'refused', 'confirmed'] },
  { way: ['knows nothing', 'is silent', 'books'], stages: ['refused', 'lost', 'confirmed'] },
  { way: ['books silently', 'refuses', 'books'], stages: ['lost', 'refused', 'confirmed'] },
])('a payment that the backend $way is paid and booked once', async ({ way, stages }) => {
  deeds = [...way]
  const payment = await payAndWait()
  for (const [turn, stage] of stages.entries()) {
    // The first question comes from the payment itself; the later ones are asked by hand.
    if (turn) void confirm(payment)
    await vi.advanceTimersByTimeAsync(LIMITS.order)
    expect(payment.stage).toBe(stage)
  }
  // 100 rupees are ordered once, as 10000 paise, however many questions follow.
  expect([orders, [...booked]]).toEqual([[10000], ['paid order 1']])
  expect(await comeBack(), 'nothing is left').toEqual([])
})

it('takes an answer that comes late, and none that comes after it', async () => {
  deeds = ['is silent', 'is silent']
  const payment = await payAndWait()
  // This asks anew because silence has made the payment 'lost'; while it was still 'confirming',
  // confirm would return at once.
  void confirm(payment)
  silences[0]!.answer()
  await flushPromises()
  expect(payment.stage).toBe('confirmed')
  // Nothing leads out of 'confirmed', so the refusal of the second question is ignored.
  silences[1]!.refuse()
  await vi.advanceTimersByTimeAsync(LIMITS.order)
  expect(payment.stage).toBe('confirmed')
  expect(await comeBack()).toEqual([])
})

it('shows and confirms a payment only while its customer is in context, and one that names none at any time', async () => {
  deeds = ['refuses']
  await payAndWait()
  // The customer changes while the window is open: the payment is kept on the device, but neither
  // listed nor asked about.
  Gateway.meanwhile = () => (mocks.idInContext.value = 'deshmukh')
  await payAndWait()
  expect([payments.value.length, toast.value?.message]).toEqual([1, expect.stringContaining('not confirmed')])
  expect([await comeBack(), [...booked]]).toEqual([[], []])

  // Kept payments stand in the order they were stored, so the first is the refused one. Without a
  // customerId it passes for the customer in context, here 'deshmukh', while the newer one waits
  // for 'patil'.
  const [{ customerId: _, ...older }, newer] = JSON.parse(localStorage.getItem('unconfirmedPayments')!)
  localStorage.setItem('unconfirmedPayments', JSON.stringify([older, newer]))
  expect([await comeBack(), [...booked]]).toEqual([['confirmed'], ['paid order 1']])
  mocks.idInContext.value = 'patil'
  expect([await comeBack(), [...booked]]).toEqual([['confirmed'], ['paid order 1', 'paid order 2']])
})

it('asks about all that is open when the app comes back, also where the browser stores nothing', async () => {
  for (const stores of [true, false]) {
    if (!stores) vi.spyOn(localStorage, 'setItem').mockThrow(new Error('forbidden'))
    // Two deeds meet the payments themselves and two the first return. The second return finds the
    // queue empty, so both are booked.
    deeds = ['refuses', 'books silently', 'refuses', 'refuses']
    const [first, second] = [await payAndWait(70), await payAndWait(70)]
    expect(await comeBack()).toEqual(['refused', 'refused'])
    expect(payments.value.map(({ at }) => at)).toEqual([first.at, second.at])
    expect(await comeBack()).toEqual(['confirmed', 'confirmed'])
    expect(await comeBack()).toEqual([])
  }
  // Two rounds of two payments. The one booked silently is booked again under the same id, which
  // the set counts once.
  expect([orders.length, booked.size]).toEqual([4, 4])
})

it('gives a payment up only when the backend knows nothing of it after 90 days', async () => {
  // The first answers the payment, the second comes at 89 days and is still just a refusal. At 91
  // days the busy server's 503 decides nothing, and the 403 after it makes the payment 'unknown',
  // which also removes it from the device.
  deeds = ['knows nothing', 'knows nothing', 'refuses', 'knows nothing']
  await payAndWait()
  vi.advanceTimersByTime(89 * DAY)
  expect(await comeBack()).toEqual(['refused'])
  vi.advanceTimersByTime(2 * DAY)
  expect(await comeBack(), 'a busy backend says nothing about it').toEqual(['refused'])
  expect(await comeBack()).toEqual(['unknown'])
  expect(await comeBack()).toEqual([])
})

it('takes a window that closes unpaid for no payment, and says why none could be ordered', async () => {
  Gateway.pays = false
  expect((await payAndWait()).stage).toBe('unpaid')
  // The next call is the one that creates the order, so the gateway doesn't open and the payment
  // goes straight to 'unpaid'.
  mocks.call.mockRejectedValueOnce(new RemoteError(400, 'Too much'))
  expect((await payAndWait()).stage).toBe('unpaid')
  expect(toast.value?.message).toBe('Too much')
  expect(await comeBack()).toEqual([])
})

it('says of a payment that nobody saw end that it was begun, until the credit holds it or days have passed', async () => {
  const listed = async (credit: number) => {
    credits = credit
    payments.value = []
    // Each look opens the page in a scope of its own, so that stopping it ends the watchers before
    // the next look.
    const scope = effectScope()
    const page = scope.run(useCredit)!
    await flushPromises()
    const stands = [page.listed.value.map(({ stage }) => stage), page.outlook.value]
    scope.stop()
    return stands
  }
  Gateway.tells = false
  await payAndWait(70)
  mocks.idInContext.value = 'deshmukh'
  expect(await listed(0), 'it is nothing to another customer').toEqual([[], 'low'])
  mocks.idInContext.value = 'patil'
  expect(await listed(0)).toEqual([['ordered'], 'low'])
  // The credit was 0 before, so 70 holds the payment of 70. That ends it for good, which is why it
  // stays away when the credit falls back to 0.
  expect(await listed(70)).toEqual([[], 'low'])
  expect(await listed(0), 'a bill has come since').toEqual([[], 'low'])

  await payAndWait(70)
  expect(await listed(0)).toEqual([['ordered'], 'low'])
  // Three days are past the two after which a payment is overdue.
  vi.advanceTimersByTime(3 * DAY)
  expect(await listed(0)).toEqual([[], 'low'])
  // A payment that was just begun is never put to the backend, so nothing can have been booked.
  expect(booked.size).toBe(0)
})

it('takes a payment for booked when the credit holds it, and until then does not ask for more', async () => {
  const credit = effectScope().run(useCredit)!
  await flushPromises()
  expect(credit.outlook.value).toBe('low')
  deeds = ['refuses']
  credit.pay(70)
  await flushPromises()
  const payment = credit.told.value!
  // The credit of 30 and the 70 on their way reach the 100 due.
  expect([payment.stage, credit.outlook.value]).toEqual(['refused', 'covered-soon'])
  credit.ask(payment)
  await flushPromises()
  // Confirmed, but the credit still shows 30, and it takes about 100 to hold the payment.
  expect([payment.stage, credit.isBooked(payment), credit.outlook.value]).toEqual(['confirmed', false, 'covered-soon'])
  // Closing drops the payment from the list only once it has arrived, so this one stays.
  credit.close()
  expect(credit.listed.value).toEqual([payment])

  credits = 100
  await credit.state.reload()
  expect([credit.isBooked(payment), credit.outlook.value]).toEqual([true, 'covered'])

  credits = 0
  await credit.state.reload()
  // With the credit at 0 the payment counts as coming again, but 70 doesn't reach 100.
  expect([credit.isBooked(payment), credit.outlook.value]).toEqual([false, 'low'])
  // Beyond ten minutes after its confirmation a payment counts as booked, whatever the credit
  // shows.
  vi.advanceTimersByTime(11 * 60_000)
  expect(credit.isBooked(payment), 'a bill has come since').toBe(true)
})

// The pairs now and later hold isBooked and the outlook, at once and 11 minutes on. In the third
// row the confirmed 70 still count as coming on top of 30, which makes 'covered-soon'; after ten
// minutes they no longer do, and 30 alone is 'low'. In the last row 90 already holds the 70, so
// nothing more is coming.
it.each<[left: string, days: number, deed: Deed, credit: [number, number], now: unknown[], later: unknown[]]>([
  ['open for a day', 1, 'refuses', [30, 30], [false, 'covered-soon'], [false, 'covered-soon']],
  ['open for three days', 3, 'refuses', [30, 30], [false, 'low'], [false, 'low']],
  ['taken by a bill since, or booked late', 1, 'books', [30, 30], [true, 'covered-soon'], [true, 'low']],
  ['booked now, after a bill', 1, 'books', [20, 90], [true, 'low'], [true, 'low']],
])('waits for a payment of an earlier visit while it may come: %s', async (_, days, deed, credit, now, later) => {
  vi.stubGlobal('document', new EventTarget())
  keepTime()
  deeds = ['refuses', deed]
  await payAndWait(70)
  payments.value = []
  vi.advanceTimersByTime(days * DAY)
  credits = credit[0]
  const { isBooked, outlook } = effectScope().run(useCredit)!
  // A confirmation sets off a reload, which reads this second credit.
  credits = credit[1]
  await flushPromises()
  const stands = () => [isBooked(payments.value[0]!), outlook.value]
  expect(stands()).toEqual(now)
  await vi.advanceTimersByTimeAsync(11 * 60_000)
  expect(stands()).toEqual(later)
})

it('asks nobody to pay who has left the page while the payment was ordered', async () => {
  const scope = effectScope()
  const credit = scope.run(useCredit)!
  await flushPromises()
  credit.pay(70)
  scope.stop()
  // The order is still unanswered here, so it is the page's end that has switched the loader off.
  expect(loaderActive.value).toBe(false)
  await vi.advanceTimersByTimeAsync(LIMITS.order)
  // The order was already under way and reaches the backend, but the gateway isn't opened for it.
  expect([orders.length, booked.size]).toEqual([1, 0])
})
