/*
 * Checks `usePlotPictures` against a faked backend: when it asks for advice, and how stepping
 * moves through the list. The whole test runs twice, with the plot and the pictures answering in
 * either order, because the advice needs something from both.
 */
import { expect, it } from 'vitest'
import { answer, callsOf, later, onPage, settled } from '@/testing'
import type { DatedPicture } from './backend'
import { usePlotPictures } from './usePlotPictures'

const day = (n: number): DatedPicture => ({
  date: `0${n}-03-2026`,
  datetime: new Date(2026, 2, n),
  data: { generalHealthImage: `/${n}.svg`, areaDistribution: { healthyRegionArea: 10_000 * n } },
})

it.each(['plot first', 'pictures first'])('asks for the advice between the last two pictures: %s', async (order) => {
  const plot = later<{ seasonId: string }>()
  const pictures = later<DatedPicture[]>()
  answer({
    getGisPlotDetails: () => plot.promise,
    getImagesWithDates: () => pictures.promise,
    getDiseasePestCropPlanner: { '02-03-2026': [{ identifier: 'APPLE_SCAB' }] },
    getDiseasePestCropPlannerDates: [{ date: '02-03-2026' }],
  })
  const view = onPage(() => usePlotPictures('p'))
  const give = [() => plot.give({ seasonId: 's' }), () => pictures.give([day(1), day(2), day(3)])]
  // Letting things settle after each answer gives a request sent too early the chance to show up.
  for (const next of order === 'plot first' ? give : give.reverse()) {
    next()
    await settled()
  }
  // Exactly one request, from the second picture to the third: the first answer alone must not
  // trigger any.
  expect(callsOf('getDiseasePestCropPlanner')).toEqual([['s', 'p', day(2).datetime, day(3).datetime]])
  expect(view.advice.data.value).toEqual([{ date: '02-03-2026', advisories: [{ identifier: 'APPLE_SCAB' }] }])

  const shown = () => [view.address.value, view.area.value, view.hasOlder.value, view.hasNewer.value]
  expect(shown()).toEqual(['/3.svg', 30_000, true, false])
  // Already at the last picture, so this step is ignored. Of the three steps back only two count:
  // 2, 1, 0.
  view.step(1)
  view.step(-1)
  view.step(-1)
  view.step(-1)
  expect(shown()).toEqual(['/1.svg', 10_000, false, true])
})
