/*
 * Turns the weather of a place into fourteen day records with their hours inside, rounded and
 * worded in the reader's language. `forecast` takes a day's extremes from `weatherOfDay` and its
 * averages from 24 hourly values, then hands the hours that are left to `forecastHour`. Both
 * levels get rain from `rainIn` and wording from `condition`, so days and hours follow the same
 * thresholds.
 */
import { DAY, HOUR, dateText, dayNumber, dayStart, timeText } from '../clock'
import type { PlaceName } from '../land/places'
import { chanceOfRain, rainExpected, rainWord } from './rain'
import { compass, hoursFrom, rainBetween, weatherOfDay, type Weather } from './weather'

const round = (value: number, digits = 1) => Number(value.toFixed(digits))
const inches = (mm: number) => round(mm * 0.0393701, 2)

const CONDITIONS = {
  'heavy-rain': {
    en: 'Heavy rain',
    hi: 'तेज़ बारिश',
    mr: 'जोरदार पाऊस',
    gu: 'ભારે વરસાદ',
    kn: 'ಭಾರಿ ಮಳೆ',
    ta: 'கனமழை',
    te: 'భారీ వర్షం',
  },
  rain: { en: 'Rain', hi: 'बारिश', mr: 'पाऊस', gu: 'વરસાદ', kn: 'ಮಳೆ', ta: 'மழை', te: 'వర్షం' },
  cloudy: { en: 'Cloudy', hi: 'बादल', mr: 'ढगाळ', gu: 'વાદળછાયું', kn: 'ಮೋಡ ಕವಿದಿದೆ', ta: 'மேகமூட்டம்', te: 'మేఘావృతం' },
  'partly-cloudy': {
    en: 'Partly cloudy',
    hi: 'थोड़े बादल',
    mr: 'थोडे ढगाळ',
    gu: 'થોડાં વાદળ',
    kn: 'ಸ್ವಲ್ಪ ಮೋಡ',
    ta: 'சிறிது மேகம்',
    te: 'కొద్దిగా మేఘాలు',
  },
  sunny: { en: 'Sunny', hi: 'धूप', mr: 'ऊन', gu: 'તડકો', kn: 'ಬಿಸಿಲು', ta: 'வெயில்', te: 'ఎండ' },
}

/**
 * Rain goes before sky, and `cloud` is in %. Rain under 3 mm has no word, so 2 mm at 70 % cloud
 * reads 'cloudy', while 5 mm reads 'rain' under the same sky. A language without a text falls back
 * to English.
 */
function condition(rain: number, cloud: number, language: string) {
  const sky = cloud > 65 ? 'cloudy' : cloud > 30 ? 'partly-cloudy' : 'sunny'
  const name = rain > 20 ? 'heavy-rain' : rainWord(rain) ? 'rain' : sky
  const words: Record<string, string> & { en: string } = CONDITIONS[name]
  return { icon: `/weather/${name}.svg`, text: words[language] ?? words.en }
}

/** A drizzle that is not worth telling has no amount either. */
function rainIn(place: PlaceName, from: Date, to: Date | number) {
  // This is the full amount of the heaviest single spell that touches the time, not a sum. A spell
  // of 14 mm over 4 hours gives each full hour in it 14 expected but 3.5 falling.
  const expected = rainExpected(place, from, to)?.mm ?? 0
  return { expected, falling: expected && rainBetween(place, from, to) }
}

function forecastHour(place: PlaceName, weather: Weather, language: string) {
  const { time, temperature, humidity, cloud, windSpeed, windDirection, pressure } = weather
  const { expected, falling } = rainIn(place, time, time.getTime() + HOUR)
  // Degrees come from the position in `compass`: 'E' has index 4, so 90.
  return {
    time: timeText(time),
    temp_c: round(temperature),
    humidity: Math.round(humidity),
    cloud: Math.round(cloud),
    wind_kph: round(windSpeed),
    wind_dir: windDirection,
    wind_degree: compass.indexOf(windDirection) * 22.5,
    pressure_mb: round(pressure),
    chance_of_rain: chanceOfRain(expected, cloud),
    chance_of_rain_derived: expected,
    precip_mm: round(falling),
    precip_in: inches(falling),
    condition: condition(expected, cloud, language),
    // The radar sees much rain that is near.
    ...(rainWord(expected) === 'high' && time.getTime() - Date.now() < DAY && { radar_forecast: true }),
  }
}

/** The days ahead, today first; today holds the hours that are left. */
export function forecast(place: PlaceName, language = 'en') {
  const today = dayNumber(Date.now())
  return Array.from({ length: 14 }, (_, index) => {
    // A day's `cloud` is a share from 0 to 1 where an hour's is in %, hence the factor 100 below.
    const { day, min, max, cloud } = weatherOfDay(place, today + index)
    const { expected, falling } = rainIn(place, dayStart(day), dayStart(day + 1))
    const whole = hoursFrom(place, dayStart(day), 24)
    // The hour now running stays: at 10:30 the one from 10:00 is kept and the one from 9:00
    // dropped. Averages still use `whole`, so today's do not shift as hours pass.
    const ahead = whole.filter(({ time }) => time.getTime() > Date.now() - HOUR)
    const humidity = whole.map((hour) => hour.humidity)
    return {
      date: dateText(dayStart(day)),
      day: {
        mintemp_c: round(min),
        maxtemp_c: round(max),
        avgtemp_c: round(whole.reduce((sum, hour) => sum + hour.temperature, 0) / 24),
        minHumidity: Math.round(Math.min(...humidity)),
        maxHumidity: Math.round(Math.max(...humidity)),
        avghumidity: Math.round(humidity.reduce((sum, value) => sum + value, 0) / 24),
        chance_of_rain: chanceOfRain(expected, cloud * 100),
        chance_of_rain_derived: expected,
        totalprecip_mm: round(falling),
        totalprecip_in: inches(falling),
        maxwind_kph: round(Math.max(...whole.map((hour) => hour.windSpeed))),
        condition: condition(expected, cloud * 100, language),
      },
      hour: ahead.map((hour) => forecastHour(place, hour, language)),
    }
  })
}
