import { Node } from '@tiptap/core'
import { NodeSelection, Selection, type EditorState, type Transaction } from '@tiptap/pm/state'
import { frameAddress } from './clean'

/** A picture with its caption. */
export const Figure = Node.create({
  name: 'figure',
  group: 'block',
  content: 'inline*',
  draggable: true,
  isolating: true,
  addAttributes: () => ({ src: { default: null }, alt: { default: null } }),
  parseHTML: () => [
    {
      tag: 'figure',
      contentElement: (figure) => figure.querySelector('figcaption') ?? document.createElement('figcaption'),
      getAttrs: (figure) => {
        const picture = figure.querySelector('img')
        return picture ? { src: picture.getAttribute('src'), alt: picture.getAttribute('alt') } : false
      },
    },
    { tag: 'img[src]' },
  ],
  renderHTML: ({ HTMLAttributes }) => ['figure', ['img', HTMLAttributes], ['figcaption', 0]],
})

/** Something of another site, for example a video. */
export const Embed = Node.create({
  name: 'embed',
  group: 'block',
  atom: true,
  draggable: true,
  addAttributes: () => ({ src: { default: null }, title: { default: null } }),
  parseHTML: () => [
    {
      tag: 'iframe[src]',
      getAttrs: (frame) => {
        const src = frameAddress(frame.getAttribute('src'))
        return src ? { src, title: frame.getAttribute('title') } : false
      },
    },
  ],
  renderHTML: ({ HTMLAttributes }) => ['iframe', { ...HTMLAttributes, allowfullscreen: 'true' }],
})

/** Where something new takes nothing away: at the cursor, or below the picture or film that it is on. */
export function freePlace({ selection: { $to, to } }: Pick<EditorState, 'selection'>): number {
  return $to.parent.type.name === 'figure' ? $to.after() : to
}

/** Lets the user write on below a film that was just put in: typing while it is selected would replace it. */
export function goOnBelow(tr: Transaction) {
  if (!(tr.selection instanceof NodeSelection)) return
  const end = tr.selection.to
  if (!tr.doc.resolve(end).nodeAfter) tr.insert(end, tr.doc.type.schema.nodes.paragraph!.create())
  tr.setSelection(Selection.near(tr.doc.resolve(end)))
}
