import { crops } from './crops/crops'
import { devices } from './devices/devices'
import { activities } from './diary/activities'
import { farms } from './land/farms'
import { plots } from './land/plots'
import { customers } from './people/customers'
import { users } from './people/users'
import './samples'
import { items, lots, stockUses } from './store/lots'
import { irrigations } from './weather/ground'

/**
 * The demo's farms. Every answer follows from these tables and one simulated weather, so that all pages agree.
 * Look a row up with `world.plots.get(id)`, change single fields with `world.plots.update(id, { … })`, and what
 * touches several rows with the functions of ./changes.
 */
export const world = { users, customers, farms, plots, crops, devices, irrigations, activities, items, lots, stockUses }

// Days and hours on the farms' clocks, names as they stand in identifiers, the languages of growers.
export * from './clock'
export * from './codes'
export * from './languages'
export { Table } from './table'

// Farms and their plots, places and soils.
export * from './land/farms'
export * from './land/places'
export * from './land/plots'
export * from './land/regions'
export * from './land/satellite'
export * from './land/soils'

// One simulated weather, past and ahead, and the water that it leaves in the ground.
export * from './weather/evapotranspiration'
export * from './weather/forecast'
export * from './weather/ground'
export * from './weather/rain'
export * from './weather/spray'
export * from './weather/weather'

// What farms have in store and what became of it.
export * from './store/lots'
export * from './store/uses'

// What staff have sent, and whose crop it is about.
export * from './knowledge/fertilizers'
export * from './knowledge/inForce'
export * from './knowledge/parses'

// What can grow and what does: kinds, seasons, stages, degree days, chilling, names in each language.
export * from './crops/chilling'
export * from './crops/cropConfigurations'
export * from './crops/cropNames'
export * from './crops/crops'
export * from './crops/cropTexts'
export * from './crops/growth'
export * from './crops/propertySetChanges'
export * from './crops/propertySets'
export * from './crops/riskModels'
export * from './crops/seasons'
export * from './crops/stages'

// Devices and what they have measured, as far as they have reported.
export * from './devices/devices'
export * from './devices/flaws'
export * from './devices/kinds'
export * from './devices/messages'
export * from './devices/readings'
export * from './devices/records'
export * from './devices/stock'

// What crops fetch.
export * from './markets/markets'

// Users, customers, what they may do and have bought: ownPlot(this, id), visiblePlot(this, id), ownPlots(user) …
export * from './people/access'
export * from './people/administration'
export * from './people/apiAccess'
export * from './people/applications'
export * from './people/audits'
export * from './people/billing'
export * from './people/catalogues'
export * from './people/customerLogs'
export * from './people/customers'
export * from './people/entitlements'
export * from './people/notices'
export * from './people/rights'
export * from './people/transactions'
export * from './people/users'
export * from './people/weeklyReports'

// What was done on the plots, at what cost.
export * from './diary/actions'
export * from './diary/activities'
export * from './diary/plotDiary'
export * from './diary/seasonOfEntry'
export * from './diary/shares'

// What staff keep of the second crop framework.
export * from './framework/crops'
export * from './framework/icons'
export * from './framework/jobs'
export * from './framework/water'

// What there is to do in a season, and when.
export * from './planner/done'
export * from './planner/frameworkPlanners'
export * from './planner/planners'
export * from './planner/seasonPlan'
export * from './planner/tasks'

// Disease and pest models: how weather makes a risk, which run where and since when, what staff keep of them.
export * from './models/looks'
export * from './models/monitoring'
export * from './models/ofPlots'
export * from './models/periods'
export * from './models/pestModels'
export * from './models/risk'
export * from './models/sprayConfigs'
export * from './models/stagePests'
export * from './models/tracking'

// What follows for the grower.
export * from './advice/advisories'
export * from './advice/configurationFiles'
export * from './advice/dryPoint'
export * from './advice/helpItems'
export * from './advice/irrigation'
export * from './advice/irrigationTexts'
export * from './advice/moistureTexts'
export * from './advice/products'
export * from './advice/ranges'
export * from './advice/seasonAdvice'
export * from './advice/todo'

// What growers want to be told of.
export * from './alarms/alarms'
export * from './alarms/conditions'

// What they are shown and asked by itself.
export * from './engagement/prompts'
export * from './engagement/questions'

// What staff tell growers, and whom they mean.
export * from './messaging/announcements'
export * from './messaging/featureAlerts'
export * from './messaging/notifications'
export * from './messaging/targeting'

// What growers ask the help desk, and what there is to read.
export * from './help/articles'
export * from './help/audience'
export * from './help/conversations'
export * from './help/issues'
export * from './help/tickets'

// What growers share, sell and ask for.
export * from './community/deviceEnquiries'
export * from './community/feed'
export * from './community/freshListings'
export * from './community/surveys'

// Outside controllers that open and close valves.
export * from './valves/systems'
export * from './valves/valves'

// What users are told, and what they have seen of it.
export * from './alerts/alerts'
export * from './alerts/ofPlots'

// Plots and farms as the client gets them.
export * from './plotRecords'

// createFarm, createPlot, attachDevice, plantCrop, endSeason, sharePlot …
export * from './changes'
