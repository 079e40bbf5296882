import type { PlotRecord } from '@/backend'

/** A plot with grapes and a device. */
export const plot = (more: Partial<PlotRecord> = {}): PlotRecord => ({
  _id: 'plot-1',
  name: 'Thompson',
  farmId: 'farm-1',
  farmName: 'Sahyadri',
  customer: 'patil',
  isActive: true,
  plotSize: 2.5,
  sensorId: 'sensor-1',
  sensorNodes: ['100000000000001'],
  latitude: 20.17,
  longnitude: 73.98,
  seasonId: 'season-1',
  activeCropId: 'crop-1',
  crop: { cropIdentifier: 'KIRVO_CROP_GRAPE', totalGDD: 400 },
  ...more,
})
