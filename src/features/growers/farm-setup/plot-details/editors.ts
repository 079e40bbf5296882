import type { Component } from 'vue'
import type { CropCycleRecord, PlotRecord } from '@/backend'
import { onDemand } from '@/ui/onDemand'

/**
 * What an editor of the plot page gets. It is a whole dialog that doesn't change the records it was given: it tells the
 * page what it saved. The depths of the soil sensors and the degree-day settings are the page's own.
 */
export interface EditorProps {
  plot: PlotRecord
  /** The running season, once it is known. */
  crop?: CropCycleRecord
  /** The backend has taken the change, which shows at once. It may come after the dialog was closed. */
  saved: (plot: Partial<PlotRecord>, crop?: Partial<CropCycleRecord>) => void
}

export interface EditorEvents {
  close: []
}

export type EditorName =
  | 'plotDetailsSoilEdit'
  | 'plotDetailsCultivationTypeEdit'
  | 'plotDetailsGDDUpdate'
  | 'transplantationDateUpdate'
  | 'dripTimeUpdate'
  | 'dripDetailsUpdate'

/** Each loads when it is first opened. What is not here is not offered. */
export const editors: Partial<Record<EditorName, Component>> = {
  plotDetailsSoilEdit: onDemand(() => import('../editors/SoilEditor.vue')),
  plotDetailsCultivationTypeEdit: onDemand(() => import('../editors/CultivationEditor.vue')),
  plotDetailsGDDUpdate: onDemand(() => import('../editors/GddRaiseEditor.vue')),
  transplantationDateUpdate: onDemand(() => import('../editors/TransplantationDateEditor.vue')),
  dripTimeUpdate: onDemand(() => import('../editors/DripTimeEditor.vue')),
  dripDetailsUpdate: onDemand(() => import('../editors/DripDetailsEditor.vue')),
}
