/*
 * Answers with the forecast for the place of a plot and checks orders for its export. Both start
 * from `visiblePlot`, which ties the plot to the caller.
 */
import type { ForecastMethods } from '../../../src/features/growers/forecast/backend'
import { forecast as forecastOf, languageOf, noteChange, visiblePlot } from '../../world'
import type { Handlers } from '../handlers'

export const forecast: Handlers<ForecastMethods> = {
  getPlotForeCastData(plotId) {
    // The place picks the forecast, the user's language its words.
    const forecastday = forecastOf(visiblePlot(this, plotId).place, languageOf(this.signedIn()))
    return { data: { forecast: { forecastday }, calculatedDeltaT: true, calculatedVPD: true } }
  },

  /** The demo has no post office: it checks the order and mails nothing. */
  exportDailyForecastData(plotId, fileType, period) {
    const plot = visiblePlot(this, plotId)
    // Both values must be known: 'xlsx' with 'weekly' fails.
    if (!['xlsx', 'csv'].includes(fileType) || !['hourly', 'daily'].includes(period)) this.fail(400, 'Unknown file')
    if (!this.signedIn().emails?.length) this.fail('NO_EMAIL', 'page_signup_email_required_error')
    // Noted only after all checks have passed.
    noteChange(this, 'EXPORT_FORECAST_DATA', plot, { entity: { type: 'forecast', fileType, exportType: period } })
  },
}
