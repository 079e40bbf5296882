import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { texts } from './scripts/texts/plugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** Whether every visit loads a module: one that the start imports, directly or through others. */
function createStart(main: string) {
  let start: Set<string> | undefined
  return (id: string, modules: { getModuleInfo(id: string): { importedIds: string[] } | null }) => {
    if (!start) {
      start = new Set([main])
      for (const known of start) modules.getModuleInfo(known)?.importedIds.forEach((imported) => start!.add(imported))
    }
    return start.has(id)
  }
}
const atStart = createStart(folder('./src/main.ts'))

/** Only the browser tests read the routes' samples. */
const withoutSamples = (): Plugin => ({
  name: 'without-samples',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { id: /src[\\/]features[\\/][^\\/]+[\\/](routes|staffRoutes)\.ts$/ },
    handler: (code) => code.replace(/^ +sample: \{[^{}]*\},?$/gm, ''),
  },
})

export default defineConfig({
  // Pictures keep the names under which they lie in public/.
  plugins: [
    vue({ template: { transformAssetUrls: false }, features: { optionsAPI: false } }),
    texts(),
    withoutSamples(),
  ],
  resolve: { alias: { '@': folder('./src'), '~demo': folder('./demo') } },
  build: {
    target: 'es2022',
    cssMinify: true,
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      // The gates of routes load `@/session` when they are asked, so that the browser tests can read the routes.
      checks: { ineffectiveDynamicImport: false },
      output: {
        // The first load comes in few files: on a weak signal a request costs more than its bytes.
        codeSplitting: {
          groups: [
            { name: 'vue', test: /node_modules[\\/](@vue|vue|vue-router)[\\/]/ },
            { debugName: 'base', name: (id, modules) => (atStart(id, modules) ? 'base' : null) },
          ],
        },
      },
    },
  },
  test: {
    include: ['src/**/*.spec.ts', 'demo/**/*.spec.ts', 'scripts/**/*.spec.ts'],
    // A test that draws says so in its first line: `// @vitest-environment happy-dom`.
    environment: 'node',
    pool: 'threads',
    // Some tests talk over real sockets, and the machine may be busy.
    retry: process.env.CI ? 2 : 0,
    globalSetup: './scripts/texts/testTexts.ts',
    setupFiles: './src/testing/setup.ts',
  },
})
