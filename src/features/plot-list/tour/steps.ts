export interface TourStep {
  /** The first match is explained. */
  element: string
  message: string
  extraClass?: string
}

/** What a new grower is shown on the list, in this order. */
export const PLOT_LIST_TOUR: TourStep[] = [
  { element: '.add-plot-button', message: 'onboarding_v4_coach_marks_add_plot' },
  {
    element: '.plot-card .card-header',
    message: 'onboarding_v4_coach_marks_view_plot',
    extraClass: 'coach-mark-element-with-padding',
  },
  { element: '.plot-card .actionable-panel-container', message: 'onboarding_v4_coach_marks_view_advisory' },
  {
    element: '.plot-select-v2-container .floating-scroll-animated-div',
    message: 'onboarding_v4_coach_marks_add_activity',
  },
]
