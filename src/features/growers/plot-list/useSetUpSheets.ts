import { reactive } from 'vue'
import type { PlotRecord } from '@/backend'
import type { Extras } from './extras'
import { listGeneration } from './generation'

/** The sheets that ask for what a plot lacks: for which plot they are, and whether they are open. */
export function useSetUpSheets({ add }: Pick<Extras, 'add'>) {
  const transplantationBottomSheetData = reactive({
    /** The first generation's lists give the reasons, too. */
    plot: undefined as PlotRecord | undefined,
    plotId: '',
    activeCropId: '',
    open: false,
    /** The event that starts the season. */
    process: 'TRANSPLANTATION',
  })
  const dripDetailsBottomSheetData = reactive({ plotId: '', open: false })

  return {
    transplantationBottomSheetData,
    dripDetailsBottomSheetData,
    openTransplantationBottomSheetFor(process: string, plot: PlotRecord) {
      Object.assign(transplantationBottomSheetData, {
        process,
        activeCropId: plot.activeCropId ?? '',
        plotId: plot._id,
        plot: listGeneration() === 'first' ? plot : undefined,
        open: true,
      })
    },
    closeTransplantationBottomSheet() {
      transplantationBottomSheetData.open = false
    },
    transplantationAdditionSuccess(plotId: string) {
      if (transplantationBottomSheetData.plotId === plotId) transplantationBottomSheetData.open = false
      add([{ _id: plotId }], () => ({ needsSeasonStart: false }))
    },
    openDripDetailsBottomSheet({ _id: plotId }: PlotRecord) {
      Object.assign(dripDetailsBottomSheetData, { plotId, open: true })
    },
    dripDetailsAdditionSuccess(plotId: string) {
      if (dripDetailsBottomSheetData.plotId === plotId) dripDetailsBottomSheetData.open = false
      add([{ _id: plotId }], () => ({ needsDripDetails: false }))
    },
  }
}
