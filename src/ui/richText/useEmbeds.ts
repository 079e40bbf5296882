import type { Editor } from '@tiptap/core'
import { settings } from '@/backend'
import { fetchFile } from '@/limits'
import { webAddress } from '@/phone'
import { frameAddress } from './clean'
import { freePlace, goOnBelow } from './nodes'

/** An answer in the oEmbed format. */
interface Embeddable {
  type?: string
  html?: string
  url?: string
  title?: string
}

/** Of what another site gives, only its picture or a frame of its own comes into the text. */
function nodeOf({ type, html = '', url = '', title = '' }: Embeddable) {
  if (type === 'photo') return webAddress(url) && { type: 'figure', attrs: { src: url, alt: title } }
  const frame = new DOMParser().parseFromString(html, 'text/html').querySelector('iframe')
  const src = frameAddress(frame?.getAttribute('src'))
  return src ? { type: 'embed', attrs: { src, title: title || null } } : undefined
}

async function lookUp(link: string) {
  if (!settings.embedProxy) return undefined
  const address = new URL(settings.embedProxy, location.href)
  address.searchParams.set('url', link)
  try {
    const answer = await fetchFile(address)
    return answer.ok ? nodeOf((await answer.json()) as Embeddable) : undefined
  } catch {
    return undefined
  }
}

/** Puts what a link leads to in its place. A link of which nothing is known stays a link. */
export function useEmbeds(editor: () => Editor | undefined) {
  async function replace(link: string) {
    const node = await lookUp(link)
    if (!node) return
    editor()?.commands.command(({ tr, state }) => {
      let found = false
      tr.doc.descendants((part, at) => {
        const start = found ? -1 : (part.text?.indexOf(link) ?? -1)
        if (start < 0) return
        found = true
        tr.replaceRangeWith(at + start, at + start + link.length, state.schema.nodeFromJSON(node))
      })
      if (found) goOnBelow(tr)
      return found
    })
  }

  return {
    async embedLink(link: string) {
      const whole = /^[a-z]+:/i.test(link) ? link : `https://${link}`
      if (!link || !webAddress(whole)) return
      const text = editor()
      text?.chain().focus().insertContentAt(freePlace(text.state), { type: 'text', text: whole }).run()
      await replace(whole)
    },
    /** The link is there as text already when its answer comes. */
    embedPasted(event: ClipboardEvent) {
      const text = event.clipboardData?.getData('text/plain').trim() ?? ''
      if (/^https?:\/\/\S+$/.test(text)) void replace(text)
    },
  }
}
