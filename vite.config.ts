import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { texts } from './scripts/texts/plugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** What every visit loads, but for the few files that only some pages need. */
const everywhere = /[\\/]src[\\/](texts|notices|backend|session|ui[\\/](overlays|controls|frames))[\\/]/
const onDemand = /[\\/](form|validation|rules|FormGroup|InputWithValidation|ActivityLayout|EndSeasonMenu)\.(ts|vue)/

export default defineConfig({
  // Pictures keep the names under which they lie in public/.
  plugins: [vue({ template: { transformAssetUrls: false }, features: { optionsAPI: false } }), texts()],
  resolve: { alias: { '@': folder('./src'), '~demo': folder('./demo') } },
  build: {
    target: 'es2022',
    cssMinify: true,
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        // The first load comes in few files: on a weak signal a request costs more than its bytes.
        codeSplitting: {
          groups: [
            { name: 'vue', test: /node_modules[\\/](@vue|vue|vue-router)[\\/]/ },
            { name: 'base', test: (id: string) => everywhere.test(id) && !onDemand.test(id) },
          ],
        },
      },
    },
  },
  test: {
    include: ['src/**/*.spec.ts', 'demo/**/*.spec.ts', 'scripts/**/*.spec.ts'],
    environment: 'happy-dom',
    // Some tests talk over real sockets, and the machine may be busy.
    retry: process.env.CI ? 2 : 0,
    setupFiles: ['./scripts/texts/testSetup.ts'],
  },
})
