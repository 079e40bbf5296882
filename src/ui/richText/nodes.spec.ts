// @vitest-environment jsdom
import { Editor } from '@tiptap/core'
import { TableKit } from '@tiptap/extension-table'
import StarterKit from '@tiptap/starter-kit'
import { expect, test } from 'vitest'
import { Embed, Figure } from './nodes'

test('a stored article survives being opened and saved', () => {
  const article = [
    '<h2>Title</h2><p>Some <strong>bold</strong> words</p>',
    '<figure><img src="https://pictures.example/a.jpg" alt="Vines"><figcaption>In <em>June</em></figcaption></figure>',
    '<iframe src="https://video.example/embed/a" title="Pruning" allowfullscreen="true"></iframe>',
  ].join('')
  const editor = new Editor({ extensions: [StarterKit, TableKit, Figure, Embed], content: article })
  expect(editor.getHTML()).toContain(article)
  editor.destroy()
})
