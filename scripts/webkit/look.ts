// Opens every page in WebKit, which iPhones have, and loads it anew; or those with a word in their address:
// `npm run test:webkit trends`.
import { loginToken } from '../../e2e/farm'
import { CONTENT, routes } from '../../e2e/routes'
import { openBrowser } from './browser'
import { openFarm } from './farm'

const PATIENCE = 15_000
/** Errors may follow what a page shows. */
const AFTERMATH = 300

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** What the open page still lacks. Runs there. */
function findLack(address: string, content: string) {
  const seen = [...document.querySelectorAll('.page-area *')].filter(
    (element) => element.checkVisibility() && element.getBoundingClientRect().top < innerHeight,
  )
  if (location.pathname !== new URL(address, location.href).pathname) return `leads to ${location.pathname}`
  // What the build has drawn counts once the app has taken over.
  if (!document.querySelector('#app[data-v-app]')) return 'does not start'
  if (!seen.some((element) => element.matches(content))) return 'stays empty'
  if (seen.some((element) => element.matches('.shine, [aria-busy=true]'))) return 'goes on loading'
  return null
}

async function look(word = '') {
  const chosen = routes.filter(({ path }) => path.includes(word))
  if (!chosen.length) throw new Error(`No page has "${word}" in its address.`)
  const browser = await openBrowser()
  const farm = await openFarm()

  async function signIn(mobile: string | null) {
    // No page of the app stands open there that would follow the other user.
    await browser.open(`${farm}/settings.json`)
    const token = mobile && (await loginToken(farm, mobile))
    await browser.run((given) => {
      localStorage.clear()
      if (given) localStorage.setItem('loginToken', given)
    }, token)
  }

  async function faultsAt(address: string) {
    const end = Date.now() + PATIENCE
    let lack = await browser.run(findLack, address, CONTENT)
    while (lack && Date.now() < end) {
      await wait(100)
      lack = await browser.run(findLack, address, CONTENT)
    }
    await wait(AFTERMATH)
    return [...(lack ? [lack] : []), ...(await browser.run(() => window.faults))]
  }

  let visitor: string | null | undefined
  let failed = 0
  for (const { path, at, as } of chosen) {
    process.stdout.write(`${path} `)
    if (as !== visitor) await signIn(as)
    visitor = as
    await browser.open(farm + at)
    const faults = await faultsAt(at)
    await browser.reload()
    faults.push(...(await faultsAt(at)).map((fault) => `loaded anew: ${fault}`))
    console.log([faults.length ? '✗' : '✓', ...faults].join('\n    '))
    if (faults.length) failed++
  }
  console.log(failed ? `\nPages with faults: ${failed}` : '\nNo faults')
  return !failed
}

look(process.argv[2]).then(
  (isFine) => process.exit(isFine ? 0 : 1),
  (error: Error) => {
    console.error(error.message)
    process.exit(1)
  },
)
