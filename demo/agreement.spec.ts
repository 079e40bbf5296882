/*
 * Checks that pages which speak of the same thing on a plot give the same answer, in demos begun
 * at several moments. A demo is loaded under a faked clock and yields one visit per plot, holding
 * a function that calls the backend methods as the plot's owner. The tests boil the answers down
 * to records with one value per page, and a plot whose values differ fails the test. Planners,
 * alerts and the clock are shared by the tests of one moment, so a test that ticks off work or
 * moves the time has to put it back.
 */
import { afterAll, beforeAll, describe, expect, inject, test, vi } from 'vitest'
import type { AlertRecord } from '../src/features/growers/alerts/backend'
import type { PlannerActivity, PlannerRecord } from '../src/features/growers/crop-planner/backend'
import type { ActionableItem, PlannerActivityItem } from '../src/features/growers/plot-list/backend'
import type { Handlers } from './methods/handlers'
import type { PlotRow } from './world'

const HOUR = 3_600_000

/** What each page says about one thing on a plot. */
type Told = [PlotRow, Record<string, unknown>]

/** When the demo starts, and how many hours later somebody looks at it. */
const moments = [
  ['2026-01-14T18:40:00Z', 0],
  ['2026-03-08T23:50:00Z', 5],
  ['2026-06-30T04:35:00Z', 31],
  ['2026-10-31T11:05:00Z', 400],
] as const

/**
 * The order of steps matters: fake the clock, empty the module registry, import, then move the
 * clock on. What modules work out while they load thus belongs to the start, and what the tests
 * ask belongs to the later hour.
 */
async function openDemo(start: string, hoursLater: number) {
  // Only Date is faked. Real timers go on running, so awaited imports and promises are not held
  // up.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(start) })
  // Without this, the second moment would get the modules, and the state in them, that the first
  // one had already loaded.
  vi.resetModules()
  const world = await import('./world')
  const { as, readOnTheFarm } = await import('./testing')
  const { methods } = await import('./methods')
  const format = await import('../src/format')
  const { askForBands, rangeFilter } = await import('../src/features/growers/plot-list/card/optimumBands')
  const { rangesOfStage } = await import('../src/features/growers/plot-visit/optimumRange')
  const { layOut } = await import('../src/features/growers/crop-planner/timeline/timeline')
  const { generations } = await import('../src/features/growers/crop-planner/timeline/rules')
  const { sumUp } = await import('../src/features/growers/farm-finances/categories')
  const { updateLang } = await import('../src/texts/load')
  updateLang('en', inject('english'))
  // A start at 23:50 on 8 March with 5 hours added is looked at from 04:50 UTC on 9 March, so the
  // demo has also passed a UTC midnight.
  vi.setSystemTime(new Date(start).getTime() + hoursLater * HOUR)
  readOnTheFarm()

  // Keyed by customer, so two members of one farm don't bring its plots in twice; the last
  // matching user stands for the farm. Users without plots of their own or without full membership
  // are left out.
  const owners = new Map(
    world.sampleUsers
      .map(({ mobile }) => world.userByMobile(mobile)!)
      .filter((user) => world.ownPlots(user).length && world.isFullMember(user, user.customer!))
      .map((user) => [user.customer!, user]),
  )
  const visits = [...owners.values()].flatMap((user) => {
    // Handlers find their caller in `this`, hence the `call`. The cast to Awaited changes the type
    // alone: nothing is awaited here, so the tests use the results directly.
    const ask = <M extends keyof Handlers>(method: M, ...args: Parameters<Handlers[M]>) =>
      (methods[method] as (...args: unknown[]) => unknown).call(as(user.username!), ...args) as Awaited<
        ReturnType<Handlers[M]>
      >
    const isV2 = world.usesV2(user)
    return world.ownPlots(user).map((plot) => ({ plot, ask, isV2, customer: world.customers.get(user.customer)! }))
  })
  return { world, format, askForBands, rangeFilter, rangesOfStage, layOut, generations, sumUp, visits }
}

