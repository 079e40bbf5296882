import { readdirSync } from 'node:fs'
import path from 'node:path'
import type { AreaRoute } from '../src/features/routes'

const GROWER = '9000000001'
const features = path.resolve(import.meta.dirname, '../src/features')

const areas = readdirSync(features, { recursive: true, encoding: 'utf8' }).filter((file) =>
  /^[^/\\]+[/\\][^/\\]+[/\\]routes\.ts$/.test(file),
)

/**
 * Every page of the app, with an address and a visitor for which the demo has something to show; in the order of the
 * visitors.
 */
export const routes = (
  await Promise.all(
    areas.map(async (file) => {
      const { default: listed } = (await import(path.join(features, file))) as { default: AreaRoute[] }
      return listed.flatMap(({ path: route, sample, forSignedOut }) => {
        const page = { area: path.basename(path.dirname(file)), forSignedOut, at: sample?.at ?? route }
        const others = (sample?.alsoAs ?? []).map((as) => ({ ...page, path: `${route} for ${as}`, as }))
        return [{ ...page, path: route, as: sample?.as === undefined ? GROWER : sample.as }, ...others]
      })
    }),
  )
)
  .flat()
  .sort((a, b) => String(a.as).localeCompare(String(b.as)))
