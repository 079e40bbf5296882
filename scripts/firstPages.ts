import type { Plugin, Rollup } from 'vite'

/** The files of some modules and of all that they import at once. */
function linksTo(modules: string[], bundle: Rollup.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const wanted = new Set(chunks.filter(({ facadeModuleId }) => modules.some((name) => facadeModuleId?.endsWith(name))))
  for (const { imports } of wanted) for (const chunk of chunks) if (imports.includes(chunk.fileName)) wanted.add(chunk)
  const styles = new Set([...wanted].flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])]))
  return [
    ...[...wanted].map(({ fileName }) => ({ rel: 'modulepreload', href: `/${fileName}` })),
    ...[...styles].map((file) => ({ rel: 'preload', as: 'style', crossOrigin: '', href: `/${file}` })),
  ]
}

/** Tells the start page by name the code of the pages that nearly everybody sees first, which its script fetches early. */
export const firstPages = (pages: Record<string, string[]>): Plugin => ({
  name: 'first-pages',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) =>
      Object.entries(pages).reduce(
        (text, [name, modules]) => text.replace(name, JSON.stringify(linksTo(modules, bundle))),
        html,
      ),
  },
})
