/** Lines for a native file: in front of the first match, indented by so many spaces. */
export type Block = [place: RegExp, indent: number, lines: string[]]

/** Puts lines of the app's own into a native file, between comments; a second run replaces those of the first. */
export function withBlocks(text: string, [before, after]: [string, string?], blocks: Block[]) {
  const sign = (word: string) => [before, `the app: ${word}`, after].filter(Boolean).join(' ')
  const clean = text.replace(new RegExp(`[ \\t]*${sign('begin')}[\\s\\S]*?${sign('end')}\\n`, 'g'), '')
  return blocks.reduce((all, [place, indent, lines]) => {
    if (!lines.length) return all
    const block = [sign('begin'), ...lines, sign('end')].map((line) => `${' '.repeat(indent)}${line}`.trimEnd() + '\n')
    return all.replace(place, (found) => block.join('') + found)
  }, clean)
}
