/*
 * Runs `useHealthPictures` against a faked backend and `byDay` on plain data. The first test walks
 * back past the loaded pictures, the second lets a slow answer arrive after the wanted picture has
 * changed.
 */
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { answer, callsOf, later, onPage, settled } from '@/testing'
import type { HealthPicture, PlotMarker, Position } from '../backend'
import { byDay } from './byDay'
import { useHealthPictures } from './useHealthPictures'

const picture = (day: number, plotMarkerId = 'now'): HealthPicture => ({
  dateOfUpload: `2026-03-0${day}`,
  generalHealthImage: `/${day}.svg`,
  plotMarkerId,
})
/**
 * `side` comes back as the north of the box, so that number tells which outline is in use.
 */
const marker = (_id: string, side: number): PlotMarker => {
  const corners: Position[] = [
    [0, 0],
    [side, 0],
    [side, side],
    [0, 0],
  ]
  return { _id, coordinates: corners }
}

it('steps through pictures, each in the box of its own outline, and fetches what lies beyond', async () => {
  answer({
    getInitialSatelliteImagery: {
      // The first picture shown may lack its outline, which comes along.
      records: [picture(5), { ...picture(6), plotMarkerId: undefined, isCurrentRecord: true }],
      noMoreRightRecords: true,
      initialMarker: marker('now', 2),
    },
    getPreviousSatelliteImages: { leftRecords: [picture(3, 'before'), picture(4, 'before')], noMoreLeftRecords: true },
    getPlotMarkerById: marker('before', 1),
  })
  const pictures = onPage(() =>
    useHealthPictures(
      () => 'p',
      () => undefined,
    ),
  )
  await settled()
  const shown = () => [pictures.current.value?.generalHealthImage, pictures.box.value?.north]
  // Picture 6 has no outline id of its own and takes over `now`, whose side is 2. Older ones are
  // still on offer because nothing has said that they end.
  expect([...shown(), pictures.has('older'), pictures.has('newer')]).toEqual(['/6.svg', 2, true, false])

  // The first step goes from 6 to 5, the second starts a fetch, and the third is ignored while
  // that runs. The answer then shows 4, the nearest of the older ones.
  pictures.step('older')
  pictures.step('older')
  pictures.step('older')
  await settled()
  expect(shown()).toEqual(['/4.svg', 1])
  pictures.step('older')
  expect([...shown(), pictures.has('older')]).toEqual(['/3.svg', 1, false])
  // One request, dated by the oldest picture held at the time.
  expect(callsOf('getPreviousSatelliteImages')).toEqual([['p', '2026-03-05']])
  // Pictures 3 and 4 share an outline, which is fetched once; `now` came with the first answer and
  // is never asked for.
  expect(callsOf('getPlotMarkerById')).toEqual([['before']])
})

it('drops older pictures that come after another one was asked for, and shows the newest where none is marked', async () => {
  const old = later<{ leftRecords: HealthPicture[] }>()
  answer({
    getInitialSatelliteImagery: (_, wanted) => ({ records: wanted ? [picture(8), picture(9)] : [picture(5)] }),
    getPreviousSatelliteImages: () => old.promise,
  })
  const wanted = ref<string>()
  const pictures = onPage(() =>
    useHealthPictures(
      () => 'p',
      () => wanted.value,
    ),
  )
  await settled()
  pictures.step('older')
  // Changes the wanted picture while the older ones are still on their way. Were their late answer
  // accepted, picture 4 would be put in front and shown instead of 9.
  wanted.value = 'nine'
  await settled()
  old.give({ leftRecords: [picture(4)] })
  await settled()
  expect(pictures.current.value).toEqual(picture(9))
})

it('groups advice by the day on which it first comes', () => {
  // The later day comes first on purpose: sorting by date would fail here.
  const days = ['05-03-2024', '01-03-2024', '05-03-2024'].map((date, n) => ({ _id: `${n}`, date, identifier: 'X' }))
  expect(byDay(days).map(({ date, advisories }) => [date, advisories.length])).toEqual([
    ['05-03-2024', 2],
    ['01-03-2024', 1],
  ])
})
