import { DAY, HOUR, dayNumber, dayStart, hourOfDay, hourStart, toMs } from '../clock'
import { places, type PlaceName } from '../land/places'

/** The weather at one moment, in the units people read. */
export interface Weather {
  time: Date
  /** °C */
  temperature: number
  /** % */
  humidity: number
  /** mm per hour */
  rain: number
  /** % */
  cloud: number
  /** km/h */
  windSpeed: number
  windDirection: string
  /** hPa */
  pressure: number
  /** W/m² */
  radiation: number
  /** % */
  leafWetness: number
  /** kPa */
  vpd: number
  /** °C between the dry and the wet thermometer */
  deltaT: number
}

interface WeatherDay {
  day: number
  min: number
  max: number
  dewPoint: number
  cloud: number
  spells: RainSpell[]
  /** mm */
  rain: number
  /** mm of water a meadow would drink that day */
  et0: number
}

export interface RainSpell {
  start: number
  end: number
  mm: number
}

/** Rain around the day on which the demo starts: [days from it, first hour, hours, mm]. */
const spellsAroundToday: [number, number, number, number][] = [
  [-38, 16, 3, 9],
  [-26, 4, 9, 63.2],
  [-25, 15, 4, 11],
  [-12, 17, 5, 18.4],
  [-5, 17, 3, 7.2],
  [-1, 20, 2, 1.6],
  [2, 16, 4, 14],
  [4, 10, 11, 54],
  [5, 2, 5, 9],
  [9, 18, 2, 4],
]
/** On which the demo started. */
export const firstDay = dayNumber(Date.now())
const firstHour = Math.floor(hourOfDay(Date.now()))
/** A shower that the radar already sees. */
const shower = firstHour + 5
spellsAroundToday.push([Math.floor(shower / 24), shower % 24, 1, 3.2])

/** How far the year has gone from its coolest to its hottest, by month. */
const warmthOfMonth = [0, 0.22, 0.62, 0.92, 1, 0.72, 0.48, 0.44, 0.48, 0.5, 0.26, 0.05]
const chanceOfRainyDay = [0.01, 0.01, 0.02, 0.04, 0.1, 0.45, 0.7, 0.6, 0.45, 0.2, 0.06, 0.02]

const placeNames = Object.keys(places) as PlaceName[]
export const compass = [
  'N',
  'NNE',
  'NE',
  'ENE',
  'E',
  'ESE',
  'SE',
  'SSE',
  'S',
  'SSW',
  'SW',
  'WSW',
  'W',
  'WNW',
  'NW',
  'NNW',
]

/** The same number between 0 and 1 for the same arguments, for ever. */
export function chance(kind: number, n: number) {
  let x = Math.imul(kind + 374761393, 668265263) ^ Math.imul(n + 1274126177, 2246822519)
  x = Math.imul(x ^ (x >>> 15), 2654435761)
  x = Math.imul(x ^ (x >>> 13), 3266489917)
  return ((x ^ (x >>> 16)) >>> 0) / 4294967296
}

/** A number for a text, for `chance`. */
export const numberOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, 7)

/** A smooth line through chances, between -1 and 1. */
export function wave(kind: number, x: number) {
  const n = Math.floor(x)
  const part = (1 - Math.cos((x - n) * Math.PI)) / 2
  return 2 * (chance(kind, n) * (1 - part) + chance(kind, n + 1) * part) - 1
}

const between = (from: number, to: number, part: number) => from + (to - from) * part
const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value))

function warmth(day: number) {
  const date = dayStart(day)
  const month = date.getUTCMonth()
  const half = (date.getUTCDate() - 15) / 30
  const from = half < 0 ? month + 11 : month
  return between(warmthOfMonth[from % 12]!, warmthOfMonth[(from + 1) % 12]!, half < 0 ? half + 1 : half)
}

