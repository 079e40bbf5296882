import { go } from '@/session'
import { isPhone } from './platform'

/** Goes by the text: on iPhones the app's own address is none of the web, and those have no origin to compare. */
export const isOfApp = ({ href }: { href: string }, base = location.href) => href.startsWith(new URL('/', base).href)

/** Only pages of the web and of the app: an address from a message or an article must not run inside the app. */
export function webAddress(address: string, base = location.href): URL | undefined {
  const url = URL.canParse(address, base) ? new URL(address, base) : undefined
  return url && (/^https?:$/.test(url.protocol) || isOfApp(url, base)) ? url : undefined
}

/** Opens an address beside the app: the phone's in-app browser, or a new window. */
export async function inAppOpen(address: string | null | undefined): Promise<void> {
  const url = address ? webAddress(address) : undefined
  if (!url) return
  if (!isPhone) {
    window.open(url, '_blank', 'noopener')
  } else if (isOfApp(url)) {
    // Inside the shell the app's own address exists nowhere else.
    await go(url.pathname + url.search)
  } else {
    const { Browser } = await import('@capacitor/browser')
    await Browser.open({ url: url.href })
  }
}
