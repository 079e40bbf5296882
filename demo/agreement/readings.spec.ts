/*
 * Compares how the pages judge sensor readings and whether they want water on a plot, at each of
 * the demo's moments. The tests take visits from the shared demo, ask the backend methods as the
 * plot's owner and hand one record per plot to `expectAgreement`. Small helpers reduce the card,
 * the planner and the plot's pages to yes or no about water, so that several tests can use the
 * same view. One test changes the demo by ticking off, writing down and running water, and checks
 * after each step that taking it back restores the first answers.
 */
import { expect, test } from 'vitest'
import type { ActivityRecord, SensorCode } from '../../src/backend/records'
import type { PlannerRecord } from '../../src/features/growers/crop-planner/backend'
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

const HOUR = 3_600_000
/**
 * Both the sensors asked for and the ones that must have been judged on at least one plot by the
 * end.
 */
const SENSORS: SensorCode[] = ['TC', 'HUM', 'SOILTC', 'SOIL_B']

interface Band {
  startRange: number
  endRange: number
  status: string
}

// `demo` is still an empty object while the tests are collected and is filled in `beforeAll`. Its
// fields may therefore be read inside a test or a helper called from one, but not directly in this
// function.
atAnyTime((demo) => {
  test('every page judges a reading alike', async () => {
    const { askForBands, rangeFilter } = await import('../../src/features/growers/plot-list/card/optimumBands')
    const { rangesOfStage } = await import('../../src/features/growers/plot-visit/optimumRange')
    const { convertValueByParam, rangeProperties } = demo.format
    // Answers are kept per sensor, so that a sensor without any answers is noticed.
    const judged = new Map<SensorCode, Told[]>()
    for (const { plot, ask, isV2 } of demo.visits) {
      const measured = ask('getSensorDataBySensorIds', [plot.sensorId], SENSORS)[plot.sensorId]
      if (!measured) continue
      const record = ask('getPlotDetails', plot._id)!
      const { crop } = record
      const started = demo.world.cropOf(plot)?.transplantedOn
      const zone = ask('getClimaticZoneByZipcode', record.geoCode?.zipcode as string)
      const card = askForBands({
        ask: (async (method: 'getFarmsForUser', ...asked: [number]) => ask(method, ...asked)) as never,
        plot: record,
        deviceType: measured.deviceType,
        filter: rangeFilter(record, isV2 ? undefined : zone?._id),
        started: isV2 ? undefined : Promise.resolve(started),
        bothDepths: false,
      })
      // The card's bands are read below, so the loads have to finish first; V2 goes without the
      // one for soil moisture.
      await Promise.all([card.loadAir(), isV2 || card.loadSoilMoisture()])
      const soil = ask('dashboardV3.getSmartIrrigationConfigAndAdvice', { plotId: plot._id } as never)!
      const firstSoil = ask('getSoilMoistureInterpretationAndRecommendation', plot._id)!.primarySoilMoistureStatus

      for (const { sensor, value } of measured.sensorSpecificData!) {
        const code = sensor as SensorCode
        const shown = Number(convertValueByParam(code as string, value))
        // Start included, end excluded, so a value on the border of two bands belongs to the upper
        // one.
        const statusIn = (bands: readonly Band[] = []) =>
          bands.find(({ startRange, endRange }) => startRange <= shown && shown < endRange)?.status
        const told: Record<string, unknown> = { card: statusIn(card.found.bands[code] as Band[]) }
        if (code !== 'SOIL_B') {
          const property = rangeProperties[code]!
          const keys = { ...crop, ageId: crop?.age?.id, seasonId: crop?.season?.id, climaticZoneId: zone?._id }
          const ofCrop =
            crop && ask('dashboardV3.getOptimumRangeForSensor', { ...keys, propertyIdentifier: property } as never)
          const ofAll = ask('dashboardV3.getDefaultOptimumRange')!.find((row) => row.propertyIdentifier === property)
          const bands = ofCrop?.properties && rangesOfStage(ofCrop.properties, crop?.totalGDD, started)
          // The same reading judged twice: by the crop's ranges for its stage, and by the ranges
          // for all crops. Either is undefined when no ranges or no fitting band exist.
          const [own, general] = [bands, ofAll?.properties?.ranges].map((ranges) => statusIn(ranges as Band[]))
          // V2 is held to the general judgement. Elsewhere the crop's own counts, and the general
          // one fills in: own undefined and general 'LOW' gives 'LOW'.
          told.page = isV2 ? general : (own ?? general)
          // The second framework measures all crops alike: what one of them likes is good there, too.
          if (own === 'OPTIMUM') Object.assign(told, { own, general })
        } else if (!isV2) {
          const bandIn = (bands: readonly { min: number; max: number; status: string }[]) =>
            bands.find(({ min, max }) => min <= shown && shown < max)?.status
          // This answer holds a text, while the others hold status keys, so it is translated back
          // through the English labels. The plot's own labels replace general ones with the same
          // key.
          const words = ask('getSoilSensorStatusData', record, shown, 'primarySoilMoistureStatus')!
          told.page = bandIn(soil.sensorConfiguration!.SOIL_B!)
          const labels = Object.entries({ ...demo.world.moistureLabels('en'), ...soil.localizedLabels })
          told.second = labels.find(([, text]) => text === words.status)?.[0]
          // Without these bands the field is left out, since an undefined value would count as a
          // disagreement.
          if (firstSoil) told.first = bandIn(firstSoil)
        }
        judged.set(code, [...(judged.get(code) ?? []), [plot, told]])
      }
    }
    // Fails when a sensor was never judged. `toSorted` returns a copy, so SENSORS keeps its order.
    expect([...judged.keys()].sort()).toEqual(SENSORS.toSorted())
    for (const told of judged.values()) expectAgreement(told)
  })

  const asksForWater = (type = '', message = '') => /IRRIGATION/.test(type) && !/too_wet/.test(message)
  // Returns the item and not a boolean, because the hour is later read from its `messageOptions`.
  const waterOnCard = (visit: Visit) => cardOf(visit).find(({ type, message }) => asksForWater(type, message))
  // Ticked-off entries stay in the timeline and have to be passed over here.
  const waterInPlanner = (planner: PlannerRecord) =>
    plannedToday(demo, planner).find(
      ({ ACTIVITY_TYPE, irrigationData, completed }) =>
        !completed && asksForWater(ACTIVITY_TYPE, irrigationData?.decision?.messages?.plannerActionItem),
    )
  /** Which of a plot's pages want water on it. */
  const waterOnPages = ({ plot, ask }: Visit) => ({
    dial: !!ask('getV2IrrigationStatusData', plot as never)!.irrigationData?.irrigationRequired,
    page: /DRY/.test(
      ask('dashboardV3.getSmartIrrigationConfigAndAdvice', { plotId: plot._id } as never)?.advisoryMessage?.message ??
        '',
    ),
    first: /irrigate$/.test(ask('getIrrigationAdvisory', plot._id)?.decision?.messages?.primarySoilAdvisory ?? ''),
    second: /amount/.test(ask('getIrrigationAdvice', plot._id)?.message ?? ''),
  })

  test('every page advises the same water, at the same hour', () => {
    const { latestReading, hourText } = demo.world
    const isFresh = (time?: Date) => !!time && Date.now() - time.getTime() < 24 * HOUR
    // `latestAlerts` gives the alerts of the whole farm on each of its plots, so it is called for
    // one plot per customer.
    const alerts = oneOfEach(demo.visits).flatMap(({ latestAlerts }) => latestAlerts())
    const hours: Told[] = []
    expectAgreement(
      demo.tended.flatMap((visit): Told[] => {
        const { plot, ask } = visit
        const { datetime } = ask('getV2IrrigationStatusData', plot as never)!.irrigationData ?? {}
        const measured = latestReading(plot, 'SOIL_B')?.datetime
        const card = waterOnCard(visit)
        // From three hours of age on, the plot's page makes no demand, so card and planner must
        // both be false as well.
        const planner = !!waterInPlanner(visit.planner())
        // The plot's page then says that the reading is too old.
        if (demo.format.hoursSince(measured, new Date()) >= 3) return [[plot, { card: !!card, planner, page: false }]]
        // Without a soil reading, or with irrigation data a day old or older, the plot gives no
        // answer.
        if (!measured || !isFresh(datetime)) return []
        const first = ask('getIrrigationAdvisory', plot._id)?.decision
        const alert = alerts.find(({ plot: of, option }) => of?._id === plot._id && option)
        if (card?.messageOptions) {
          // A missing alert is dropped before the names become a record keyed by position;
          // otherwise its undefined would count as a disagreement.
          const named = [card.messageOptions.time as string, hourText(first!.value as Date), alert?.option]
          hours.push([plot, { ...named.filter(Boolean).map(hourName) }])
        }
        return [[plot, { card: !!card, planner, ...waterOnPages(visit) }]]
      }),
    )
    expectAgreement(hours)
  })

  test('no page wants water on a field without a crop', () => {
    const bare = demo.visits.filter(({ plot }) => !plot.activeCropId)
    // The fixed false sets the expected value: without it, pages that all wanted water would
    // agree.
    expectAgreement(
      bare.map((visit) => [visit.plot, { crop: false, card: !!waterOnCard(visit), ...waterOnPages(visit) }]),
    )
  })

  test('water that runs, is written down or ticked off is wanted on no page, until that is taken back', () => {
    const { dayNumber, dayStart, runValve } = demo.world
    // Filtered before one plot per customer is picked, so a farm counts even when its first plot
    // needs no water.
    const dry = oneOfEach(demo.tended.filter(waterOnCard))
    expect(dry.length).toBeGreaterThan(0)
    for (const visit of dry) {
      // `plannerNow` asks afresh each time. The remembered `planner` would still show the state
      // before a change.
      const { plot, ask, isV2, plannerNow } = visit
      const wanted = () => ({
        card: !!waterOnCard(visit),
        planner: !!waterInPlanner(plannerNow()),
        ...waterOnPages(visit),
      })
      const before = wanted()
      // Lists the pages that still want water, so a failure names them; the plot's id serves as
      // the message.
      const expectDone = () =>
        expect(
          Object.entries(wanted()).filter(([, isWanted]) => isWanted),
          plot._id,
        ).toEqual([])
      // 0 dates the entry at the start of today, 1 at the start of yesterday.
      const irrigation = (daysAgo: number) =>
        ({
          type: 'IRRIGATION',
          transactionType: 'EXPENSE',
          plotIds: [plot._id],
          activityDate: dayStart(dayNumber(Date.now()) - daysAgo),
        }) as ActivityRecord

      const { _id } = waterInPlanner(plannerNow())!
      ask(isV2 ? 'markActivityAsCompleteV2' : 'markActivityAsComplete', _id)
      expectDone()
      ask(isV2 ? 'markActivityAsIncompleteV2' : 'markActivityAsIncomplete', _id)
      expect(wanted()).toEqual(before)

      const entry = ask('createNewActivity', irrigation(0)) as string
      expectDone()
      // The entry is moved to yesterday rather than removed, and water given then must not silence
      // today's advice.
      ask('updateActivity', irrigation(1), entry)
      expect(wanted()).toEqual(before)

      const opens = Date.now()
      runValve(plot._id, { opens, closes: opens + 10 * HOUR })
      expectDone()
      // Closing at the moment of opening leaves a run of no length, which takes the ten hours
      // back.
      runValve(plot._id, { opens, closes: opens })
      expect(wanted()).toEqual(before)
    }
  })

  test('the planner keeps the water that alerts have advised on earlier days', () => {
    const { dayNumber } = demo.world
    // Alerts reach back less than 48 hours; those of today are left out, as only earlier days are
    // meant.
    const advised = oneOfEach(demo.visits)
      .flatMap(({ latestAlerts }) => latestAlerts())
      .filter(({ type, datetime }) => /IRRIGATION/.test(type) && dayNumber(datetime) < dayNumber(Date.now()))
    expectAgreement(
      advised.map(({ plot, datetime, ...alert }): Told => {
        const visit = demo.visits.find((visit) => visit.plot._id === plot!._id)!
        // The times are compared as numbers, because `===` on two Date objects asks whether they
        // are the same object.
        const entry = visit
          .planner()
          .timeline!.find(({ _id, datetime: on }) => /:water$/.test(_id) && Number(on) === Number(datetime))
        // The two frameworks keep the amount in different fields, on the alert as well as in the
        // planner. If the entry is gone, this is undefined and differs from the alert's amount.
        const planner = visit.isV2 ? entry?.data?.amountOfWater : entry?.irrigationData?.decision?.water
        return [visit.plot, { alert: visit.isV2 ? alert.amountOfWater : alert.cropwater, planner }]
      }),
    )
  })
})