function rainOf(seed: number, day: number): RainSpell[] {
  const offset = day - firstDay
  const spell = (hour: number, hours: number, mm: number) => {
    const start = dayStart(day).getTime() + hour * HOUR
    return { start, end: start + hours * HOUR, mm }
  }
  if (offset >= -45 && offset <= 15) {
    // The same rain reaches one place later than another, and weaker.
    const away = (seed / 100) % 4
    return spellsAroundToday
      .filter(([at, hour]) => at + Math.floor((hour + away) / 24) === offset)
      .map(([, hour, hours, mm]) => spell((hour + away) % 24, hours, Math.round(mm * (10 - away)) / 10))
  }
  if (chance(seed + 1, day) > chanceOfRainyDay[dayStart(day).getUTCMonth()]!) return []
  return [spell(14 + Math.floor(chance(seed + 2, day) * 5), 3, Math.round(20 + chance(seed + 3, day) * 220) / 10)]
}

/** Radiation above the air as mm of water per day. */
function sunPower(latitude: number, day: number) {
  const year = ((dayStart(day).getTime() / DAY) % 365.25) / 365.25
  const tilt = -0.409 * Math.cos(2 * Math.PI * (year + 10 / 365))
  const north = (latitude * Math.PI) / 180
  const sunset = Math.acos(-Math.tan(north) * Math.tan(tilt))
  return 15.39 * (sunset * Math.sin(north) * Math.sin(tilt) + Math.cos(north) * Math.cos(tilt) * Math.sin(sunset))
}

const days = new Map<string, WeatherDay>()

export function weatherOfDay(place: PlaceName, day: number): WeatherDay {
  const key = `${place}:${day}`
  const known = days.get(key)
  if (known) return known
  const { climate, latitude } = places[place]
  const seed = placeNames.indexOf(place) * 100
  const spells = rainOf(seed, day)
  const rain = spells.reduce((sum, spell) => sum + spell.mm, 0)
  const cloud = clamp(0.18 + 0.2 * wave(seed + 4, day / 2) + Math.min(0.6, rain / 12), 0.02, 0.95)
  const mean = between(climate.winter, climate.summer, warmth(day)) + 1.6 * wave(seed + 5, day / 3)
  const swing = climate.swing * (1.08 - 0.5 * cloud)
  const [min, max] = [mean - swing / 2, mean + swing / 2]
  const et0 = 0.0023 * (mean + 17.8) * Math.sqrt(swing) * sunPower(latitude, day) * (1 - 0.25 * cloud)
  const result = {
    day,
    min,
    max,
    dewPoint: min - 1.5 - climate.dryness * (1 - cloud) + 1.2 * wave(seed + 6, day),
    cloud,
    spells,
    rain,
    et0: Math.max(0.4, et0),
  }
  days.set(key, result)
  return result
}

/** Days back and ahead: every day that somebody asks for is kept. */
const REACH = 4000

/** Number of the day that holds a moment, or of the furthest that anybody can ask for. */
function dayWithin(time: Date | number) {
  const today = dayNumber(Date.now())
  return clamp(dayNumber(time), today - REACH, today + REACH)
}

/** Every rain that falls between two moments, in whole. One belongs to the day on which it begins. */
export function spellsBetween(place: PlaceName, from: Date | number, to: Date | number): RainSpell[] {
  const [start, end] = [toMs(from), toMs(to)]
  const last = dayWithin(end)
  const found: RainSpell[] = []
  for (let day = dayWithin(start) - 1; day <= last; day++)
    for (const spell of weatherOfDay(place, day).spells) if (spell.start < end && spell.end > start) found.push(spell)
  return found
}

/** mm that fell between two moments. */
export function rainBetween(place: PlaceName, from: Date | number, to: Date | number) {
  let sum = 0
  for (const { start, end, mm } of spellsBetween(place, from, to))
    sum += (mm * (Math.min(toMs(to), end) - Math.max(toMs(from), start))) / (end - start)
  return sum
}

const COOLEST = 6.5
const HOTTEST = 15

function temperatureAt(place: PlaceName, time: number) {
  const day = dayNumber(time)
  const hour = hourOfDay(time)
  const curve = (part: number) => (1 - Math.cos(part * Math.PI)) / 2
  const cooling = (part: number) => 1 - (1 - part) ** 1.7
  const today = weatherOfDay(place, day)
  const night = 24 - HOTTEST + COOLEST
  if (hour < COOLEST)
    return between(weatherOfDay(place, day - 1).max, today.min, cooling((hour + 24 - HOTTEST) / night))
  if (hour < HOTTEST) return between(today.min, today.max, curve((hour - COOLEST) / (HOTTEST - COOLEST)))
  return between(today.max, weatherOfDay(place, day + 1).min, cooling((hour - HOTTEST) / night))
}

