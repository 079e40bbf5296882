/*
 * Describes two dialogs, each for changing one number of a plot. The send of each stores the
 * number in the backend first and then hands it to the dashboard's change, so the page shows it
 * without loading the plot again. If the call fails, change is not reached and the old number
 * stays.
 */
import { call } from '@/backend'
import { showDialog } from '@/notices'
import { onDemand } from '@/ui/onDemand'
import { showKcRefusal } from '@/ui/readings/cropFactor'
import type { Dashboard } from '../useDashboard'
import type { NumberEditing } from './NumberDialog.vue'

const NumberDialog = onDemand(() => import('./NumberDialog.vue'))

const edit = (editing: NumberEditing) => showDialog(NumberDialog, { editing })

export const editCropFactor = ({ plotId, cropFactor, change }: Dashboard) =>
  edit({
    id: 'input-kc',
    title: 'page_dashboard_input_kc',
    label: 'page_dashboard_Kc',
    rules: 'required|min_value:0|max_value:1.5',
    value: cropFactor.value,
    async send(text) {
      const value = Number(text)
      await call('updateKcValue', plotId, value)
      change({ KC: { value } })
    },
    success: 'page_dashboard_KC_updated_successfully',
    failed: showKcRefusal,
  })

export const editOptimalGdd = ({ plotId, plot, change }: Dashboard) =>
  edit({
    id: 'optimal-gdd',
    title: 'page_dashboard_edit_gdd_modal_title',
    label: 'page_farm_mgmt_optimal_gdd',
    rules: 'required|min_value:1',
    value: plot.value?.gdd?.optimalGDD,
    async send(text) {
      await call('updateGDDValue', plotId, text)
      // The whole gdd is replaced by change, so its other fields are copied along with the new
      // optimum.
      change({ gdd: { ...plot.value!.gdd!, optimalGDD: Number(text) } })
    },
    success: 'page_dashboard_optimal_gdd_changed_successgully',
  })
