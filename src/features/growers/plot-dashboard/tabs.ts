/*
 * Decides which tabs a plot's dashboard offers and which content each one shows. `plotTabs` gives
 * the outer tabs and `currentTabs` those within Current; both pass their candidates through
 * `open`, which drops the ones whose `when` is false. Contents are wrapped once, when the module
 * loads, so every list built later refers to the same components.
 */
import type { Component } from 'vue'
import type { PlotRecord } from '@/backend'
import { DiseasePestAnalyticsWrapper, DiseasePestComponent } from '@/features/growers/crop-risk'
import { deltaTEntitlementCheck, riskDialEntitlementCheck, type Device } from '@/features/growers/plot-visit'
import { hasDevice } from '@/format'
import { hasAccess, hasEntitlement } from '@/session'
import { lazily } from '@/ui/panes/lazily'
import type { TabLabel } from '@/ui/panes/tabLabel'

export interface DashboardTab extends TabLabel {
  content: Component
  props?: Record<string, unknown>
}

type Load = () => Promise<Component>

// Pages of other areas load when their tab is first opened, and may call `useVisit()`.
const forecast = lazily(async () => (await import('../forecast')).ForecastContainer)
/**
 * Serves both the activities and the finance tab, which differ by their props.
 */
const finances = lazily(async () => (await import('../farm-finances')).KirvoFinances)
const sensorDetails = lazily(async () => (await import('./details/V3SensorDetails.vue')).default)

/** What most visits begin with is fetched while the plot is still on its way. */
const prefetched = (load: Load) => {
  // Starts the import at once; without the `catch` a failure here would be an unhandled rejection.
  load().catch(() => {}) // the tab tells when it is opened
  // `load` is handed over again rather than its promise; a module that has already been imported
  // isn't evaluated a second time.
  return lazily(load)
}

const current = prefetched(async () => (await import('./current/CurrentTab.vue')).default)
const mySensors = prefetched(async () => (await import('./current/V3MySensors.vue')).default)

/**
 * Just an explicit `false` drops an entry, so one without `when` stays.
 */
const open = (entries: (DashboardTab & { when?: boolean })[]): DashboardTab[] =>
  entries.filter(({ when }) => when !== false)

/** The tabs of the page, for this plot and this user. */
export function plotTabs(plot: PlotRecord, isOwnPlot: boolean): DashboardTab[] {
  // Activities and finance both need the user's own plot and the expense report; finance needs
  // VIEW_FINANCE as well.
  const keepsDiary = isOwnPlot && hasEntitlement('ENABLE_FARM_EXPENSE_REPORT')
  return open([
    {
      param: 'current',
      name: 'page_dashboard_v3_tab_current',
      content: current,
      when: hasDevice(plot),
    },
    { param: 'forecast', name: 'page_dashboard_v3_tab_forecast', content: forecast, when: hasDevice(plot) },
    {
      param: 'activities',
      name: 'page_dashboard_v3_tab_activities',
      content: finances,
      props: { showOnlyActivities: true, plotName: plot.name },
      when: keepsDiary,
    },
    {
      param: 'finance',
      name: 'page_dashboard_v3_tab_finance',
      content: finances,
      props: { plotName: plot.name },
      when: keepsDiary && hasAccess('VIEW_FINANCE'),
    },
  ])
}

const icon = (name: string) => `/newDashboardV3/new-delta-t/${name}-icon.svg`

/** The tabs within Current. */
export const currentTabs = (plot: PlotRecord, { sensors, deviceType }: Device): DashboardTab[] =>
  open([
    {
      param: 'my-sensors',
      name: 'page_dashboard_v3_tab_my_sensors',
      icon: icon('my-sensors'),
      content: mySensors,
    },
    {
      param: 'disease-pest',
      name: 'page_dashboard_v3_tab_disease_pest',
      icon: icon('spraying'),
      content: DiseasePestComponent,
      when: deltaTEntitlementCheck(sensors) || riskDialEntitlementCheck({ sensors, plotDetails: plot, deviceType }),
    },
    {
      param: 'disease-pest-details',
      name: 'Disease & Pest Detail',
      hidden: true,
      content: DiseasePestAnalyticsWrapper,
    },
    { param: 'sensor-details', name: '', hidden: true, content: sensorDetails },
  ])

/**
 * Lists the params of `plotTabs` whether or not a given plot shows them; a tab added or renamed
 * there has to be changed here by hand.
 */
export const PLOT_TABS = ['current', 'forecast', 'activities', 'finance']
/**
 * Includes the hidden tabs, and has to match the params in `currentTabs`.
 */
export const CURRENT_TABS = ['my-sensors', 'disease-pest', 'disease-pest-details', 'sensor-details']