const vapour = (temperature: number) => 0.6108 * Math.exp((17.27 * temperature) / (temperature + 237.3))

function wetBulb(temperature: number, humidity: number) {
  return (
    temperature * Math.atan(0.151977 * Math.sqrt(humidity + 8.313659)) +
    Math.atan(temperature + humidity) -
    Math.atan(humidity - 1.676331) +
    0.00391838 * humidity ** 1.5 * Math.atan(0.023101 * humidity) -
    4.686035
  )
}

export function weatherAt(place: PlaceName, time: Date | number): Weather {
  const at = toMs(time)
  const seed = placeNames.indexOf(place) * 100
  const day = dayNumber(at)
  const hour = hourOfDay(at)
  const today = weatherOfDay(place, day)
  const rain = rainBetween(place, at - HOUR / 2, at + HOUR / 2)
  const wetSoon = Math.min(1, rainBetween(place, at - 3 * HOUR, at) / 2)
  const temperature = temperatureAt(place, at) - 2 * wetSoon + 0.35 * wave(seed + 7, at / HOUR)
  const dewPoint = between(today.dewPoint, weatherOfDay(place, day + 1).dewPoint, hour / 24)
  const dry = clamp((100 * vapour(dewPoint)) / vapour(temperature), 16, 97)
  const humidity = between(dry, 96, wetSoon)
  const sun = Math.max(0, Math.sin(((hour - 6.4) / 11.6) * Math.PI)) * (hour > 6.4 && hour < 18 ? 1 : 0)
  const breeze = 4.5 + 6 * Math.max(0, Math.sin(((hour - 9) / 12) * Math.PI)) * (hour > 9 && hour < 21 ? 1 : 0)
  const windSpeed = Math.max(0.6, breeze * (1 + 0.55 * wave(seed + 8, at / (2 * HOUR))) + Math.min(14, rain * 2.5))
  return {
    time: new Date(at),
    temperature,
    humidity,
    rain,
    cloud: 100 * clamp(today.cloud + 0.15 * wave(seed + 9, at / (3 * HOUR)), 0, 1),
    windSpeed,
    windDirection: compass[Math.floor((wave(seed + 10, at / (9 * HOUR)) + 1) * 8) % 16]!,
    pressure:
      1013.25 * (1 - 2.25577e-5 * places[place].elevation) ** 5.25588 +
      1.3 * Math.cos(((hour - 10) / 6) * Math.PI) +
      2 * wave(seed + 11, at / (2 * DAY)),
    radiation: 960 * sun * (1 - 0.7 * today.cloud),
    leafWetness: clamp(Math.max(100 * wetSoon, (humidity - 86) * 9), 0, 100),
    vpd: vapour(temperature) * (1 - humidity / 100),
    deltaT: Math.max(0, temperature - wetBulb(temperature, humidity)),
  }
}

/** The weather of every full hour from the one that holds `from`. */
export function hoursFrom(place: PlaceName, from: Date | number, count: number) {
  const start = hourStart(from).getTime()
  return Array.from({ length: count }, (_, index) => weatherAt(place, start + index * HOUR))
}

const warmthAbove = (place: PlaceName, base: number, day: number) => {
  const { min, max } = weatherOfDay(place, day)
  return Math.max(0, (min + max) / 2 - base)
}

/** Growing degree days between two moments. */
export function gddBetween(place: PlaceName, base: number, from: Date | number, to: Date | number) {
  let sum = 0
  for (let day = dayWithin(from); day <= dayWithin(to); day++) {
    const start = Math.max(toMs(from), dayStart(day).getTime())
    const end = Math.min(toMs(to), dayStart(day + 1).getTime())
    sum += warmthAbove(place, base, day) * Math.max(0, (end - start) / DAY)
  }
  return sum
}

/** The moment since which `gdd` degree days have come together. */
export function whenGddBegan(place: PlaceName, base: number, gdd: number) {
  let day = dayNumber(Date.now())
  let missing = gdd - gddBetween(place, base, dayStart(day), Date.now())
  while (missing > 0 && day > firstDay - 700) missing -= warmthAbove(place, base, --day)
  return new Date(dayStart(day).getTime() + (-missing / (warmthAbove(place, base, day) || 1)) * DAY)
}
