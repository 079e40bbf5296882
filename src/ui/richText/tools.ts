/*
 * Describes formatting actions as data: each entry pairs a question about the current selection
 * with the command that changes it. Both get the editor as an argument, so the list holds no state
 * of its own. The commands start from one helper, which brings the focus back to the text before
 * anything is changed.
 */
import type { Editor } from '@tiptap/core'

interface Tool {
  /** Text key. */
  name: string
  /** Outline on a field of 24 by 24. */
  icon: string
  /**
   * Answers for the selection of this moment, so it has to be asked again whenever the editor
   * changes.
   */
  isOn: (editor: Editor) => boolean
  apply: (editor: Editor) => unknown
}

/**
 * Begins a new chain on each call. Its steps gather in one transaction, and nothing happens until
 * `run()`. The focus comes first, as a click on a button may have taken it from the text.
 */
const at = (editor: Editor) => editor.chain().focus()

export const tools: Tool[] = [
  {
    name: 'editor_bold',
    icon: 'M7 5h6a3.5 3.5 0 0 1 0 7h-6l0 -7M13 12h1a3.5 3.5 0 0 1 0 7h-7v-7',
    isOn: (editor) => editor.isActive('bold'),
    apply: (editor) => at(editor).toggleBold().run(),
  },
  {
    name: 'editor_italic',
    icon: 'M11 5l6 0M7 19l6 0M14 5l-4 14',
    isOn: (editor) => editor.isActive('italic'),
    apply: (editor) => at(editor).toggleItalic().run(),
  },
  {
    name: 'editor_underline',
    icon: 'M7 5v5a5 5 0 0 0 10 0v-5M5 19h14',
    isOn: (editor) => editor.isActive('underline'),
    apply: (editor) => at(editor).toggleUnderline().run(),
  },
  {
    name: 'editor_heading_2',
    icon: 'M17 12a2 2 0 1 1 4 0c0 .591 -.417 1.318 -.816 1.858l-3.184 4.143l4 0M4 6v12M12 6v12M11 18h2M3 18h2M4 12h8M3 6h2M11 6h2',
    // Without the level, a heading of level 3 would count as on here, too.
    isOn: (editor) => editor.isActive('heading', { level: 2 }),
    apply: (editor) => at(editor).toggleHeading({ level: 2 }).run(),
  },
  {
    name: 'editor_heading_3',
    icon: 'M19 14a2 2 0 1 0 -2 -2M17 16a2 2 0 1 0 2 -2M4 6v12M12 6v12M11 18h2M3 18h2M4 12h8M3 6h2M11 6h2',
    isOn: (editor) => editor.isActive('heading', { level: 3 }),
    apply: (editor) => at(editor).toggleHeading({ level: 3 }).run(),
  },
  {
    name: 'editor_quote',
    icon: 'M6 15h15M21 19h-15M15 11h6M21 7h-6M9 9h1a1 1 0 1 1 -1 1v-2.5a2 2 0 0 1 2 -2M3 9h1a1 1 0 1 1 -1 1v-2.5a2 2 0 0 1 2 -2',
    isOn: (editor) => editor.isActive('blockquote'),
    apply: (editor) => at(editor).toggleBlockquote().run(),
  },
  {
    name: 'editor_list',
    icon: 'M9 6l11 0M9 12l11 0M9 18l11 0M5 6l0 .01M5 12l0 .01M5 18l0 .01',
    isOn: (editor) => editor.isActive('bulletList'),
    apply: (editor) => at(editor).toggleBulletList().run(),
  },
  {
    name: 'editor_numbers',
    icon: 'M11 6h9M11 12h9M12 18h8M4 16a2 2 0 1 1 4 0c0 .591 -.5 1 -1 1.5l-3 2.5h4M6 10v-6l-2 2',
    isOn: (editor) => editor.isActive('orderedList'),
    apply: (editor) => at(editor).toggleOrderedList().run(),
  },
  {
    name: 'editor_table',
    icon: 'M3 5a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-14M3 10h18M10 3v18',
    isOn: (editor) => editor.isActive('table'),
    // Inside a table this deletes the whole table with its contents. Elsewhere it inserts three
    // rows of three cells, the heading row included, which leaves two rows for the body.
    apply: (editor) =>
      editor.isActive('table')
        ? at(editor).deleteTable().run()
        : at(editor).insertTable({ rows: 3, cols: 3, withHeaderRow: true }).run(),
  },
]
