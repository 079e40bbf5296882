export * from './toast'
export * from './loader'
export * from './topBar'
export * from './dialogs'
