import { isPhone } from './platform'

export * from './backend'
export * from './clipboard'
export * from './files'
export * from './inAppOpen'
export * from './location'
export * from './photos'
export * from './platform'
export * from './recorder'
export * from './scanner'
export * from './storeReview'

/** Binds the app to its native shell. `takeBack` closes what lies open over the page and says whether something did. */
export async function startPhone(takeBack: () => boolean) {
  if (isPhone) (await import('./start')).start(takeBack)
}
