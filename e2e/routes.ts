import { existsSync, readdirSync } from 'node:fs'
import path from 'node:path'
import type { AreaRoute, Samples } from '../src/features/routes'

const GROWER = '9000000001'
const features = path.resolve(import.meta.dirname, '../src/features')

const areas = readdirSync(features, { recursive: true, encoding: 'utf8' })
  .filter((file) => path.basename(file) === 'routes.ts' && path.dirname(file) !== '.')
  .map((file) => path.join(features, path.dirname(file)))

async function listIn<T>(area: string, file: string): Promise<T | undefined> {
  const full = path.join(area, file)
  return existsSync(full) ? ((await import(full)) as { default: T }).default : undefined
}

/** A page that shows one of these isn't empty. */
export const CONTENT = '.page-area :is(h1, h2, form, table, dl, [role=tab], li a, img, iframe)'

/**
 * Every page of the app, with an address and a visitor for which the demo has something to show; in the order of the
 * visitors.
 */
export const routes = (
  await Promise.all(
    areas.map(async (area) => {
      const listed = (await listIn<AreaRoute[]>(area, 'routes.ts'))!
      const samples = (await listIn<Samples>(area, 'samples.ts')) ?? {}
      const strays = Object.keys(samples).filter((sample) => !listed.some((route) => route.path === sample))
      if (strays.length) throw new Error(`No page has the address of these samples: ${strays.join(', ')}`)
      return listed.flatMap(({ path: route, forSignedOut }) => {
        const { at = route, as = GROWER, alsoAs = [] } = samples[route] ?? {}
        const page = { area: path.basename(area), forSignedOut, at }
        return [
          { ...page, path: route, as },
          ...alsoAs.map((other) => ({ ...page, path: `${route} for ${other}`, as: other })),
        ]
      })
    }),
  )
)
  .flat()
  .sort((a, b) => String(a.as).localeCompare(String(b.as)))
