import { isPhone } from './platform'

// What only some pages need is imported by its file, or it would come with the first page.
export * from './backend'
export * from './clipboard'
export * from './inAppOpen'
export * from './location'
export * from './platform'

/** Binds the app to its native shell. `takeBack` closes what lies open over the page and says whether something did. */
export async function startPhone(takeBack: () => boolean) {
  if (isPhone) (await import('./start')).start(takeBack)
}
