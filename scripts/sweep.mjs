// Opens every page while its calls fail or have gaps, or those of one area: `npm run test:sweep plot-list`.
import { run } from './install.mjs'

const [area = ''] = process.argv.slice(2)
try {
  run('npx', ['playwright', 'test', '--config', 'sweep.config.ts', '--grep', `@${area}`])
} catch {
  // Playwright has said what is wrong.
  process.exitCode = 1
}
