// Type check, lint, unit and browser tests, in this order; installs what they need. With `--all` the sweep comes too,
// nothing stops at a failure, and the last line counts.
import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import path from 'node:path'
import { installPackages, root, run } from './install.mjs'

const browsers = ['/usr/bin/chromium', '/usr/bin/chromium-browser', process.env.CHROMIUM].filter(Boolean)
const fonts = '/usr/share/fonts/truetype/noto/NotoSansTamil-Regular.ttf'

function installBrowser() {
  if (browsers.some(existsSync) && existsSync(fonts)) return
  console.log('Installing Chromium and fonts …')
  const sudo = process.getuid?.() === 0 ? [] : ['sudo']
  const apt = (...args) => {
    const [command, ...rest] = [...sudo, 'apt-get', ...args]
    execFileSync(command, rest, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
  }
  apt('update', '-qq')
  apt('install', '-y', '-qq', 'chromium', 'fonts-noto-core', 'fonts-roboto-unhinted')
}

const all = process.argv.includes('--all')
const results = path.join(root, '.cache/results.json')
const playwright = ['playwright', 'test', '--reporter=list,json']

const steps = [
  ['Types', ['vue-tsc', '--noEmit', '--incremental', 'false']],
  ['Lint', ['eslint', '.']],
  ['Format', ['prettier', '--check', '--log-level', 'warn', '.']],
  ['Texts', ['tsx', 'scripts/texts/check.ts']],
  ['Lookups of texts', ['tsx', 'scripts/texts/lookups.ts']],
  ['Pictures', ['tsx', 'scripts/pictures/check.ts']],
  ['Unit tests', ['vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile.json=${results}`]],
  ['Build', ['vite', 'build', '--logLevel', 'warn']],
  ['Budgets', ['tsx', 'scripts/budgets.ts']],
  ['Browser tests', playwright],
  ...(all ? [['Missing words', ['eslint', '--config', 'scripts/lint/words.js', '--no-inline-config', 'src']]] : []),
  ...(all ? [['Sweep', [...playwright, '--config', 'sweep.config.ts']]] : []),
]

/** What a step's tests have left behind, in the words of either runner. */
function count() {
  if (!existsSync(results)) return { passed: 0, failed: 0 }
  const { stats, errors = [], numPassedTests, numFailedTests } = JSON.parse(readFileSync(results, 'utf8'))
  return stats
    ? { passed: stats.expected + stats.flaky, failed: stats.unexpected + errors.length }
    : { passed: numPassedTests, failed: numFailedTests }
}

installPackages()
installBrowser()
const total = { passed: 0, failed: 0 }
for (const [name, command] of steps) {
  console.log(`\n── ${name}`)
  rmSync(results, { force: true })
  let isFine = true
  try {
    run('npx', command, { env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: results } })
  } catch {
    isFine = false
  }
  const { passed, failed } = count()
  total.passed += passed
  total.failed += failed || Number(!isFine)
  if (!isFine && !all) break
}
console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exit(total.failed ? 1 : 0)
