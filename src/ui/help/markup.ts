export interface Marked {
  tag: 'b' | 'span' | 'br'
  class?: string
  children: (Marked | string)[]
}

const CLASSES = ['text-alert', 'kirvo-text', 'capitalize', 'current-session-time']
const TOKEN = /<(\/?)(b|span|br)(\s[^<>]*)?\/?>|\n/g

/**
 * The bold runs, highlights and line breaks of a text. Texts come from outside too: any other markup is plain text,
 * and of attributes only the known classes stay.
 */
export function parseMarkup(text: string, fillIn = (part: string) => part): (Marked | string)[] {
  const root: Marked = { tag: 'span', children: [] }
  const open = [root]
  const add = (child: Marked | string) => void (child !== '' && open.at(-1)!.children.push(child))

  let from = 0
  for (const token of text.matchAll(TOKEN)) {
    add(fillIn(text.slice(from, token.index)))
    from = token.index + token[0].length
    const [, closing, tag = 'br', attributes = ''] = token as unknown as [string, string, Marked['tag']?, string?]
    if (tag === 'br') add({ tag, children: [] })
    else if (closing) {
      const place = open.findLastIndex((element, depth) => depth > 0 && element.tag === tag)
      if (place > 0) open.length = place
    } else {
      const name = /\bclass=(['"])(.*?)\1/.exec(attributes)?.[2]
      const element: Marked = { tag, class: CLASSES.find((known) => known === name), children: [] }
      add(element)
      open.push(element)
    }
  }
  add(fillIn(text.slice(from)))
  return root.children
}
