// Type check, lint, unit and browser tests, in this order; installs what they need.
import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { installPackages, run } from './install.mjs'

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

const steps = [
  ['Types', ['vue-tsc', '--noEmit', '--incremental', 'false']],
  ['Lint', ['eslint', '.']],
  ['Format', ['prettier', '--check', '--log-level', 'warn', '.']],
  ['Texts', ['tsx', 'scripts/texts/check.ts']],
  ['Lookups of texts', ['tsx', 'scripts/texts/lookups.ts']],
  ['Pictures', ['tsx', 'scripts/pictures/check.ts']],
  ['Unit tests', ['vitest', 'run']],
  ['Build', ['vite', 'build', '--logLevel', 'warn']],
  ['Budgets', ['tsx', 'scripts/budgets.ts']],
  ['Browser tests', ['playwright', 'test']],
]

installPackages()
installBrowser()
for (const [name, command] of steps) {
  console.log(`\n── ${name}`)
  run('npx', command)
}
