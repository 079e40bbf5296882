/*
 * Gives the irrigation advice for a plot in the shape the client reads, and stores the details of
 * its drip system.
 */
import type { IrrigationMethods } from '../../../src/backend/records'
import { cropOf, irrigationAdvice, isFollowed, managedPlot, plots, visiblePlot } from '../../world'
import type { Handlers } from '../handlers'

export const irrigation: Handlers<IrrigationMethods> = {
  getV2IrrigationStatusData({ _id }) {
    const plot = visiblePlot(this, _id)
    // A plot without a crop gets an empty answer before any advice is worked out.
    if (!cropOf(plot)) return {}
    const advice = irrigationAdvice(plot)
    // The soil is still as dry as it was measured: to need no water would mean that it is moist.
    if (advice.required && isFollowed(plot, advice)) return {}
    return {
      irrigationData: {
        irrigationRequired: advice.required,
        datetime: advice.datetime,
        waterRequiredPerPlot: advice.litres,
        minutesToRunDripIrrigationForPlot: advice.minutes,
      },
      ...(advice.rainAhead > 0 && { rainfallChanceV2: { rainfall: advice.rainAhead } }),
    }
  },

  addDripDetailsToPlot(details, plotId) {
    const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = details
    // Picked by name, so that other fields the client may send don't reach the plot.
    const dripDetails = { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate }
    // A missing field becomes NaN, which isn't greater than zero, and so fails just as 0 does.
    if (!Object.values(dripDetails).every((value) => Number(value) > 0)) this.fail(400, 'drip_details_incomplete_error')
    plots.update(managedPlot(this, plotId)._id, { dripDetails })
  },
}
