// What each area follows live: a new one adds its line here.
export * from './account'
export * from './actions'
export * from './alarmRules'
export * from './app'
export * from './community'
export * from './developer'
export * from './diseasePestModels'
export * from './serviceSettings'
