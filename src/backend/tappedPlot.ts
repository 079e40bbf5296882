import type { PlotRecord } from './records'

let tapped: PlotRecord | undefined

/** A list hands over the record of the plot that was tapped. */
export const handOverPlot = (plot: PlotRecord) => void (tapped = plot)

/** The plot's own page takes it, once, to show something until its answer comes. */
export function takeTappedPlot(plotId: string): PlotRecord | undefined {
  const plot = tapped?._id === plotId ? tapped : undefined
  tapped = undefined
  return plot
}
