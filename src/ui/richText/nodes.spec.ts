// @vitest-environment jsdom
import { Editor } from '@tiptap/core'
import { TableKit } from '@tiptap/extension-table'
import StarterKit from '@tiptap/starter-kit'
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { Embed, Figure, freePlace, goOnBelow } from './nodes'
import RichTextEditor from './RichTextEditor.vue'

test('a stored article survives being opened and saved', () => {
  const article = [
    '<h2>Title</h2><p>Some <strong>bold</strong> words</p>',
    '<figure><img src="https://pictures.example/a.jpg" alt="Vines"><figcaption>In <em>June</em></figcaption></figure>',
    '<iframe src="https://video.example/embed/a" title="Pruning" allowfullscreen="true"></iframe>',
  ].join('')
  // Parses the HTML into a document and writes it out again. The article above lists its
  // attributes in the order in which the nodes render them, since the match compares text. It
  // looks for a part only, so a paragraph that the editor adds at the end does no harm.
  const editor = new Editor({ extensions: [StarterKit, TableKit, Figure, Embed], content: article })
  expect(editor.getHTML()).toContain(article)
  editor.destroy()
})

test('a picture takes nothing away, and one writes on below a film', () => {
  const content = '<iframe src="https://video.example/embed/a"></iframe>'
  const editor = new Editor({ extensions: [StarterKit, TableKit, Figure, Embed], content })
  const add = (src: string) =>
    editor.commands.insertContentAt(freePlace(editor.state), { type: 'figure', attrs: { src } })
  // Selects the film itself, from 0 to 1, so `freePlace` answers 1: right behind it. Inserting
  // over the selection would replace the film.
  editor.commands.setNodeSelection(0)
  add('a.png')
  // Has to land behind the first picture. Were the place still taken from the film, b would come
  // before a.
  add('b.png')
  expect(editor.getHTML()).toMatch(/embed\/a.*a\.png.*b\.png/)

  editor.commands.setNodeSelection(0)
  editor.commands.command(({ tr }) => {
    // A picture follows the film by now, so no paragraph is added; the selection just moves off
    // the film.
    goOnBelow(tr)
    return true
  })
  editor.commands.insertContent('Words')
  expect(editor.getHTML()).toMatch(/embed\/a.*Words/)
  editor.destroy()
})

test('a tap on a text changes nothing, a letter does', async () => {
  const modelValue = '<p>Words</p><iframe src="https://video.example/embed/a"></iframe>'
  const page = mount(RichTextEditor, { props: { label: 'Text', modelValue } })
  await expect.poll(() => page.find('.tiptap').exists()).toBe(true)
  // Tiptap leaves its editor on the element that it renders into.
  const { editor } = page.get('.tiptap').element as Element & { editor: Editor }
  // Position 1 is before the W and 2 behind it, hence "Waords" below.
  editor.commands.setTextSelection(2)
  expect(page.emitted('update:modelValue')).toBeUndefined()
  editor.commands.insertContent('a')
  expect(page.emitted('update:modelValue')).toEqual([[expect.stringMatching(/^<p>Waords<.p><iframe/)]])
  page.unmount()
})
