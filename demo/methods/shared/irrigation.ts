import type { IrrigationMethods } from '../../../src/backend/records'
import { cropOf, followedOn, irrigationAdvice, isDoneToday, managedPlot, plots, visiblePlot } from '../../world'
import type { Handlers } from '../handlers'

export const irrigation: Handlers<IrrigationMethods> = {
  getV2IrrigationStatusData({ _id }) {
    const plot = visiblePlot(this, _id)
    if (!cropOf(plot)) return {}
    const advice = irrigationAdvice(plot)
    const isOpen = advice.required && !isDoneToday(plot, 'water', followedOn(plot, advice))
    return {
      irrigationData: {
        irrigationRequired: isOpen,
        datetime: advice.datetime,
        waterRequiredPerPlot: isOpen ? advice.litres : 0,
        minutesToRunDripIrrigationForPlot: isOpen ? advice.minutes : 0,
      },
      ...(advice.rainAhead > 0 && { rainfallChanceV2: { rainfall: advice.rainAhead } }),
    }
  },

  addDripDetailsToPlot(details, plotId) {
    const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = details
    const dripDetails = { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate }
    if (!Object.values(dripDetails).every((value) => Number(value) > 0)) this.fail(400, 'drip_details_incomplete_error')
    plots.update(managedPlot(this, plotId)._id, { dripDetails })
  },
}
