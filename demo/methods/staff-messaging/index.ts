export * from './featureLaunch'
export * from './notifications'
export * from './targeting'
export * from './tooltips'
