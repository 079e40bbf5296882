import { readdirSync } from 'node:fs'
import path from 'node:path'
import type { AreaRoute } from '../src/features/routes'

const GROWER = '9000000001'
const features = path.resolve(import.meta.dirname, '../src/features')

const areas = readdirSync(features, { recursive: true, encoding: 'utf8' }).filter((file) =>
  /^[^/\\]+[/\\](routes|staffRoutes)\.ts$/.test(file),
)

/**
 * Every page of the app, with an address and a visitor for which the demo has something to show; in the order of the
 * visitors.
 */
export const routes = (
  await Promise.all(
    areas.map(async (file) => {
      const { default: listed } = (await import(path.join(features, file))) as { default: AreaRoute[] }
      return listed.map(({ path: route, sample, forSignedOut }) => ({
        area: path.dirname(file),
        path: route,
        forSignedOut,
        at: sample?.at ?? route,
        as: sample?.as === undefined ? GROWER : sample.as,
      }))
    }),
  )
)
  .flat()
  .sort((a, b) => String(a.as).localeCompare(String(b.as)))
