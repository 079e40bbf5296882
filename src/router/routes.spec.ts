import { expect, it } from 'vitest'
import type { AreaRoute } from '@/features/routes'

const areas = import.meta.glob<AreaRoute[]>('../features/*/*/routes.ts', { eager: true, import: 'default' })
const routes = Object.entries(areas).flatMap(([file, listed]) => listed.map((route) => ({ file, ...route })))

it('gives no address and no name of a page to two different ones', () => {
  const code = new Map<string, string>()
  const clashes = routes.filter(({ file, page, load }) => {
    const own = file + load
    const other = code.get(page) ?? own
    code.set(page, own)
    return other !== own
  })
  expect(clashes.map(({ page }) => page)).toEqual([])
  const paths = routes.map(({ path }) => path.replace(/:\w+/g, ':'))
  expect(paths.filter((path, at) => paths.indexOf(path) !== at)).toEqual([])
})
