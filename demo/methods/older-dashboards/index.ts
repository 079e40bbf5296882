export * from './second'
