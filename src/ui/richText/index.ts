/*
 * Hands out the display and the editor of rich text as components whose modules load by dynamic
 * import.
 */
import { fieldOnDemand } from '../fieldOnDemand'
import { onDemand } from '../onDemand'

const RichText = onDemand(() => import('./RichText.vue'))
const RichTextEditor = fieldOnDemand(() => import('./RichTextEditor.vue'), '307px')

export const richText = { RichText, RichTextEditor }
