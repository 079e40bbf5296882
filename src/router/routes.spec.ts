/*
 * Checks the addresses of all areas against each other and against the source text of the app,
 * without starting a router. A route file is found by its folder, so a new one is covered by
 * itself.
 */
import { expect, it } from 'vitest'
import type { AreaRoute } from '@/features/routes'

const areas = import.meta.glob<AreaRoute[]>('../features/*/*/routes.ts', { eager: true, import: 'default' })
const routes = Object.entries(areas).flatMap(([file, listed]) => listed.map((route) => ({ file, ...route })))

it('gives no address and no name of a page to two different ones', () => {
  const code = new Map<string, string>()
  const clashes = routes.filter(({ file, page, load }) => {
    // A page name may repeat only within one file and with the same loader, compared by its source
    // text.
    const own = file + load
    const other = code.get(page) ?? own
    code.set(page, own)
    return other !== own
  })
  expect(clashes.map(({ page }) => page)).toEqual([])
  // Names of parameters don't tell addresses apart: /plot/:id and /plot/:plot both become /plot/:
  // and clash.
  const paths = routes.map(({ path }) => path.replace(/:\w+/g, ':'))
  expect(paths.filter((path, at) => paths.indexOf(path) !== at)).toEqual([])
})

/** Paths of files and of the backend, which the app asks for and never shows. */
const NO_PAGE = /^\/(api|i18n|v2|assets|websocket)\b|\.\w+$/

it('knows every address that the code names', () => {
  const code = import.meta.glob<string>(['../**/*.{ts,vue}', '!../**/*.spec.ts', '!../{testing,texts}/**'], {
    eager: true,
    query: '?raw',
    import: 'default',
  })
  const known = routes.map(({ path }) => path.replace(/\/$/, '').split('/').slice(1))
  const begins = new Set(known.map(([first]) => first))
  // An address may be shorter than its route only where the parts left over are optional. A
  // parameter takes any segment, and a segment with an inserted value fits any part.
  const fits = (segments: string[]) =>
    known.some(
      (route) =>
        segments.length <= route.length &&
        route.every((part, at) => {
          const given = segments[at]
          if (given === undefined) return part.endsWith('?')
          return part.startsWith(':') || given.includes('${') || part === given
        }),
    )

  // For example, `/plot/${id}?tab=1` loses its query, becomes /plot/${} and is compared as the
  // segments plot and ${}. Strings whose first segment begins no route are passed over.
  const strays = Object.entries(code).flatMap(([file, text]) =>
    [...text.matchAll(/(['"`])(\/[a-z][^'"`\s]*)\1/g)]
      .map(([, , address]) => address!.replace(/[?#](?![^{]*\}).*/, '').replace(/\/$/, ''))
      .filter((address) => !NO_PAGE.test(address) && begins.has(address.split('/')[1]!))
      .filter(
        (address) =>
          !fits(
            address
              .replace(/\$\{[^}]*\}/g, '${}')
              .split('/')
              .slice(1),
          ),
      )
      .map((address) => `${file}: ${address}`),
  )
  expect(strays).toEqual([])
})
