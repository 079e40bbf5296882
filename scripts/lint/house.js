import path from 'node:path'

const root = path.resolve(import.meta.dirname, '../..')
const ORDER = ['texts', 'format', 'notices', 'backend', 'session', 'phone', 'ui', 'features', 'router', 'app']

/** Where an import leads, as folders below the project: `@/ui/forms` and `../../ui/forms` are the same place. */
function target(source, file) {
  const found = /^(@|~demo)\/(.*)/.exec(source)
  if (found) return [found[1] === '@' ? 'src' : 'demo', ...found[2].split('/')]
  if (source.startsWith('.')) return path.relative(root, path.resolve(path.dirname(file), source)).split(path.sep)
  return []
}

function layerFault(source, file) {
  const [, layer, group, area] = path.relative(root, file).split(path.sep)
  const [top, other, otherGroup, otherArea, ...inside] = target(source, file)
  if (top === 'demo') return 'The client never knows the demo backend.'
  if (top !== 'src') return undefined
  if (other === 'testing') return 'The test harness is for tests.'
  if (ORDER.indexOf(other) > ORDER.indexOf(layer)) return `${layer} stands below ${other} and must not know it.`
  if (layer === 'features' && other === 'features' && (otherGroup !== group || otherArea !== area) && inside.length)
    return 'Reach another area through its index.ts.'
  if (layer === 'features' && other === 'features' && group === 'common' && ['growers', 'staff'].includes(otherGroup))
    return 'What both sides use knows neither.'
  return undefined
}

/** A rule about where imports lead; `fault` says what is wrong with one. */
const importRule = (fault) => ({
  create(context) {
    const check = ({ source }) => {
      const message = typeof source?.value === 'string' && fault(source.value, context.filename)
      if (message) context.report({ node: source, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
      TSImportType: check,
    }
  },
})

/** Each layer may import those before it, never those after it. */
const layers = importRule(layerFault)

/** The rooms of the demo's world, from the ground up; a file beside them is a room of its own. */
const FLOORS = `
  clock codes languages table jobs
  land weather store knowledge crops devices markets people diary
  framework planner models advice alarms engagement messaging help community
  valves alerts plotRecords changes samples index
`
  .trim()
  .split(/\s+/)

const floors = importRule((source, file) => {
  const roomOf = ([top, world, room = 'index']) => top === 'demo' && world === 'world' && room.replace(/\.ts$/, '')
  const from = roomOf(path.relative(root, file).split(path.sep))
  const to = roomOf(target(source, file))
  if (!from || !to) return undefined
  for (const room of [from, to]) if (!FLOORS.includes(room)) return `Give ${room} a floor in scripts/lint/house.js.`
  return FLOORS.indexOf(to) > FLOORS.indexOf(from) ? `${from} stands below ${to} and must not know it.` : undefined
})

/** Styles outside every layer would win over all that stand in one. */
const layeredStyles = {
  create(context) {
    const layer = /\/(features|gallery)\//.test(context.filename) ? 'pages' : 'components'
    const inLayer = new RegExp(`^(@layer ${layer} \\{|@import .* layer\\(${layer}\\))`)
    const parts = context.sourceCode.parserServices.getDocumentFragment?.()?.children ?? []
    return {
      Program() {
        for (const part of parts.filter(({ name }) => name === 'style')) {
          const css = part.children.map(({ value }) => value).join('')
          // Only what stands in nothing else starts its line.
          const outermost = css.replace(/\/\*[^]*?\*\//g, '').match(/^[^\s}].*/gm) ?? []
          if (!outermost.every((line) => inLayer.test(line)))
            context.report({ node: part, message: `Styles stand in @layer ${layer} { … }` })
        }
      },
    }
  },
}

/** One clock, which knows phones that show a wrong time: `now()`, `minute` and `today` of `src/format/now.ts`. */
const oneClock = {
  create(context) {
    const check = (node) => {
      if (!node.arguments.length)
        context.report({ node, message: 'What time it is say now(), minute and today of @/format.' })
    }
    const asked = { 'NewExpression[callee.name="Date"]': check, 'CallExpression[callee.name="dayjs"]': check }
    return context.sourceCode.parserServices.defineTemplateBodyVisitor?.(asked, asked) ?? asked
  },
}

export default { rules: { layers, floors, 'layered-styles': layeredStyles, 'one-clock': oneClock } }
