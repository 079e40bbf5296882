import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { texts } from './scripts/texts/plugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  // Pictures keep the names under which they lie in public/.
  plugins: [vue({ template: { transformAssetUrls: false }, features: { optionsAPI: false } }), texts()],
  resolve: { alias: { '@': folder('./src'), '~demo': folder('./demo') } },
  build: { target: 'es2022', cssMinify: true },
  test: {
    include: ['src/**/*.spec.ts', 'demo/**/*.spec.ts', 'scripts/**/*.spec.ts'],
    environment: 'happy-dom',
    setupFiles: ['./scripts/texts/testSetup.ts'],
  },
})
