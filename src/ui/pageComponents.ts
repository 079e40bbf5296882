/*
 * Gathers the components that only signed-in pages need into one object, whose keys become the
 * names registry.ts registers them under once its dynamic import of this module resolves. Where
 * two of the spread groups share a key, the later one wins.
 */
import { carousel } from './carousel'
import { charts } from './charts'
import { choices } from './choices'
import { dates } from './dates'
import { dials } from './dials'
import { forms } from './forms/byName'
import ActivityLayout from './frames/ActivityLayout.vue'
import PageHead from './frames/PageHead.vue'
import { help } from './help'
import { maps } from './maps'
import { onDemand } from './onDemand'
import { richText } from './richText'
import { status } from './status'
import { uploads } from './uploads'

const EditorDialog = onDemand(() => import('./overlays/EditorDialog.vue'))

/** What only the pages of signed-in users show. */
export const pageComponents = {
  ActivityLayout,
  EditorDialog,
  PageHead,
  ...forms,
  ...choices,
  ...dates,
  ...carousel,
  ...charts,
  ...maps,
  ...richText,
  ...dials,
  ...status,
  ...uploads,
  ...help,
}
