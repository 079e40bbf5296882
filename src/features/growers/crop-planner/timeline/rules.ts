/** The planner has three generations; what they do differently stands here. */
export interface Rules {
  /** Kinds that head one card with everything of their day. */
  grouped: readonly string[]
  /** Kinds that the progress leaves out. */
  uncounted: readonly string[]
  sprays: readonly string[]
  irrigation: string
  /** Whether growth stages come from the crop's table or from what each entry says. */
  stages: 'table' | 'entries'
  /** Forecasts promise no more than they can know. */
  capsRain: 'always' | 'by date' | 'never'
  /** What lies ahead stays hidden until one asks for it. */
  hidesFuture: boolean
  /** Asking for more reveals everything up to the first entry that is too far ahead. */
  stopsAtLimit: boolean
  methods: {
    get: 'getCurrentPlanner' | 'getCurrentPlannerV2'
    visit: 'updatePlannerVisitation' | 'updatePlannerVisitationV2'
    mark: 'markActivityAsComplete' | 'markActivityAsCompleteV2'
    unmark: 'markActivityAsIncomplete' | 'markActivityAsIncompleteV2'
  }
}

const FORECASTS = ['RAINFALL_CHANCE', 'RAINFALL_CHANCE_V2', 'RADAR_FORECAST', 'NOWCASTING_ALERT'] as const
export const SPRAY = 'KIRVO_DYNAMIC_SPRAY'
export const HEALTH_IMAGE = 'PLOT_HEALTH_IMAGE'

const PREDICTIONS = ['DISEASE_PREDICTION', 'PEST_PREDICTION']
const UNCOUNTED = ['RAINFALL_CHANCE', 'RAINFALL_CHANCE_V2', 'RADAR_FORECAST']

const firstFramework = {
  sprays: PREDICTIONS,
  irrigation: 'SMART_IRRIGATION',
  hidesFuture: true,
  methods: {
    get: 'getCurrentPlanner',
    visit: 'updatePlannerVisitation',
    mark: 'markActivityAsComplete',
    unmark: 'markActivityAsIncomplete',
  },
} as const

export const generations = {
  first: {
    ...firstFramework,
    grouped: ['RAINFALL_CHANCE'],
    uncounted: ['RAINFALL_CHANCE'],
    stages: 'entries',
    capsRain: 'never',
    stopsAtLimit: false,
  },
  second: {
    ...firstFramework,
    grouped: FORECASTS,
    uncounted: UNCOUNTED,
    stages: 'table',
    capsRain: 'by date',
    stopsAtLimit: true,
  },
  v2: {
    grouped: FORECASTS,
    uncounted: UNCOUNTED,
    sprays: ['PEST_PREDICTION_V2'],
    irrigation: 'SMART_IRRIGATION_V2',
    stages: 'table',
    capsRain: 'always',
    hidesFuture: false,
    stopsAtLimit: false,
    methods: {
      get: 'getCurrentPlannerV2',
      visit: 'updatePlannerVisitationV2',
      mark: 'markActivityAsCompleteV2',
      unmark: 'markActivityAsIncompleteV2',
    },
  },
} satisfies Record<string, Rules>

export type Generation = keyof typeof generations

const byRoute: Record<string, Generation> = { 'crop-planner': 'first', 'crop-planner-vue-v2': 'v2' }
export const generationOf = (route: string): Generation => byRoute[route] ?? 'second'
