export * from './featureLaunch'
export * from './targeting'
