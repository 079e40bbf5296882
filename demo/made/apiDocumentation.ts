/*
 * Lists the operations of the customers' API as a page, straight from the world's own list, so
 * both stay in step.
 */
import { apiOperations } from '../world'
import { html, page } from './page'

export const apiDocumentation = () =>
  page(
    'The customers’ API',
    html`<p>Send your token as <code>Authorization: Bearer …</code></p>
      <ul>
        ${apiOperations.map(
          ({ methodType, path, summary = '' }) => html`<li><code>${methodType} ${path}</code> ${summary}</li>`,
        )}
      </ul>`,
  )
