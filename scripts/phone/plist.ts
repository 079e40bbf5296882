type Value = string | Value[] | { [key: string]: Value }

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

function written(value: Value, indent = ''): string {
  if (typeof value === 'string') return `${indent}<string>${escaped(value)}</string>\n`
  const inner = `${indent}\t`
  if (Array.isArray(value))
    return `${indent}<array>\n${value.map((item) => written(item, inner)).join('')}${indent}</array>\n`
  return `${indent}<dict>\n${entries(value, inner)}${indent}</dict>\n`
}

const entries = (values: Record<string, Value>, indent: string) =>
  Object.entries(values)
    .map(([key, value]) => `${indent}<key>${key}</key>\n${written(value, indent)}`)
    .join('')

/** A property list, as the phone's own tools write them. */
export const plist = (values: Record<string, Value>) =>
  `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
${written(values)}</plist>
`

/** Puts texts into a property list that there is, in place of those it has under their names. */
export function withEntries(text: string, values: Record<string, string>) {
  const others = Object.keys(values).reduce(
    (rest, key) => rest.replace(new RegExp(`[ \\t]*<key>${key}</key>\\s*<string>[^<]*</string>\\n?`), ''),
    text,
  )
  return others.replace(/<\/dict>\s*<\/plist>/, (end) => entries(values, '\t') + end)
}
