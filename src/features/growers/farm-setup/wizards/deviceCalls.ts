/*
 * Puts a point and a soil into the shape the backend takes, so the wizards needn't know its field
 * names.
 */
import { call } from '@/backend'
import type { Point } from '@/features/common/set-up-steps'

export const saveLocation = (plotId: string, { lat, lng }: Point) =>
  call('saveLocationOfPlot', plotId, { latitude: lat, longnitude: lng })

export const saveSoil = (plotId: string, { soil, identifier }: { soil: string; identifier: string }) =>
  call('setSoilTypeByPlotId', plotId, { type: soil, identifier })
