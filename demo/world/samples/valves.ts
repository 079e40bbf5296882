/*
 * Sets up valve controllers for two customers' plots, together with their system connections, two
 * past irrigations and one valve that is running. Valves have the ids of their plots, so these
 * must match the samples.
 */
import { HOUR, MINUTE, dayNumber, dayStart } from '../clock'
import { connectionId, connections } from '../valves/systems'
import { runValve, valves } from '../valves/valves'
import { irrigations } from '../weather/ground'

connections.insert({
  _id: connectionId('customer-patil', 'MOBITECH_SYSTEM'),
  config: { account: '4711', apiKey: 'vineyard' },
})
connections.insert({
  _id: connectionId('customer-chavan', 'MOBITECH_SYSTEM'),
  config: { account: '4712', apiKey: 'vineyard' },
})

// One controller for each way in which it can behave.
valves.insert({ _id: 'plot-thompson', hasFlowMeter: true })
valves.insert({ _id: 'plot-sonaka' })
valves.insert({ _id: 'plot-chavan-valve', hasFlowMeter: true, opensLate: true })
valves.insert({ _id: 'plot-bhagwa', trouble: 'INTERRUPTED' })
valves.insert({ _id: 'plot-river', trouble: 'NO_POWER' })
valves.insert({ _id: 'plot-onion' })
valves.insert({ _id: 'plot-peppers', trouble: 'MANUAL' })

const now = Date.now()
// Each watering starts six hours after the start of its day and lasts one hour.
for (const days of [2, 5]) {
  const start = dayStart(dayNumber(now) - days).getTime() + 6 * HOUR
  const [plotId, _id] = ['plot-chavan-valve', `watered-${days}-days-ago`]
  irrigations.insert({ _id, plotId, start: new Date(start), end: new Date(start + HOUR), mm: 4 })
}
// Opened 25 minutes ago and closes in three hours, so it is open when the demo starts.
runValve('plot-sonaka', { opens: now - 25 * MINUTE, closes: now + 3 * HOUR })
