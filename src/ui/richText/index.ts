import { onDemand } from '../onDemand'
import type RichTextType from './RichText.vue'
import type RichTextEditorType from './RichTextEditor.vue'

const RichText: typeof RichTextType = onDemand(() => import('./RichText.vue').then((part) => part.default))
const RichTextEditor: typeof RichTextEditorType = onDemand(() =>
  import('./RichTextEditor.vue').then((part) => part.default),
)

export const richText = { RichText, RichTextEditor }
