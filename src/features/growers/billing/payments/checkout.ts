/*
 * Fetches the payment gateway's script and opens its window for an order. loadCheckout shares one
 * load, pending or finished, among its callers and drops it on failure. The constructor it
 * resolves to goes into openCheckout, which adds the merchant and the user's details and reports
 * back through the order's callbacks.
 */
import { RemoteError, settings } from '@/backend'
import { LIMITS, within } from '@/limits'
import { platform } from '@/phone'
import { user } from '@/session'
import type { GatewayPayment } from './backend'

interface Options {
  key?: string
  /**
   * In paise: 10000 for 100 rupees.
   */
  amount: number
  currency: 'INR'
  name?: string
  description?: string
  order_id: string
  image?: string
  prefill: { name: string; email: string; contact: string }
  theme: { color: string }
  redirect?: true
  handler(payment: GatewayPayment): void
  modal: { ondismiss(): void }
}

export type Checkout = new (options: Options) => { open(): void }

const fetchScript = () =>
  new Promise<Checkout>((resolve, reject) => {
    const script = document.createElement('script')
    const fail = () => {
      script.remove()
      reject(new RemoteError('no-gateway', 'payment_not_available'))
    }
    if (!settings.checkoutScript) return fail()
    script.onerror = fail
    script.onload = () => {
      // A script can load without defining its global; that counts as a failure, too.
      const { Razorpay } = window as { Razorpay?: Checkout }
      if (Razorpay) resolve(Razorpay)
      else fail()
    }
    script.src = settings.checkoutScript
    document.head.append(script)
  })

let loading: Promise<Checkout> | undefined

/** The gateway's own script, from the address in the settings. The next try fetches anew what hasn't come. */
export function loadCheckout(): Promise<Checkout> {
  loading ??= within(LIMITS.order, fetchScript()).catch((error) => {
    // Without this, later calls would get the same rejection again. Throwing the error on still
    // fails those who wait now.
    loading = undefined
    throw error
  })
  return loading
}

interface Order {
  id: string
  /** The amount. */
  paise: number
  paid(payment: GatewayPayment): void
  /** The window has closed, after a payment, too. */
  left(): void
}

/** Lets the user pay an order. */
export function openCheckout(Gateway: Checkout, { id, paise, paid, left }: Order) {
  // Without a user, or with a sparse one, the prefill falls back to empty strings.
  const { profile, emails, username = '' } = user.value ?? {}
  new Gateway({
    key: settings.RazorpayKeyId,
    amount: paise,
    currency: 'INR',
    name: settings.merchant?.name,
    description: settings.merchant?.description,
    order_id: id,
    image: settings.merchant?.image,
    prefill: { name: profile?.name ?? '', email: emails?.[0]?.address ?? '', contact: username },
    theme: { color: '#1180ff' },
    ...(platform === 'ios' && { redirect: true }),
    handler: paid,
    modal: { ondismiss: left },
  }).open()
}
