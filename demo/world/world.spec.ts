/*
 * Calls the demo world's functions directly, without a browser, and compares what they return with
 * one another rather than with fixed values. Dates are counted back from the present moment, so
 * expectations are ranges, tolerances or agreements between two functions. The tests share one
 * `world`: most only read it, while the last one inserts a farm and takes a plot on it through
 * crop, device, season end and deletion, each step building on the one before.
 */
import { describe, expect, it } from 'vitest'
import { convertValueByParam } from '../../src/format'
import {
  DAY,
  HOUR,
  attachDevice,
  createPlot,
  cropOf,
  dayNumber,
  deletePlot,
  endSeason,
  gddBetween,
  hourStart,
  irrigationAdvice,
  lastSync,
  latestReading,
  plantCrop,
  plotRecord,
  rainBetween,
  readings,
  sampleUsers,
  soilMoisture,
  soilMoistureBands,
  spareDevices,
  stageHistory,
  userByMobile,
  weatherAt,
  weatherOfDay,
  world,
} from '.'

/**
 * The `!` satisfies the type checker only. An unknown id still gives undefined at run time, which
 * is what the test of the sample users looks for.
 */
const plot = (id: string) => world.plots.get(id)!
const since = (days: number) => new Date(Date.now() - days * DAY)

describe('the weather', () => {
  it('has days and nights, a day of heavy rain behind it and one ahead', () => {
    const today = dayNumber(Date.now())
    // The 45 days run from 30 days ago to 14 days ahead. Index 30 is today, so slice(0, 30) holds
    // the past, slice(31) the future, and today counts for neither.
    const month = Array.from({ length: 45 }, (_, index) => weatherOfDay('nashik', today - 30 + index))
    expect(month.every(({ min, max }) => max - min > 5)).toBe(true)
    expect(month.slice(0, 30).some(({ rain }) => rain > 50)).toBe(true)
    expect(month.slice(31).some(({ rain }) => rain > 50)).toBe(true)
  })

  it('is the same whenever one asks', () => {
    const time = Date.now() - 3.3 * DAY
    expect(weatherAt('sangli', time)).toEqual(weatherAt('sangli', time))
  })
})

describe('readings', () => {
  it('are raw, and read like the weather and the soil once converted', () => {
    const grapes = plot('plot-thompson')
    const read = (sensor: 'TC' | 'PRES' | 'SOIL_B') => {
      const { value, datetime } = latestReading(grapes, sensor)!
      return {
        shown: convertValueByParam(sensor, value) as number,
        weather: weatherAt(grapes.place, datetime),
        datetime,
      }
    }
    // The tolerances differ: less than 1 for temperature, less than 0.05 for pressure (one
    // decimal), and less than 0.5 for soil moisture (no decimals).
    expect(Math.abs(read('TC').shown - read('TC').weather.temperature)).toBeLessThan(1)
    expect(read('PRES').shown).toBeCloseTo(read('PRES').weather.pressure, 1)
    expect(read('SOIL_B').shown).toBeCloseTo(soilMoisture(grapes, read('SOIL_B').datetime).primary, 0)
  })

  it('end with the last message of the device', () => {
    const silent = plot('plot-river')
    const [device] = world.devices.find(({ plotId }) => plotId === silent._id)
    // Only the first entry is taken, so this relies on readings coming newest first.
    const [latest] = readings(silent, 'SOIL_B', since(30))
    expect(latest!.datetime.getTime()).toBeLessThanOrEqual(lastSync(device)!.getTime())
    expect(Date.now() - latest!.datetime.getTime()).toBeGreaterThan(29 * HOUR)
    expect(readings(plot('plot-onion'), 'SOIL_B', since(30))).toEqual([])
  })

  it('add up to the rain that fell', () => {
    const grapes = plot('plot-thompson')
    // The window closes at the last sync of the device, not now, because rain that fell later
    // cannot be in its readings yet.
    const [from, to] = [since(1.9), new Date(lastSync(world.devices.find((d) => d.plotId === grapes._id)[0])!)]
    const sum = readings(grapes, 'PLV2', from, to).reduce((total, { value }) => total + Number(value), 0)
    expect(sum).toBeCloseTo(rainBetween(grapes.place, from, to), 0)
  })
})

it('advises water exactly where the soil shown is dry', () => {
  const advised = world.plots
    .find((plot) => plot.adviceAge === 1)
    .map((plot) => {
      const advice = irrigationAdvice(plot)
      // A band includes its min and excludes its max, so a value on a border belongs to one band
      // only. If no band matches, the status is undefined, which the pattern below treats as not
      // dry.
      const status = soilMoistureBands(plot.soil?.identifier, 'primary', cropOf(plot)).find(
        ({ min, max }) => advice.moisture >= min && advice.moisture < max,
      )?.status
      expect(advice.required, plot.name).toBe(/DRY/.test(status!))
      expect(advice.litres > 0, plot.name).toBe(advice.required)
      return advice.required
    })
  // Both true and false must occur among the plots, otherwise the comparison above would have
  // tested one case only.
  expect(new Set(advised).size).toBe(2)
})

it('has sample users whose scope holds plots that exist, and dates near now', () => {
  for (const { mobile } of sampleUsers) {
    const user = userByMobile(mobile)!
    expect(world.customers.get(user.customer), mobile).toBeDefined()
    for (const id of user.scope!.plot!) expect(plot(id), id).toBeDefined()
  }
  for (const { createdOn, plotId } of world.crops.all()) {
    expect(createdOn.getTime(), plotId).toBeLessThan(Date.now())
    expect(createdOn.getTime(), plotId).toBeGreaterThan(since(600).getTime())
  }
})

it('takes a plot from its making to the end of its season, on every page at once', () => {
  const grower = userByMobile('9000000005')!
  const farm = world.farms.insert({ _id: 'farm-test', customer: grower.customer!, name: 'Test', city: '', size: 1 })
  const { _id } = createPlot(farm._id, { name: 'New', plotSize: 1 })
  expect(userByMobile('9000000005')!.scope!.plot).toContain(_id)

  attachDevice(_id, spareDevices.ready)
  const crop = { cropIdentifier: 'KIRVO_CROP_TOMATO' }
  // The plot is switched off first, so that the check after planting shows that plantCrop switches
  // it on.
  world.plots.update(_id, { isActive: false })
  plantCrop(_id, { crop, date: since(20), transplantedOn: since(20) })
  expect(plot(_id).isActive).toBe(true)
  expect(() => plantCrop(_id, { crop, date: since(1) })).toThrow('plot_crop_exists_error')
  const { sensorNodes, crop: growing } = plotRecord(plot(_id))
  expect(sensorNodes).toEqual([spareDevices.ready])
  expect(growing!.totalGDD).toBe(Math.round(gddBetween(plot(_id).place, 10, since(20), hourStart(Date.now()))))
  expect(stageHistory([plot(_id)]).plotGDDMap[_id]).toBe(growing!.totalGDD)

  // Day 21 lies before the planting on day 20 and is refused. The next call computes day 20
  // afresh, no earlier than the planting moment, so it is accepted.
  expect(() => endSeason(_id, since(21))).toThrow('season_end_date_out_of_season_error')
  endSeason(_id, since(20))
  expect(plotRecord(plot(_id))).not.toHaveProperty('crop')

  deletePlot(_id)
  expect(userByMobile('9000000005')!.scope!.plot).not.toContain(_id)
  // Deleting the plot also releases its device, which is then free for another plot.
  expect(world.devices.get(spareDevices.ready)!.plotId).toBeUndefined()
})
