/*
 * Holds the demo's legal texts and makes a page of the one that is asked for by name.
 */
import { html, page } from './page'

const documents: Record<string, [title: string, text: string]> = {
  privacy: [
    'What we do with your data',
    'What your devices measure belongs to you. We use it to advise you and show it to nobody whom you have not invited.',
  ],
  terms: ['Terms of service', 'Advice helps you decide; the decision stays yours. You may leave at any time.'],
  'care-warranty': [
    'Terms of the Kirvo Care warranty',
    'As long as Kirvo Care runs, we repair or replace a device that fails, and pay for the way there and back.',
  ],
  'limited-warranty': [
    'Terms of the limited warranty',
    'In the first year we repair what fails in use as intended. Water in an opened device is not covered.',
  ],
}

/**
 * Looks only at the record's own keys, so a name such as 'constructor' finds no inherited member.
 * An unknown name gives undefined, which leaves the answer to the caller.
 */
export function documentPage(name: string): string | undefined {
  const [title, text] = (Object.hasOwn(documents, name) && documents[name]) || []
  return title && text ? page(title, html`<p>${text}</p>`) : undefined
}
