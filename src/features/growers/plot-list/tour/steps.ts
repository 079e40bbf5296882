export interface TourStep {
  /** The first match is explained. */
  element: string
  message: string
  extraClass?: string
}

const add: TourStep = { element: '.add-plot-button', message: 'onboarding_v4_coach_marks_add_plot' }
const open: TourStep = {
  element: '.plot-card .card-header',
  message: 'onboarding_v4_coach_marks_view_plot',
  extraClass: 'coach-mark-element-with-padding',
}
const advice: TourStep = {
  element: '.plot-card .actionable-panel-container',
  message: 'onboarding_v4_coach_marks_view_advisory',
}
const activity: TourStep = {
  element: '.plot-select-v2-container .floating-scroll-animated-div',
  message: 'onboarding_v4_coach_marks_add_activity',
}

/** What a new grower is shown on the list, in this order. */
export const PLOT_LIST_TOUR: TourStep[] = [add, open, advice, activity]

/** The same where the plots decide on the steps: what there is to open, and whether it advises. */
export const tourOf = (hasPlot: boolean, hasAdvice: boolean): TourStep[] =>
  hasPlot ? [add, open, ...(hasAdvice ? [advice] : []), activity] : [add]
