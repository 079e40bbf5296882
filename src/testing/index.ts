export * from './account'
export * from './backend'
export * from './plot'
export * from './state'
