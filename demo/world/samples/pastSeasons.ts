/*
 * Gives plots that have an active crop one earlier, harvested cycle, and leaves the active one in
 * place. It works on the plots already in the table when it loads, so it must run after the
 * samples that add them; fallow plots are skipped.
 */
import { DAY, ago } from '../clock'
import { cropKind, crops } from '../crops/crops'
import { plots } from '../land/plots'
import { usesV2 } from '../people/customers'

/** What grew on the plots before: the same crop, or tomatoes after onions and the other way round. */
const before: Record<string, string> = { KIRVO_CROP_ONION: 'KIRVO_CROP_TOMATO', KIRVO_CROP_TOMATO: 'KIRVO_CROP_ONION' }

for (const plot of plots.find(({ _id }) => !/krishna|demo/.test(_id))) {
  const cycle = crops.get(plot.activeCropId)
  if (!cycle) continue
  const kind = cropKind(before[cycle.crop.cropIdentifier] ?? cycle.crop.cropIdentifier)!
  const variety = kind.varieties.at(-1)!
  // Age of the present cycle in days. If it began 60 days ago, the past one was created 225,
  // transplanted 220 and harvested 100 days ago, which is 40 days before the present one began.
  const days = (Date.now() - cycle.createdOn.getTime()) / DAY
  crops.insert({
    _id: `past-${cycle._id}`,
    plotId: plot._id,
    customer: plot.customer,
    crop: {
      cropIdentifier: kind.identifier,
      cropName: kind.crop,
      varietyIdentifier: variety.identifier,
      varietyName: variety.variety,
    },
    createdOn: ago((days + 165) * DAY),
    transplantedOn: ago((days + 160) * DAY),
    harvestDate: ago((days + 40) * DAY),
    isUnplanned: plot._id === 'plot-onion',
    ...(usesV2(plot) && { version: plot.soil?.identifier?.endsWith('LOAM') ? 2 : 1 }),
  })
}
