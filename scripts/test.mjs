// Checks the code, then runs the unit and the browser tests; installs what they need. With `--all` come the slow checks
// and the sweep, nothing stops at a failure, and the last line counts.
import { execFileSync, spawn } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import path from 'node:path'
import { installPackages, root, run } from './install.mjs'

/**
 * An unset CHROMIUM variable drops out here. One path that exists is enough.
 */
const browsers = ['/usr/bin/chromium', '/usr/bin/chromium-browser', process.env.CHROMIUM].filter(Boolean)
const fonts = '/usr/share/fonts/truetype/noto/NotoSansTamil-Regular.ttf'

/**
 * Returns early only when a browser and the Tamil font are both there; if either is missing, apt
 * fetches all the packages.
 */
function installBrowser() {
  if (browsers.some(existsSync) && existsSync(fonts)) return
  console.log('Installing Chromium and fonts …')
  const sudo = process.getuid?.() === 0 ? [] : ['sudo']
  // The first word of the joined list becomes the command: `apt-get update` for root, `sudo
  // apt-get update` for others. A failing exit throws, which ends the script before any check
  // runs.
  const apt = (...args) => {
    const [command, ...rest] = [...sudo, 'apt-get', ...args]
    execFileSync(command, rest, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
  }
  apt('update', '-qq')
  apt('install', '-y', '-qq', 'chromium', 'fonts-noto-core', 'fonts-roboto-unhinted')
}

const all = process.argv.includes('--all')
/**
 * Vitest and Playwright both write their report to this one path, so the steps must not run side
 * by side.
 */
const results = path.join(root, '.cache/results.json')
const playwright = ['playwright', 'test', '--reporter=list,json']

/** They only read, so they run side by side; the longest first. */
const checks = [
  ...(all
    ? [['No missing word reaches the screen', 'eslint --config scripts/lint/words.js --no-inline-config src']]
    : []),
  ['Types fit', 'vue-tsc --noEmit --incremental false'],
  ['Lint finds nothing', 'eslint .'],
  ['Every text that the code looks up is there', 'tsx scripts/texts/lookups.ts'],
  ['All files are formatted', 'prettier --check --log-level warn .'],
  ['Texts are whole in all languages', 'tsx scripts/texts/check.ts'],
  ['Every picture is there', 'tsx scripts/pictures/check.ts'],
]

const steps = [
  [
    'Unit tests',
    [
      'vitest',
      'run',
      '--reporter=default',
      '--reporter=json',
      `--outputFile.json=${results}`,
      '--reporter=./scripts/retried.ts',
    ],
  ],
  ['Build', ['vite', 'build', '--logLevel', 'warn']],
  ['What a phone has to load', ['tsx', 'scripts/budgets.ts']],
  ['Browser tests: the app against the demo backend', playwright],
  ...(all ? [['Sweep: every page while its calls fail', [...playwright, '--config', 'sweep.config.ts']]] : []),
]

const seconds = (since) => `${Math.round((Date.now() - since) / 1000)} s`

/** Says how it ended, and what it printed if it found something. */
function check([name, command]) {
  const start = Date.now()
  return new Promise((done) => {
    // The command is split at its spaces, so no argument in `checks` may hold one.
    const tool = spawn('npx', command.split(' '), { cwd: root })
    let printed = ''
    // Kept back until the end, since checks that run at once would mix their lines.
    for (const stream of [tool.stdout, tool.stderr]) stream.on('data', (text) => (printed += text))
    // `close` comes after both streams have ended, so `printed` is whole by then.
    tool.on('close', (code) => {
      console.log(`${code ? '✗' : '✓'} ${name} (${seconds(start)})${code ? `\n${printed}` : ''}`)
      done(code === 0)
    })
  })
}

async function runChecks() {
  const waiting = [...checks]
  let failed = 0
  // Each worker takes the next check as soon as it is done with one. Nothing can come between
  // looking and `shift`, so no check runs twice.
  const work = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) if (!(await check(next))) failed++
  }
  // 8 cores give 4 workers, 1 core still gives 2, and 5 cores give 2, as the half is cut off.
  await Promise.all(Array.from({ length: Math.max(2, availableParallelism() / 2) }, work))
  return failed
}

/** What a step's tests have left behind, in the words of either runner. */
function count() {
  // The step writes no report, as with the build, or broke off before it could.
  if (!existsSync(results)) return { passed: 0, failed: 0 }
  const { stats, errors = [], numPassedTests, numFailedTests } = JSON.parse(readFileSync(results, 'utf8'))
  // Only Playwright's report has `stats`. A flaky test passed on a retry and counts as passed;
  // errors outside the tests count as failures.
  return stats
    ? { passed: stats.expected + stats.flaky, failed: stats.unexpected + errors.length }
    : { passed: numPassedTests, failed: numFailedTests }
}

installPackages()
installBrowser()
const begin = Date.now()
console.log(`\n── 1 of ${steps.length + 1}: ${checks.length} checks of the code, side by side`)
const total = { passed: 0, failed: await runChecks() }
for (const [at, [name, command]] of steps.entries()) {
  if (total.failed && !all) break
  console.log(`\n── ${at + 2} of ${steps.length + 1}: ${name} (after ${seconds(begin)})`)
  // Without this, a step that writes no report would count the tests of the step before it again.
  rmSync(results, { force: true })
  let isFine = true
  try {
    run('npx', command, { env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: results } })
  } catch {
    isFine = false
  }
  const { passed, failed } = count()
  total.passed += passed
  // Three failed tests add 3, not 4; a step that fails without a counted test, such as the build,
  // adds 1.
  total.failed += failed || Number(!isFine)
}
console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exit(total.failed ? 1 : 0)
