// Fails when a phone would have to load more script than a weak signal carries.
import fs from 'node:fs'
import path from 'node:path'
import { gzipSync } from 'node:zlib'

const dist = path.resolve(import.meta.dirname, '../dist')
const size = (file: string) => gzipSync(fs.readFileSync(path.join(dist, file))).length / 1000
const html = fs.readFileSync(path.join(dist, 'index.html'), 'utf8')
const scripts = (pattern: RegExp) => [...html.matchAll(pattern)].map((m) => m[1]!)

const entry = scripts(/<script[^>]+src="\/([^"]+)"/g)
const preloaded = scripts(/<link[^>]+modulepreload[^>]+href="\/([^"]+)"/g)
const sum = (files: string[]) => files.reduce((total, file) => total + size(file), 0)

const ENTRY_KB = 95
const PAGE_KB = 20
/** Parts that weigh more and load on demand: a new one adds its name. */
const HEAVY = ['BoundaryMap', 'EChart', 'RichTextEditor', 'leaflet-src']

const first = sum([...entry, ...preloaded])
console.log(`First load: ${first.toFixed(1)} kB gzipped (at most ${ENTRY_KB})`)
const tooLarge = fs
  .readdirSync(path.join(dist, 'assets'))
  .filter((file) => file.endsWith('.js') && !entry.includes(`assets/${file}`) && !preloaded.includes(`assets/${file}`))
  .filter((file) => !HEAVY.includes(file.replace(/-.{8}\.js$/, '')))
  .map((file) => ({ file, kb: size(`assets/${file}`) }))
  .filter(({ kb }) => kb > PAGE_KB)
for (const { file, kb } of tooLarge) console.error(`${file}: ${kb.toFixed(1)} kB gzipped (at most ${PAGE_KB})`)
if (first > ENTRY_KB || tooLarge.length) process.exit(1)
