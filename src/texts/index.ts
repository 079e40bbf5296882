export * from './lookup'
export * from './cropTexts'
export * from './serverTexts'
