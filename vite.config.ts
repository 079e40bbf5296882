import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { drawnSignIn } from './scripts/start-page/drawnSignIn.ts'
import { firstPages } from './scripts/start-page/firstPages.ts'
import { texts } from './scripts/texts/plugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** A file of its own for some modules and all that they import, directly or through others. */
function withImports(name: string, ...paths: string[]) {
  let all: Set<string> | undefined
  return {
    debugName: name,
    name(id: string, modules: { getModuleInfo(id: string): { importedIds: string[] } | null }) {
      if (!all) {
        all = new Set(paths.map(folder))
        for (const named of all) if (!modules.getModuleInfo(named)) throw new Error(`No module ${named} for ${name}`)
        for (const known of all) modules.getModuleInfo(known)?.importedIds.forEach((imported) => all!.add(imported))
      }
      return all.has(id) ? name : null
    },
  }
}

export default defineConfig({
  // Pictures keep the names under which they lie in public/.
  plugins: [
    vue({ template: { transformAssetUrls: false }, features: { optionsAPI: false } }),
    texts(),
    firstPages({ PLOTS_PAGE: ['/PlotSelectV2.vue', '/pageComponents.ts'], SIGN_IN_PAGE: ['/SignInPage.vue'] }),
    drawnSignIn(),
  ],
  resolve: { alias: { '@': folder('./src'), '~demo': folder('./demo') } },
  build: {
    target: 'es2022',
    cssMinify: true,
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      // The gates of routes load `@/session` when they are asked, so that the browser tests can read the routes.
      checks: { ineffectiveDynamicImport: false },
      // An area's index only hands on: who takes one thing from it needs no other.
      treeshake: {
        moduleSideEffects: [{ test: /[\\/]features[\\/][^\\/]+[\\/][^\\/]+[\\/]index\.ts$/, sideEffects: false }],
      },
      output: {
        // The first load comes in few files: on a weak signal a request costs more than its bytes.
        codeSplitting: {
          groups: [
            { name: 'vue', test: /node_modules[\\/](@vue|vue|vue-router)[\\/]/ },
            withImports('base', './src/main.ts', './src/ui/useSaving.ts'),
            // What most pages need and the sign-in does not.
            withImports('format', './src/format/index.ts', './src/ui/useLoad.ts', './src/ui/sharedByPage.ts'),
            // The shared components, which come with the first page behind the sign-in.
            withImports('components', './src/ui/pageComponents.ts'),
            // The page that nearly everybody sees first.
            withImports('plots', './src/features/growers/plot-list/PlotSelectV2.vue'),
            // What all dashboards of a plot draw.
            { name: 'readings', test: /[\\/]src[\\/]ui[\\/]readings[\\/]/ },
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
    testTimeout: 20_000,
    hookTimeout: 20_000,
    retry: process.env.CI ? 1 : 0,
    globalSetup: './scripts/texts/testTexts.ts',
    setupFiles: './src/testing/setup.ts',
  },
})
