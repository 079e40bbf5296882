import { onDemand } from '../onDemand'

const RichText = onDemand(() => import('./RichText.vue'))
const RichTextEditor = onDemand(() => import('./RichTextEditor.vue'))

export const richText = { RichText, RichTextEditor }
