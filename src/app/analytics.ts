/*
 * Queues commands for Google Analytics in `window.dataLayer`, which the gtag script works through
 * once it has loaded. While there is no queue, sending does nothing, so callers can report page
 * views and events without asking whether analytics is on. After the start, a watcher on the
 * customer sends the user's id and properties.
 */
import { watch } from 'vue'
import { call, settings } from '@/backend'
import { now } from '@/format/now'
import { customer, user } from '@/session'

declare global {
  interface Window {
    dataLayer?: unknown[]
  }
}

const SCRIPT = 'https://www.googletagmanager.com/gtag/js'

const measurementIds = () => settings.analyticsSettings?.['Google Analytics']?.measurementIds ?? []

/** The service reads `arguments` objects from its queue, nothing else. */
function send(..._command: unknown[]) {
  // eslint-disable-next-line prefer-rest-params
  window.dataLayer?.push(arguments)
}

export function trackPageView(path: string) {
  send('event', 'page_view', { page_path: path, page_location: location.origin + path })
}

interface CustomEvent {
  eventName: string
  category?: string
  label?: string
  value?: unknown
}

export function trackCustomEvent({ eventName, category, label, value }: CustomEvent) {
  send('event', eventName, { category, label, value })
}

/** Tells the service who is there and for which customer. */
async function identify() {
  const [who, where] = [user.value, customer.value]
  if (!who || !where) return
  const metrics = await call('getCustomerMetricsForAnalytics', where.billingPlan).catch(() => undefined)
  // The user may have signed out or changed while the metrics were on their way; the data captured
  // before the wait would then describe the wrong person. A failed call ends here too, so nothing
  // is sent without metrics.
  if (!metrics || user.value?._id !== who._id) return
  const { name, region = '', state = '', lang, profession = '', crops = '', land } = who.profile ?? {}
  send('set', { user_id: who._id })
  send('set', 'user_properties', {
    customer: who.customer,
    customerName: where.name,
    customerType: where.type,
    credits: where.credits,
    customerCategory: where.category,
    primaryCrop: where.primaryCrop,
    isInfluential: where.isInfluentialCustomer ? 'Yes' : 'No',
    role: who.user_role,
    userId: who._id,
    phone: who.username,
    email: who.emails?.[0]?.address,
    name,
    region,
    state,
    language: lang,
    profession,
    profileCrop: crops,
    farmSize: land?.value ? [land.value, land.unit].filter(Boolean).join(' ') : 'N/a',
    ...metrics,
  })
}

/** Off unless the settings name measurement ids. */
export function startAnalytics() {
  const ids = measurementIds()
  if (!ids.length) return
  // The queue must exist before the first `send`, or the commands below would be lost.
  window.dataLayer ??= []
  send('js', now())
  // Automatic page views are off because `trackPageView` reports them.
  for (const id of ids) send('config', id, { send_page_view: false })
  const script = document.createElement('script')
  script.async = true
  // The script is loaded once, under the first id; the others are made known by their `config`
  // commands alone.
  script.src = `${SCRIPT}?id=${encodeURIComponent(ids[0]!)}`
  document.head.append(script)
  // Runs at once for a customer who is already there, and again whenever the customer is replaced.
  watch(customer, identify, { immediate: true })
}
