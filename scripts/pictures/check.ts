/** Finds pictures that the code names but public/ lacks. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { CROPS_WITH_ICON } from '../../src/format/crops'

const root = join(import.meta.dirname, '../..')
/**
 * The group captures nothing, so that `named` keeps one group for each way of writing a name.
 */
const ending = '\\.(?:png|svg|gif|jpe?g|webp)'
const named = new RegExp(
  `'(/[^'\\s]*${ending})'|"(/[^"\\s]*${ending})"|\`(/(?:\\$\\{[^}]*\\}|[^\`$\\s])*${ending})\`|url\\((/[^)\\s]*${ending})\\)`,
  'g',
)

/** What can stand in the gap of a name that the code puts together. */
const families: Record<string, readonly (string | number)[]> = {
  '/crop-icons/*.png': [...CROPS_WITH_ICON],
  '/cropstages/crop-stage-img-*.png': Array.from({ length: 18 }, (_, n) => n + 1),
  '/battery/*.svg': [0, 10, 25, 50, 75, 100],
  '/dirIcon/*.svg': ['N', 'NE', 'E', 'ES', 'S', 'WS', 'W', 'NW'],
  '/v2/soil/*.png': [
    ...['SANDY', 'SANDY_LOAM', 'SANDY_CLAY', 'SANDY_CLAY_LOAM', 'HEAVY_CLAY'],
    ...['SILT', 'SILT_LOAM', 'SILT_CLAY', 'SILT_CLAY_LOAM'],
  ].map((soil) => `KIRVO_SOIL_${soil}`),
  '/newDashboardV3/new-delta-t/value-*.svg': ['yes', 'maybe', 'no'],
}

const present = readdirSync(join(root, 'public'), { recursive: true, encoding: 'utf8' }).map(
  (path) => '/' + path.replaceAll('\\', '/'),
)

function lacking(name: string): string[] {
  const pattern = name.replace(/\$\{[^}]*\}/g, '*')
  if (!pattern.includes('*')) return existsSync(join(root, 'public', name)) ? [] : [name]
  const family = families[pattern]
  if (family) return family.map((part) => pattern.replace('*', String(part))).filter((path) => !present.includes(path))
  // The fixed parts are escaped, and a gap takes no slash: `/a/${b}.png` fits `/a/x.png` but not
  // `/a/x/y.png`.
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^$()[\]|\\]/g, '\\$&'))
  const fits = new RegExp(`^${parts.join('[^/]*')}$`)
  return present.some((path) => fits.test(path)) ? [] : [name]
}

/**
 * Specs are left out, as they may name pictures that nobody needs. Paths stay relative to the
 * root, for reading and for the report.
 */
const sources = ['src', 'demo'].flatMap((folder) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((path) => /\.(ts|vue|css|json)$/.test(path) && !/\.spec\.ts$/.test(path))
    .map((path) => join(folder, path)),
)

let names = 0
const problems = ['index.html', ...sources].flatMap((file) =>
  [...readFileSync(join(root, file), 'utf8').matchAll(named)].flatMap((match) => {
    // Counts places, not different pictures: a name used twice counts twice.
    names++
    // The ways of writing exclude each other, so one group is filled.
    return lacking(match.slice(1).find(Boolean)!).map((name) => `${file}: ${name}`)
  }),
)

// The set drops repeats within a file. Setting the exit code, instead of leaving at once, lets the
// message be written out.
if (problems.length) {
  console.error(`Pictures that public/ lacks:\n${[...new Set(problems)].join('\n')}`)
  process.exitCode = 1
} else {
  console.log(`All pictures named in ${names} places are there.`)
}
