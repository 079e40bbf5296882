// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest'
import { h } from 'vue'
import { IrrigationControl } from '@/features/growers/irrigation-controller'
import { formatAs } from '@/format'
import { answer, callsOf, onPage, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import DayCard from './current/DayCard.vue'
import SoilMoistureCard from './current/SoilMoistureCard.vue'
import { createDashboard, provideDashboard } from './dashboard'

/**
 * An empty status makes a stage without ranges, which stands for a band that exists but says
 * nothing.
 */
const stage = (status: string) => ({
  gddStart: 'DEFAULT' as const,
  gddEnd: 'DEFAULT' as const,
  ranges: status ? [{ startRange: 0, endRange: 50, status }] : [],
})
const row = (cropIdentifier: string, status: string, propertyIdentifier = 'temperature') => ({
  cropIdentifier,
  propertyIdentifier,
  properties: [stage(status)],
})
const at = (hours: number) => new Date(Date.now() + hours * 3_600_000)
/**
 * Cut to the full hour, in the form in which the test's forecast slots carry their time.
 */
const clockHour = (hours: number) => formatAs('YYYY-MM-DD HH:00', at(hours))!

// The common ground for the tests, which override single answers where they need to. SOIL_C is in
// the sensor map but soilSecondary is left out, so one depth has a sensor without a reading.
beforeEach(() => {
  signedIn({ entitlements: ['ENABLE_VPD'] })
  answer({
    'v2/getPlotParameters': {
      plotDetails: { ...plot(), geoCode: { zipcode: '422209' } },
      sensorMap: { SOIL_B: true, SOIL_C: true, TC: true },
      soilPrimary: 5000,
    },
    getClimaticZoneByZipcode: { _id: 'zone' },
    getSoilSensorStatusData: { status: 'Moist', color: '#0f0' },
    getPlotForeCastData: { data: { calculatedVPD: true } },
  })
})

/**
 * Makes a new dashboard for each call, so nothing loaded by an earlier one is carried over.
 */
const open = (device = 'GSM_GATEWAY') => onPage(() => createDashboard('plot-1', device))

it('judges by the bands of the crop, wherever they stand, unless they are empty', async () => {
  // The crop's own row stands before the general one for temperature and after it for humidity.
  // The latter is empty, so the general row has to step in there.
  answer({
    getOptimumRangeExcelForVariety: {
      configData: [
        row('GRAPE', 'OWN'),
        row('DEFAULT', 'ANY'),
        row('DEFAULT', 'ANY', 'humidity'),
        row('GRAPE', '', 'humidity'),
      ],
    },
  })
  const { bands } = open()
  // Reading `data` is what starts the request; without this line there would be nothing to wait
  // for.
  void bands.data
  await settled()
  expect(bands.data?.bands).toMatchObject({ TC: [{ status: 'OWN' }], HUM: [{ status: 'ANY' }] })
})

it('asks what the moisture means only where there is a reading', async () => {
  const { moisture } = open()
  void moisture.SOIL_B.data
  void moisture.SOIL_C.data
  await settled()
  // The missing secondary reading gives null, not undefined: the question is settled, though the
  // backend was never asked.
  expect([moisture.SOIL_B.data?.status, moisture.SOIL_C.data]).toEqual(['Moist', null])
  expect(callsOf('getSoilSensorStatusData')).toHaveLength(1)
})

it('takes the dryness of the air from the forecast where the device tells none', async () => {
  // Each slot's vpd equals its distance from now in hours, so the expected values show directly
  // which slots were picked: 0 is the present one, 1 and 2 are to come, and -1 is over.
  const slots = [-1, 0, 1, 2].map((hours) => ({ time: clockHour(hours), vpd: hours }))
  answer({ getVPDData: { forecastedVPD: { vpd: slots } } })
  const { vpd, parameters, forecast } = open()
  void parameters.data
  void forecast.data
  await settled()
  // A second round is needed. The device reports no vpd, so getVPDData is asked only once the
  // forecast has said calculatedVPD and `vpd` is read again.
  void vpd.value
  await settled()
  expect(vpd.value).toMatchObject({ actual: { vpd: 0 }, coming: [{ vpd: 1 }, { vpd: 2 }] })
})

it('judges the air by present readings alone', async () => {
  // The temperature of -1 is the same each time and only the age of the last sync varies. After
  // four hours, or with no sync at all, the readings are left out, and the judgement has no
  // temperature to call bad.
  const judged = async (lastsync: Date | undefined) => {
    const plotDetails = { ...plot(), crop: { cropIdentifier: 'KIRVO_CROP_EGGPLANT' } }
    answer({ 'v2/getPlotParameters': { plotDetails, temp: { current: -1 }, hum: { current: 50 }, lastsync } })
    const { parameters, air } = open()
    void parameters.data
    await settled()
    return air.value.isBadTemperature
  }
  expect([await judged(at(-1)), await judged(at(-4)), await judged(undefined)]).toEqual([true, false, false])
})

it("calls no extremes of yesterday today's", async () => {
  // The lowest value was measured 24 hours ago and the highest just now, so one card has to name
  // two different days.
  const day = { current: 20, min: 12, minTime: at(-24), max: 31, maxTime: at(0) }
  const page = await show({
    setup() {
      // Has to run in the setup of a parent, so that the card rendered below finds the dashboard.
      provideDashboard('plot-1', 'GSM_GATEWAY')
      return () => h(DayCard, { sensor: 'TC', day })
    },
  })
  expect(page.findAll('dt').map((name) => name.text())).toEqual([
    expect.stringMatching(/^Lowest\s+Yesterday, /),
    expect.stringMatching(/^Highest today/),
  ])
})

it('asks a soil unit for no forecast, and a plot without a device for itself alone', async () => {
  // The first is a device type that knows no weather, the second stands for no device at all.
  for (const device of ['GSM_NODE4', 'true']) {
    const { parameters, days } = open(device)
    void parameters.data
    // Reading the days would start the forecast request if there were one to make; both must come
    // back empty without a call.
    void days.value
  }
  await settled()
  expect(callsOf('getPlotForeCastData')).toEqual([])
  // One call of each kind: the soil unit asks for its parameters, the plot without a device for
  // the plot's details.
  expect(callsOf('v2/getPlotParameters')).toHaveLength(1)
  expect(callsOf('getPlotDetails')).toHaveLength(1)
})

it('offers no water for a plot that somebody has shared', async () => {
  // Rights and entitlements stay the same for both plots, so only the plot's customer can make the
  // difference.
  signedIn({ rights: ['MANAGE_FARM_IRRIGATION_TRIGGER'], entitlements: ['FARM_IRRIGATION_AUTOMATION'] })
  answer({ 'irrigationIntegration.getPlotIrrigationStatus': { status: 'STOPPED' } })
  const offers = async (customer: string) => {
    answer({ 'v2/getPlotParameters': { plotDetails: plot({ customer }) } })
    const page = await show({
      setup() {
        const { parameters } = provideDashboard('plot-1', 'GSM_GATEWAY')
        const systemDetails = { plotId: 'plot-1', system: { identifier: 'MOBITECH_SYSTEM' } }
        return () =>
          h(
            IrrigationControl,
            { systemDetails },
            () => parameters.data && h(SoilMoistureCard, { data: parameters.data }),
          )
      },
    })
    return page.text().includes('Start irrigation')
  }
  expect([await offers('patil'), await offers('godavari')]).toEqual([true, false])
})
