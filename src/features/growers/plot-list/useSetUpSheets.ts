import { reactive } from 'vue'
import type { PlotRecord } from '@/backend'
import type { Extras, PlotExtras } from './extras'
import { listGeneration } from './generation'

/** The sheets that ask for what a plot lacks: for which plot they are, and whether they are open. */
export function useSetUpSheets({ add, loadAdvice }: Pick<Extras, 'add' | 'loadAdvice'>) {
  /** By id: a sheet may have gone on to the next plot when the one before is saved. */
  const asked = new Map<string, PlotRecord>()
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

  /** The advice for the plot was made without what is known now. */
  function complete(plotId: string, known: PlotExtras) {
    add([{ _id: plotId }], () => ({ ...known, advice: undefined }))
    void loadAdvice([asked.get(plotId)!], true)
  }

  return {
    transplantationBottomSheetData,
    dripDetailsBottomSheetData,
    openTransplantationBottomSheetFor(process: string, plot: PlotRecord) {
      asked.set(plot._id, plot)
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
      complete(plotId, { needsSeasonStart: false })
    },
    openDripDetailsBottomSheet(plot: PlotRecord) {
      asked.set(plot._id, plot)
      Object.assign(dripDetailsBottomSheetData, { plotId: plot._id, open: true })
    },
    dripDetailsAdditionSuccess(plotId: string) {
      if (dripDetailsBottomSheetData.plotId === plotId) dripDetailsBottomSheetData.open = false
      complete(plotId, { needsDripDetails: false })
    },
  }
}