type Demo = Awaited<ReturnType<typeof openDemo>>
type Visit = Demo['visits'][number]

/**
 * The two frameworks answer in different shapes: the V2 method gives a record keyed by plot id,
 * the other one keeps that record under `filteredNotifications`. Both come out as the plot's list
 * of items.
 */
const cardOf = ({ ask, isV2, plot }: Visit): ActionableItem[] =>
  isV2
    ? (ask('getActionableNotificationByPlotIdsV2', [{ _id: plot._id, name: '' }])[plot._id] as ActionableItem[])
    : ask('getActionableNotificationByPlotIds', [plot._id])!.filteredNotifications![plot._id]!

/**
 * Items that carry no planner data add nothing to the list.
 */
const tasksOf = (items: readonly ActionableItem[]): readonly PlannerActivityItem[] =>
  items.flatMap(({ plannerData = [] }) => plannerData)

/** "2 PM", from "14:00". */
const hourName = (time: string) => `${Number(time.slice(0, 2)) % 12 || 12} ${time < '12' ? 'AM' : 'PM'}`

describe.each(moments)('a demo started on %s, %i hours later', (start, hoursLater) => {
  // Filled in `beforeAll`, so it can be read inside tests and helpers but not while the tests are
  // being collected.
  let demo: Demo
  // The visits whose plot has a crop. Helpers that ask for a planner need one, as they pass on the
  // plot's `activeCropId`.
  let grown: Visit[]
  beforeAll(async () => {
    demo = await openDemo(start, hoursLater)
    grown = demo.visits.filter(({ plot }) => demo.world.cropOf(plot))
  })
  // Gives the real clock back, so that the faked date does not outlast this moment's tests.
  afterAll(() => void vi.useRealTimers())

  /** Each page's answer about one thing; those that differ are named with their plot. */
  function agree(answers: Told[]) {
    // An empty list has no differences and would pass without having compared anything.
    expect(answers.length).toBeGreaterThan(0)
    // Values are compared as JSON text, so the order of keys in an object counts and dates compare
    // by their time. An undefined value differs from any given one: { card: 'low', planner:
    // undefined } makes a set of two and is reported, while two undefined values agree.
    const differing = answers.filter(([, told]) => new Set(Object.values(told).map((a) => JSON.stringify(a))).size > 1)
    expect(differing.map(([{ _id }, told]) => ({ _id, ...told }))).toEqual([])
  }

  // Kept per plot for all tests of this moment. A planner read here does not get asked for again
  // after work is ticked off, which is one more reason to undo such changes.
  const planners = new Map<string, PlannerRecord>()
  function plannerOf({ ask, isV2, plot }: Visit) {
    const known = planners.get(plot._id)
    const planner = known ?? ask(isV2 ? 'getCurrentPlannerV2' : 'getCurrentPlanner', plot.activeCropId!)!
    planners.set(plot._id, planner)
    return planner
  }

  // Entries of today's day number that are marked dynamic; fixed work of the season is left out.
  const entriesOfToday = (visit: Visit): PlannerActivity[] =>
    plannerOf(visit)!.timeline!.filter(
      ({ datetime, isDynamicActivity }) =>
        isDynamicActivity && demo.world.dayNumber(datetime!) === demo.world.dayNumber(Date.now()),
    )

  // Kept per customer and not per plot, because one reading brings the alerts of all plots the
  // owner is told about.
  const alerts = new Map<string, AlertRecord[]>()
  function alertsOf({ ask, plot }: Visit) {
    const known = alerts.get(plot.customer)
    const all = known ?? []
    // Pages are read from 0 until one comes back empty. With alerts on pages 0 and 1, the third
    // call returns nothing and ends the loop.
    if (!known)
      for (let page = 0, more; (more = ask('alertsWithLimitData', page, true)).length; page++) all.push(...more)
    alerts.set(plot.customer, all)
    return all.filter((alert) => alert.plot?._id === plot._id)
  }

  // Plots that are inactive or belong to a DEMO customer are excused below when they have no
  // alerts for a risk.
  const isServed = ({ plot, customer }: Visit) => plot.isActive && customer.type !== 'DEMO'

  test('card and planner ask for the same work', () => {
    agree(
      grown.map((visit) => {
        // The rows come from the planner page's own layout code, with the rules of the framework
        // the user has, so `standing` is what that page works with.
        const { rows } = demo.layOut(plannerOf(visit) as never, demo.generations[visit.isV2 ? 'v2' : 'second'])
        const open = rows.filter(({ kind, activity }) => !kind && !activity.completed)
        // Tasks without an ACTIVITY_NAME are dropped, since names are what the two sides are
        // compared by.
        const asked = tasksOf(cardOf(visit)).flatMap(({ ACTIVITY_NAME }) => ACTIVITY_NAME ?? [])
        const due = open.flatMap(({ standing, activity }) => (standing === 'due' ? activity.ACTIVITY_NAME! : []))
        // Overdue work may still stand on the card, so it is taken out of the card's names unless
        // the same name is also due. With 'A' and 'B' asked, 'A' due and 'B' past, both sides come
        // to ['A']. Sorting makes the order irrelevant, but a name asked twice still has to be due
        // twice.
        const undone = open.flatMap(({ standing, activity }) => (standing === 'past' ? activity.ACTIVITY_NAME! : []))
        return [
          visit.plot,
          { card: asked.filter((task) => !undone.includes(task) || due.includes(task)).sort(), planner: due.sort() },
        ]
      }),
    )
  })

  test('what is ticked off in the planner is no longer asked for on the card', () => {
    // Gathers what ticking off should clear: irrigation items by their own type, and dynamic tasks
    // by their ACTIVITY_TYPE.
    const asked = (visit: Visit) =>
      cardOf(visit).flatMap(({ type, plannerData = [] }) => [
        ...(/IRRIGATION/.test(type) ? [type] : []),
        ...plannerData.filter(({ isDynamicActivity }) => isDynamicActivity).map(({ ACTIVITY_TYPE }) => ACTIVITY_TYPE),
      ])
    // A card that asks for nothing would agree at 0, 0, 0 and prove nothing, so such plots go
    // first; then one plot per customer is kept.
    const busy = grown.filter((visit) => asked(visit).length)
    agree(
      busy
        .filter(({ plot }, at) => busy.findIndex((other) => other.plot.customer === plot.customer) === at)
        .map((visit) => {
          const before = asked(visit)
          // Strictly false: entries without a `completed` field are not ticked, and work already
          // done is not reopened by the loop further down.
          const open = entriesOfToday(visit).filter(({ completed }) => completed === false)
          for (const { _id } of open) visit.ask(visit.isV2 ? 'markActivityAsCompleteV2' : 'markActivityAsComplete', _id)
          // Has to be read between the two loops, while all open entries are ticked off.
          const left = asked(visit)
          for (const { _id } of open)
            visit.ask(visit.isV2 ? 'markActivityAsIncompleteV2' : 'markActivityAsIncomplete', _id)
          // The three counts must be equal. With 3 tasks asked for and none left after ticking,
          // `ticked` is 3, and `again` must be 3 once the marks are taken back. One task left over
          // would make it 3, 2, 3.
          return [visit.plot, { asked: before.length, ticked: before.length - left.length, again: asked(visit).length }]
        }),
    )
  })

  test('every page judges a reading alike', async () => {
    const { format } = demo
    const answers: Told[] = []
    for (const visit of demo.visits) {
      const { plot, ask, isV2 } = visit
      const summary = ask('getSensorDataBySensorIds', [plot.sensorId], ['TC', 'HUM', 'SOIL_B', 'SOILTC'])[plot.sensorId]
      // A plot whose sensor has sent no summary has no reading to judge.
      if (!summary) continue
      const record = ask('getPlotDetails', plot._id)!
      const zone = ask('getClimaticZoneByZipcode', record.geoCode?.zipcode as never)
      const started = Promise.resolve(demo.world.cropOf(plot)?.transplantedOn)
      // Runs the card's own lookup of bands against the demo. It expects an asynchronous `ask`,
      // hence the async wrapper, and the zone and start of the crop are handed over only outside
      // V2.
      const card = demo.askForBands({
        ask: (async (method: 'getAllFarm', ...asked: []) => ask(method, ...asked)) as never,
        plot: record,
        deviceType: summary.deviceType,
        filter: demo.rangeFilter(record, isV2 ? undefined : zone?._id),
        started: isV2 ? undefined : started,
        bothDepths: false,
      })
      // The bands are read from `card.found` further down, so both loads must have ended. For V2
      // the soil moisture is not loaded, and its SOIL_B reading is skipped below.
      await Promise.all([card.loadAir(), isV2 || card.loadSoilMoisture()])
      const advice = ask('dashboardV3.getSmartIrrigationConfigAndAdvice', { plotId: plot._id } as never)
      const defaults = ask('dashboardV3.getDefaultOptimumRange')!
      for (const { sensor, value } of summary.sensorSpecificData!) {
        // The bands are compared with the converted value, the one a page shows, and not with the
        // raw reading.
        const shown = format.convertValueByParam(sensor, value) as number
        const property = format.rangeProperties[sensor]!
        // The start belongs to a band and the end does not: with bands 10–20 and 20–30, a value of
        // 20 falls in the second. A value outside all bands gives undefined.
        const statusIn = (bands: readonly { startRange: number; endRange: number; status: string }[] = []) =>
          bands.find(({ startRange, endRange }) => startRange <= shown && shown < endRange)?.status
        // Soil moisture is compared by its wording. `second` arrives as a text, so the statuses of
        // the other two are turned into texts through the localized labels.
        if (sensor === 'SOIL_B') {
          if (isV2) continue
          const words = advice!.localizedLabels!
          const status = statusIn(card.found.bands.SOIL_B as never)
          const second = ask('getSoilSensorStatusData', record as never, shown, 'primarySoilMoistureStatus')
          const page = advice!.sensorConfiguration!.SOIL_B!.find(({ min, max }) => min <= shown && shown < max)
          answers.push([plot, { card: words[status!], page: words[page!.status], second: second?.status }])
          continue
        }
        const crop = record.crop
        const ofCrop =
          crop && !isV2
            ? ask('dashboardV3.getOptimumRangeForSensor', { ...crop, propertyIdentifier: property } as never)
            : undefined
        // The crop's ranges for its present stage come first. The defaults step in when there is
        // no crop, for V2, or when no ranges are found for the stage.
        const bands =
          (ofCrop?.properties && demo.rangesOfStage(ofCrop.properties, crop?.totalGDD, await started)) ??
          defaults.find(({ propertyIdentifier }) => propertyIdentifier === property)?.properties?.ranges
        answers.push([plot, { sensor, card: statusIn(card.found.bands[sensor] as never), page: statusIn(bands) }])
      }
    }
    // The sensor's code would differ from both statuses and make every answer fail, so it is taken
    // out before comparing.
    agree(answers.map(([plot, { sensor: _sensor, ...told }]) => [plot, told]))
  })

  test('card, planner, forecasts, spray hours and alerts tell of the same rain', () => {
    const { format } = demo
    agree(
      grown.flatMap((visit): Told[] => {
        const { plot, ask } = visit
        const days = ask('getPlotForeCastData', plot._id)!.data!.forecast!.forecastday!
        // The hours of all forecast days are strung together and the first 24 are kept.
        const hours = days.flatMap(({ hour = [] }) => hour).slice(0, 24)
        const spray = ask('getDeltaTData', plot._id)!
        const slots = [spray.actualDeltaT!, ...spray.forecastedDeltaT!.deltaT!]
        const inHours = hours.map((hour): Told => {
          // All four values must come to the same word. A radar alert therefore needs the
          // forecast's word to be 'high', and the percentage alone must give what percentage and
          // millimetres give together.
          const { chance_of_rain: chance, chance_of_rain_derived: mm, radar_forecast: isAlert } = hour
          const word = format.chanceOfRain(chance, mm)
          // The first 13 characters are date and hour. In a matching slot, a rain status of 'NO'
          // means that rain speaks against spraying: with the word 'medium' it yields 'medium' and
          // agrees, with 'no' it yields 'rain' and is reported. Any other status demands 'no'.
          const slot = slots.find(({ time }) => time!.slice(0, 13) === hour.time.slice(0, 13))
          return [
            plot,
            {
              newest: isAlert ? 'high' : word,
              oldest: format.chanceOfRainOver30(chance, mm),
              percent: format.chanceOfRain(chance),
              spray: slot ? (slot.rainFallStatus === 'NO' ? word.replace('no', 'rain') : 'no') : word,
            },
          ]
        })
        const [card] = cardOf(visit).filter(({ type }) => type === 'CHANCE_OF_RAINFALL')
        // The rain message sits either in the card item's first planner entry or on the item
        // itself.
        const said = card?.plannerData?.[0]?.rainfallChanceData ?? card
        // Formatted times can hold special spaces, such as a narrow no-break one, that look like a
        // plain space but don't compare equal to it.
        const from = String(said?.messageOptions?.fromTime ?? '').replace(/\s/g, ' ')
        const wordOf = (message = '') => /_(high|medium|low)_chance/.exec(message)?.[1]
        const planner = entriesOfToday(visit).find(({ ACTIVITY_TYPE }) => ACTIVITY_TYPE === 'RAINFALL_CHANCE')
        // The first hour that counts as rain by its millimetres alone, as the chance is passed as
        // 0.
        const first = hours.find(({ chance_of_rain_derived: mm }) => format.chanceOfRain(0, mm) !== 'no')
        const soon = first && {
          word: format.chanceOfRain(0, first.chance_of_rain_derived),
          from: hourName(first.time.slice(11)),
        }
        // Cuts off what follows the hour: in '2 PM (today)' the M is at index 3, so the first four
        // characters, '2 PM', remain. Without an M the result is empty.
        const told = { word: wordOf(said?.message), from: from.slice(0, from.indexOf('M') + 1) }
        // Alerts about other hours of rain may exist too, so the one that names the same starting
        // hour is looked for.
        const warning = alertsOf(visit).find(({ type, messageOptions }) => {
          const { fromTime } = (messageOptions ?? {}) as { fromTime?: string }
          return type === 'RAINFALL_ALERT' && fromTime?.replace(/\s/g, ' ') === soon?.from
        })
        // Without rain ahead, only the hours and the card's and planner's messages are compared;
        // the alert joins in when one was found for that hour.
        return [
          ...inHours,
          [plot, { card: said?.message, planner: planner?.rainfallChanceData?.message }],
          ...(soon ? [[plot, { forecast: soon, card: told }] as Told] : []),
          ...(soon && warning
            ? [[plot, { card: soon.word, alert: wordOf(warning.messageOptions!.alertMessage) }] as [PlotRow, object]]
            : []),
        ] as Told[]
      }),
    )
  })

  test('all pages advise the same hours for spraying', () => {
    const named: Told[] = []
    const hours = grown.flatMap((visit): Told[] => {
      const { actualDeltaT, forecastedDeltaT } = visit.ask('getDeltaTData', visit.plot._id)!
      const slots = [actualDeltaT!, ...forecastedDeltaT!.deltaT!]
      const good = slots.find(({ sprayStatus }) => sprayStatus === 'YES')
      // A named time may be a span, so only its beginning must match: '2 PM – 5 PM' fits a first
      // good slot at 14:00.
      const isNamed = (time: unknown) =>
        !!good &&
        String(time)
          .replace(/\s/g, ' ')
          .startsWith(hourName(good.time!.slice(11)))
      const today = demo.world.dateText(Date.now())
      const times = [
        ...entriesOfToday(visit).flatMap(({ data }) => data?.sprayTime ?? []),
        ...alertsOf(visit)
          .filter(({ sprayTime, datetime }) => sprayTime && demo.world.dateText(datetime) === today)
          .map(({ sprayTime }) => sprayTime),
      ]
      // A time that fits is paired with itself and agrees. One that doesn't is paired with the
      // good slot's time, so the failure shows both.
      if (good)
        named.push(
          ...times.map((time): (typeof named)[0] => [visit.plot, { time, good: isNamed(time) ? time : good.time }]),
        )
      // `isSprayable` must be a real true or false: undefined would differ from the comparison
      // beside it.
      return slots.map((slot) => [visit.plot, { newest: slot.sprayStatus === 'YES', first: slot.isSprayable }])
    })
    agree(hours)
    agree(named)
  })

  test('card, planner, alerts and the plot’s page see the same risks, also minutes later', () => {
    const now = Date.now()
    const high = grown.map((visit): Told => {
      const { plot, ask } = visit
      const isSoilMoistureUnit = demo.world.devicesOf(plot._id)[0]?.deviceType === 'GSM_NODE4'
      // Risk entries are told apart from other dynamic ones by having both an identifier and a
      // spray time.
      const planner = entriesOfToday(visit).flatMap(({ identifier, data }) =>
        identifier && data?.sprayTime !== undefined ? identifier : [],
      )
      const card = tasksOf(cardOf(visit)).filter(
        ({ isDynamicActivity, ACTIVITY_TYPE }) => isDynamicActivity && /PREDICTION/.test(ACTIVITY_TYPE!),
      )
      const warned = alertsOf(visit).filter(
        ({ datetime, sprayTime }) => sprayTime && demo.world.dayNumber(datetime) === demo.world.dayNumber(now),
      )
      // Moves the clock to the last minute of the hour on a clock half an hour off UTC. At 18:40
      // UTC, (40 + 30) % 60 is 10, so 49 minutes are added and it is 19:29. The plot's page must
      // then still see the risks that the others told of at 18:40.
      vi.setSystemTime(now + (59 - ((Math.floor(now / 60_000) + 30) % 60)) * 60_000)
      const models = ask('dashboardV3.GetRiskModels', { plotId: plot._id, isSoilMoistureUnit } as never)!
      const applied = [...models.diseaseModels!.appliedDiseaseModels!, ...models.pestModels!.appliedPestModels!]
      const crop = demo.world.cropOf(plot)!.crop.cropIdentifier
      // Applied models can belong to other crops; only those of the plot's own crop are asked
      // about.
      const ids = applied
        .map(({ identifier }) => identifier!)
        .filter((identifier) => demo.world.riskModel(identifier)!.crop === crop)
      // Disease and pest models go in one list, so all values can be read from the one
      // `diseaseRiskMap`.
      const values = ask('dashboardV3.GetRiskValues', {
        plotId: plot._id,
        diseaseModelsAppliedFromSupportedCrops: ids,
        pestModelsAppliedFromSupportedCrops: [],
      } as never)!.diseaseRiskMap!
      // Set back before the next plot is visited, whose card, planner and alerts are read at the
      // original time.
      vi.setSystemTime(now)
      // Planner and page are compared by identifier. Card tasks and alerts are compared by number
      // only: when the count fits, the page's own list stands in, otherwise their own entries are
      // shown in the failure.
      const page = ids.filter((id) => values[id] === 'HIGH').sort()
      return [
        plot,
        {
          page,
          planner: planner.sort(),
          card: card.length === page.length ? page : card,
          alerts: !isServed(visit) || warned.length === page.length ? page : warned.map(({ type }) => type),
        },
      ]
    })
    agree(high)
    // Empty lists on all pages would agree as well, so at least one high risk, or an alert on the
    // first plot, has to exist.
    expect(alertsOf({ ...grown[0]! }).length + high.flatMap(([, { page }]) => page as string[]).length).toBeGreaterThan(
      0,
    )
  })

  test('every page advises the same water, at the same hour', () => {
    const { world } = demo
    const isFresh = (time?: Date) => !!time && Date.now() - time.getTime() < 24 * HOUR
    agree(
      grown.flatMap((visit): Told[] => {
        const { plot, ask } = visit
        const { irrigationData } = ask('getV2IrrigationStatusData', plot as never)!
        // With a soil reading or irrigation data a day old or older, the plot is left out of the
        // comparison.
        if (!isFresh(world.latestReading(plot, 'SOIL_B')?.datetime) || !isFresh(irrigationData!.datetime)) return []
        // An irrigation item can also say that the soil is too wet, which is no request for water.
        const asksForWater = (type = '', message = '') => /IRRIGATION/.test(type) && !/too_wet/.test(message)
        // These answers carry messages and not a yes or no; a pattern that fits each one's wording
        // turns it into a boolean below.
        const second = ask('getIrrigationAdvice', plot._id)
        const first = ask('getIrrigationAdvisory', plot._id)
        const page = ask('dashboardV3.getSmartIrrigationConfigAndAdvice', { plotId: plot._id } as never)
        return [
          [
            plot,
            {
              card: cardOf(visit).some(({ type, message }) => asksForWater(type, message)),
              planner: entriesOfToday(visit).some(({ ACTIVITY_TYPE, irrigationData }) =>
                asksForWater(ACTIVITY_TYPE, irrigationData?.decision?.messages?.plannerActionItem),
              ),
              dial: irrigationData!.irrigationRequired,
              second: /amount/.test(second?.message ?? ''),
              first: /irrigate$/.test(first?.decision?.messages?.primarySoilAdvisory ?? ''),
              page: /DRY/.test(page?.advisoryMessage?.message ?? ''),
            },
          ],
        ]
      }),
    )
    const hours = grown.flatMap((visit): Told[] => {
      const card = cardOf(visit).find(({ messageOptions }) => messageOptions?.cropwater)?.messageOptions?.time
      const alert = alertsOf(visit).find(({ type, option }) => type === 'SMART_IRRIGATION' && option)
      const value = visit.ask('getIrrigationAdvisory', visit.plot._id)!.decision?.value as Date | undefined
      // The advisory's hour is a Date and is put into words first, so that it can be compared with
      // the texts of card and alert.
      const names = [card, alert?.option, value && world.hourText(value)].filter((name) => name !== undefined)
      // One name alone has nothing to be compared with. Two or more become a record keyed by
      // position, such as { 0: '6 AM', 1: '6 AM' }.
      return names.length > 1
        ? [[visit.plot, Object.fromEntries(names.map((name, at) => [at, String(name).replace(/\s/g, ' ')]))]]
        : []
    })
    agree(hours)
  })

  test('card and diary tell what a season has cost', () => {
    agree(
      demo.visits.map(({ plot, ask }) => {
        const listed = ask('getKirvoFarmsPlotSpecificExpenseAndRevenue', [plot._id])[plot._id]!
        const entries = ask('getKirvoFarmActivities', plot._id, { timeFrame: 'all' })!
        const { EXPENSE, REVENUE } = demo.sumUp(entries as object[])
        // The comparison is by JSON text, so `listed` must hold EXPENSE and REVENUE in this order
        // and no other key.
        return [plot, { card: listed, diary: { EXPENSE: EXPENSE.total, REVENUE: REVENUE.total } }]
      }),
    )
  })
})
