/*
 * Checks that the pages of the demo tell a farmer the same about weather, spraying and risks. A
 * test asks several sources about one plot, among them the forecast, the planner, the card and the
 * alerts. It brings the answers into one form, a plot with a record of answers by page, and hands
 * these to expectAgreement. Where two sources use different words for one thing, the test
 * translates them first, and keeps the raw value when they clash, so that the clash shows. The
 * demo and its visits are shared by the tests, which mostly read from them; one test moves the
 * clock and sets it back.
 */
import { expect, test, vi } from 'vitest'
import {
  atAnyTime,
  cardOf,
  expectAgreement,
  hourName,
  oneOfEach,
  plannedToday,
  type Told,
  type Visit,
} from './openDemo'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

/** How sure a rain is, and when it begins. */
const said = ({ message = '', messageOptions }: { message?: string; messageOptions?: Record<string, unknown> } = {}) =>
  message ? [/_(high|medium|low)_chance/.exec(message)?.[1], String(messageOptions?.fromTime)] : []

atAnyTime((demo) => {
  // The forecast comes as days that hold hours. Flattened and cut to 24, it covers its first 24
  // hours even where these cross midnight; a day without hours adds none.
  const hoursOf = ({ ask, plot }: Visit) =>
    ask('getPlotForeCastData', plot._id)!
      .data!.forecast!.forecastday!.flatMap(({ hour = [] }) => hour)
      .slice(0, 24)

  // The present slot comes apart from the forecasted ones and is put first, so that a search by
  // time or status meets it before later hours.
  const slotsOf = ({ ask, plot }: Visit) => {
    const { actualDeltaT, forecastedDeltaT } = ask('getDeltaTData', plot._id)!
    return [actualDeltaT!, ...forecastedDeltaT!.deltaT!]
  }

  test('forecasts and spray hours have rain in the same hours, and are as sure of it', () => {
    const { chanceOfRain, chanceOfRainOver30 } = demo.format
    const told = oneOfEach(demo.grown).flatMap((visit) => {
      const slots = slotsOf(visit)
      return hoursOf(visit).map((hour): Told => {
        const {
          chance_of_rain: percent,
          chance_of_rain_derived: mm,
          radar_forecast: isAlert,
          precip_mm: millimetres,
        } = hour
        // The word for the rain, made from percent and millimetres together, is what the other
        // sources are measured against below. A radar alert overrides it with 'high' in the newest
        // reading only.
        const word = chanceOfRain(percent, mm)
        // Both times are cut to date and hour, 13 characters such as "2024-05-01 14", so minutes
        // don't matter. The test throws if the forecast has an hour for which there is no slot.
        const spray = slots.find(({ time }) => time!.slice(0, 13) === hour.time.slice(0, 13))!.rainFallStatus
        // Amount and spray have no word of their own: they repeat the word if they fit it, and
        // otherwise show their raw value. With 'low' and 0 mm, false === true fails, so amount
        // becomes 0 and differs. A rainFallStatus of 'NO' goes with rain: 'high' and 'NO' fit,
        // while 'no' and 'NO' don't, and spray becomes 'NO'.
        return [
          visit.plot,
          {
            newest: isAlert ? 'high' : word,
            oldest: chanceOfRainOver30(percent, mm),
            percent: chanceOfRain(percent),
            amount: (word === 'no') === !millimetres ? word : millimetres,
            spray: (spray === 'NO') === (word !== 'no') ? word : spray,
          },
        ]
      })
    })
    expectAgreement(told)
  })

  test('card, planner and alerts announce the rain of the forecast', () => {
    const answers = oneOfEach(demo.tended).map((visit): Told => {
      const { plot, ask, isTrial } = visit
      const hours = ask('getPlotForeCastData', plot._id)!
        .data!.forecast!.forecastday!.flatMap(({ hour = [] }) => hour)
        .map(({ time, chance_of_rain_derived: mm }) => {
          // Forecast times are local to India and name no zone. "2024-05-01 14:00" becomes
          // "2024-05-01T14:00+05:30", which is the same moment on a machine in any time zone.
          const start = new Date(`${time.replace(' ', 'T')}+05:30`)
          return { start, said: [demo.format.chanceOfRain(0, mm), demo.world.hourAndDayText(start)] }
        })
      // The first hour with rain among the first 24; if there is none, the forecast says nothing,
      // and the other pages are expected to be just as silent.
      const next = hours.slice(0, 24).find(({ said: [word] }) => word !== 'no')
      const item = cardOf(visit).find(({ type }) => type === 'CHANCE_OF_RAINFALL')
      // The card may hold the rain in its first planner entry or directly on the item; said reads
      // either, and gives an empty list if there is no message.
      const card = said(item?.plannerData?.[0]?.rainfallChanceData ?? item)
      // Rain that falls already has begun before the forecast does.
      const isFalling = next === hours[0]
      const planner = plannedToday(demo, visit.planner()).find(({ rainfallChanceData }) => rainfallChanceData)
      const told = { forecast: next?.said ?? [], card, planner: said(planner?.rainfallChanceData) }
      // An alert is compared only for rain that begins less than 7 hours from now, and not on
      // trial plots. Rain that begins in 8 hours leaves the alert out of the comparison instead of
      // counting it as silent.
      const isAnnounced = next && next.start.getTime() - Date.now() < 7 * HOUR && !isTrial
      // This alert is looked up by the name of the farm, not by plot, so plots of one farm find
      // the same one.
      const alert = visit
        .latestAlerts()
        .find(({ type, farm }) => type === 'RAINFALL_ALERT' && farm?.name === demo.world.farms.get(plot.farmId)!.name)
      // The message is taken out of its options, so that both have the shape that said reads: the
      // text tells how sure the rain is, fromTime when it begins.
      const { alertMessage: message, ...messageOptions } = alert?.messageOptions ?? {}
      const alerted = said({ message, messageOptions })
      const words = Object.entries({ ...told, ...(isAnnounced && { alert: alerted }) })
      // While rain is falling, only the certainty is compared, since the pages may name different
      // beginnings for it. Otherwise certainty and hour have to match, the hour as hourName writes
      // it.
      return [
        plot,
        Object.fromEntries(words.map(([page, [word, time]]) => [page, isFalling ? word : [word, hourName(time)]])),
      ]
    })
    expectAgreement(answers)
  })

  test('all pages advise the same hours for spraying', () => {
    const alerts = oneOfEach(demo.visits).flatMap(({ latestAlerts }) => latestAlerts())
    const isToday = (time: Date) => demo.world.dayNumber(time) === demo.world.dayNumber(Date.now())
    // Filled while the slots are compared below, so it can be checked only after that call.
    const named: Told[] = []
    expectAgreement(
      demo.grown.flatMap((visit) => {
        const { plot } = visit
        const slots = slotsOf(visit)
        // The first slot that is good for spraying sets the hour that planner and alerts should
        // name. slice(11) drops the date: "2024-05-01 14:00" gives "14:00". A plot without a good
        // slot makes the test throw here.
        const good = hourName(slots.find(({ sprayStatus }) => sprayStatus === 'YES')!.time!.slice(11))
        const advised = [
          ...plannedToday(demo, visit.planner()).map(({ data }) => data?.sprayTime),
          ...alerts
            .filter((alert) => alert.plot?._id === plot._id && isToday(alert.datetime))
            .map((alert) => alert.sprayTime),
        ]
        // Activities and alerts without a spray time advise nothing about hours and are dropped;
        // the others are compared with the good hour one by one.
        named.push(...advised.flatMap((time): Told[] => (time ? [[plot, { time: hourName(time), good }]] : [])))
        // The newer status is a word and the older one a boolean, so 'YES' is turned into true
        // before the two are compared slot by slot.
        return slots.map((slot): Told => [plot, { newest: slot.sprayStatus === 'YES', first: slot.isSprayable }])
      }),
    )
    expectAgreement(named)
  })

  test('card, planner and alerts warn of the risks that the plot’s page shows minutes later', () => {
    const { cropOf, dayNumber, devicesOf, hourStart, riskModel } = demo.world
    const now = Date.now()
    const warned = oneOfEach(demo.visits)
      .flatMap(({ latestAlerts }) => latestAlerts())
      .filter(({ sprayTime, datetime }) => sprayTime && dayNumber(datetime) === dayNumber(now))
    // Collected before the clock moves, in the order of demo.tended, so that the index finds the
    // same plot again below.
    const said = demo.tended.map((visit) => ({
      planner: plannedToday(demo, visit.planner()).flatMap(({ data, identifier }) =>
        data?.sprayTime ? identifier! : [],
      ),
      card: cardOf(visit)
        .flatMap(({ plannerData = [] }) => plannerData)
        .filter(({ ACTIVITY_TYPE }) => /PREDICTION/.test(ACTIVITY_TYPE ?? '')).length,
      alerts: warned.filter(({ plot }) => plot?._id === visit.plot._id).length,
    }))
    // Moves to minute 59 of the current hour: at 14:05 the page is asked as if it were 14:59. The
    // risks should still be those announced earlier in that hour.
    vi.setSystemTime(hourStart(now).getTime() + 59 * MINUTE)
    const answers = demo.tended.map(({ plot, ask, isTrial }, at): Told => {
      const isSoilMoistureUnit = devicesOf(plot._id)[0]?.deviceType === 'GSM_NODE4'
      const { diseaseModels, pestModels } = ask('dashboardV3.GetRiskModels', {
        plotId: plot._id,
        isSoilMoistureUnit,
      } as never)!
      const applied = [...diseaseModels!.appliedDiseaseModels!, ...pestModels!.appliedPestModels!]
      // Models for other crops may be applied to a plot; only those of its own crop count here.
      const ofCrop = applied.flatMap(({ identifier = '' }) =>
        riskModel(identifier)?.crop === cropOf(plot)!.crop.cropIdentifier ? identifier : [],
      )
      // Disease and pest models go together in the disease list, so a single map holds the values
      // of both.
      const { diseaseRiskMap } = ask('dashboardV3.GetRiskValues', {
        plotId: plot._id,
        diseaseModelsAppliedFromSupportedCrops: ofCrop,
        pestModelsAppliedFromSupportedCrops: [],
      } as never)!
      const high = ofCrop.filter((identifier) => diseaseRiskMap![identifier] === 'HIGH')
      const { planner, card, alerts } = said[at]!
      // The planner names its risks, so these are compared by identifier, sorted because their
      // order doesn't matter. Card and alerts are compared by number only.
      expect(planner.toSorted(), plot._id).toEqual(high.toSorted())
      // With two high risks, page, card and alerts should each say 2. A trial plot's alerts take
      // the page's number, which leaves them out of the comparison.
      return [plot, { page: high.length, card, alerts: isTrial ? high.length : alerts }]
    })
    vi.setSystemTime(now)
    expectAgreement(answers)
    // Without a single high risk, the counts could agree on zero and prove nothing.
    expect(answers.some(([, { page }]) => page)).toBe(true)
  })

  test('weather, soil and models ask for nothing on a plot that is set aside', () => {
    const aside = demo.grown.filter((visit) => !demo.tended.includes(visit))
    expectAgreement(
      aside.map((visit): Told => {
        // An item without planner entries counts as one entry of the item's own type. 'STATIC'
        // entries ask for nothing and are left out.
        const card = cardOf(visit).flatMap(({ type, plannerData = [{}] }) =>
          plannerData.flatMap(({ ACTIVITY_TYPE = type }) => (ACTIVITY_TYPE === 'STATIC' ? [] : ACTIVITY_TYPE!)),
        )
        const alerts = visit.latestAlerts().filter(({ plot }) => plot?._id === visit.plot._id)
        return [visit.plot, { card, planner: plannedToday(demo, visit.planner()), alerts }]
      }),
    )
  })
})
