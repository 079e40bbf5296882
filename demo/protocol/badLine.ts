/**
 * Troubles to try the client with, written like a query: `delay=800&refuse=getAllFarm,login&hang=getPlotDetails&cut=20`.
 * DEMO_LINE sets them for all, the address of the WebSocket for one client.
 */
interface Troubles {
  /** Milliseconds that every message takes longer. */
  delay: number
  /** Methods and publications that answer with an error. */
  refuse: string[]
  /** Methods and publications that never answer. */
  hang: string[]
  /** Seconds after which the line is cut, each time anew. */
  cut: number
  /** Seconds after which the server says nothing more, but keeps the line. */
  mute: number
}

export function troubles(address = ''): Troubles {
  const given = new URLSearchParams(process.env.DEMO_LINE)
  new URLSearchParams(address.split('?')[1]).forEach((value, name) => given.set(name, value))
  const names = (name: string) => given.get(name)?.split(',') ?? []
  const upTo = (most: number, name: string) => Math.min(most, Number(given.get(name)) || 0)
  return {
    delay: upTo(60_000, 'delay'),
    refuse: names('refuse'),
    hang: names('hang'),
    cut: upTo(86_400, 'cut'),
    mute: upTo(86_400, 'mute'),
  }
}
