/*
 * Serves help items: whether one is switched on, and its texts in the language of the signed-in
 * user. An unknown identifier gives undefined in both cases.
 */
import type { HelpMethods } from '../../../src/ui/help/backend'
import { helpItemOf, helpTextOf, languageOf } from '../../world'
import type { Handlers } from '../handlers'

export const help: Handlers<HelpMethods> = {
  getTooltipDetailsFromIdentifier(identifier) {
    this.signedIn()
    const item = helpItemOf(identifier)
    return item && { status: item.status === 'ON' ? 'ON' : 'OFF' }
  },

  getLocalizedTooltipDetails(identifier) {
    const language = languageOf(this.signedIn())
    const item = helpItemOf(identifier)
    // Ends the call for an unknown item as well, because undefined differs from 'ON'; the lines
    // below count on an item.
    if (item?.status !== 'ON') return undefined
    const text = (key?: string) => {
      const value = helpTextOf(key, language)
      // A text that is missing or empty gives undefined, not an object around nothing.
      return value ? { value } : undefined
    }
    const { videos, primaryCTALinks, secondaryCTALinks } = item
    return {
      titleKey: text(item.title),
      descriptionKey: text(item.description),
      primaryCTAKey: text(item.primaryCTA),
      secondaryCTAKey: text(item.secondaryCTA),
      ...(videos && { videos }),
      ...(primaryCTALinks && { primaryCTALinks }),
      ...(secondaryCTALinks && { secondaryCTALinks }),
    }
  },

  setTooltipMetrics() {
    this.signedIn()
  },
}
