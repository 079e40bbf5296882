import { call } from '@/backend'
import { scanIfAllowed, useScreens, type Point, type SensorDepths } from '@/features/common/set-up-steps'
import { saveLocation } from './deviceCalls'
import { screenBefore } from './progress'

type Screen = 'device-status-confirmation' | 'plot-location' | 'add-device' | 'moisture-depth'

/** From a device that stands on a plot to its readings. */
export function useAddDevice(plotId: string) {
  const { screen, busy, leadBack, press, save, turnAway, giveUp } = useScreens<Screen>('device-status-confirmation')
  let screens: Screen[] = []
  /** Of the device that was attached. */
  let serial = ''

  /** A plot that can take no device leads back to the plots. */
  const checked = (async () => {
    try {
      const plot = await call('isDeviceAdditionPossible', plotId)
      if (!plot) return await turnAway('/dashboard')
      const isPlaced = 'latitude' in plot && 'longnitude' in plot
      screens = ['device-status-confirmation', ...(isPlaced ? [] : (['plot-location'] as const)), 'add-device']
    } catch (error) {
      await giveUp(error, '/dashboard')
    }
  })()

  const deviceReady = () =>
    press(async () => {
      await checked
      screen.value = screens[1] ?? screen.value
    })

  const locate = (point: Point) =>
    save(async () => {
      await saveLocation(plotId, point)
      await scanIfAllowed()
    }, 'add-device')

  const saveDepths = (depths: SensorDepths) =>
    press(async () => {
      await call('setSoilMoistureDepth', depths, plotId, serial)
      // These steps are done: back leads past them.
      await turnAway('/dashboard')
    })

  // The device is attached when its depths are asked for: from there one leaves.
  leadBack(() => screenBefore(screens, screen.value))

  return {
    screen,
    busy,
    deviceReady,
    locate,
    deviceAttached(attached: string) {
      serial = attached
      screen.value = 'moisture-depth'
    },
    saveDepths,
  }
}
