import type { Plugin, Rollup } from 'vite'

/** The files of some modules, which must be there by their names, and of all that they import at once, but for those that the page names itself. */
function linksTo(modules: string[], bundle: Rollup.OutputBundle, html: string) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const wanted = new Set(
    modules.flatMap((name) => {
      const found = chunks.filter(({ facadeModuleId, moduleIds }) =>
        [facadeModuleId, ...moduleIds].some((id) => id?.endsWith(name)),
      )
      if (!found.length) throw new Error(`No module ${name} for the start page`)
      return found
    }),
  )
  for (const { imports } of wanted) for (const chunk of chunks) if (imports.includes(chunk.fileName)) wanted.add(chunk)
  const styles = new Set([...wanted].flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])]))
  const missing = (file: string) => !html.includes(`"/${file}"`)
  return [
    ...[...wanted]
      .map(({ fileName }) => fileName)
      .filter(missing)
      .map((file) => ({ rel: 'modulepreload', href: `/${file}` })),
    ...[...styles].filter(missing).map((file) => ({ rel: 'preload', as: 'style', crossOrigin: '', href: `/${file}` })),
  ]
}

/**
 * The first styles stand in the page itself: nothing is drawn before them, and a request more costs most on a weak signal.
 * The link to their file stays, so that later parts of the app don't fetch it.
 */
const withStyles = (html: string, bundle: Rollup.OutputBundle) =>
  html.replace(/<link (rel="stylesheet"[^>]*href="\/([^"]+)">)/g, (link, attributes: string, name: string) => {
    const file = bundle[name]
    return file?.type === 'asset' ? `<style>${String(file.source)}</style><link disabled ${attributes}` : link
  })

/** Tells the start page by name the code of the pages that nearly everybody sees first, which its script fetches early. */
export const firstPages = (pages: Record<string, string[]>): Plugin => ({
  name: 'first-pages',
  transformIndexHtml: {
    order: 'post',
    // Without a bundle, while one develops, nothing is fetched early.
    handler: (html, { bundle }) =>
      Object.entries(pages).reduce(
        (text, [name, modules]) => text.replace(name, JSON.stringify(bundle ? linksTo(modules, bundle, html) : [])),
        withStyles(html, bundle ?? {}),
      ),
  },
})
