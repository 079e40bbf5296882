import type { SecondDashboardMethods } from '../../../src/features/older-dashboards/second/backend'
import { visiblePlot } from '../../world'
import type { Handlers } from '../handlers'
import { plotDashboard } from '../plot-dashboard/plotDashboard'

export const secondDashboard: Handlers<SecondDashboardMethods> = {
  checkIfUserHasPlotAccess(plotId) {
    this.signedIn()
    try {
      return !!visiblePlot(this, plotId)
    } catch {
      return false
    }
  },

  getVPDData(plotId) {
    const { sensorId } = visiblePlot(this, plotId)
    return plotDashboard['dashboardV3.getVPDData'].call(this, sensorId)
  },
}
