/*
 * Holds the state of two bottom sheets, one for the season start and one for drip details. Opening
 * a sheet writes the plot's ids and shows it; a success hides it and passes the id on to the
 * enrichment.
 */
import { reactive } from 'vue'
import type { PlotRecord } from '@/backend'
import type { Enrichment } from './enrichment'

/** The sheets that ask for what a plot lacks: for which plot they are, and whether they are open. */
export function useSetUpSheets({ seasonStartAdded, dripDetailsAdded }: Enrichment) {
  const transplantationBottomSheetData = reactive({
    plot: undefined as PlotRecord | undefined,
    plotId: '',
    activeCropId: '',
    show: false,
    /** The event that starts the season. */
    process: 'TRANSPLANTATION',
  })
  const dripDetailsBottomSheetData = reactive({ plotId: '', show: false })

  return {
    transplantationBottomSheetData,
    dripDetailsBottomSheetData,
    openTransplantationBottomSheetFor(process: string, plot: PlotRecord) {
      // Assigns every field, so nothing remains from the plot before; activeCropId falls back to
      // an empty text.
      const { _id: plotId, activeCropId = '' } = plot
      Object.assign(transplantationBottomSheetData, { process, activeCropId, plotId, plot, show: true })
    },
    closeTransplantationBottomSheet() {
      // Only hides the sheet; its plot and ids stay until the next opening.
      transplantationBottomSheetData.show = false
    },
    transplantationAdditionSuccess(activeCropId: string) {
      // If the sheet has moved on to another crop, a late success leaves it open, but the
      // enrichment is told either way.
      if (transplantationBottomSheetData.activeCropId === activeCropId) transplantationBottomSheetData.show = false
      seasonStartAdded(activeCropId)
    },
    openDripDetailsBottomSheet({ _id: plotId }: PlotRecord) {
      Object.assign(dripDetailsBottomSheetData, { plotId, show: true })
    },
    dripDetailsAdditionSuccess(plotId: string) {
      if (dripDetailsBottomSheetData.plotId === plotId) dripDetailsBottomSheetData.show = false
      dripDetailsAdded(plotId)
    },
  }
}
