// Goes by the types to what the code looks up: keys that are put together, too, need a text, and its gaps need values.
import path from 'node:path'
import ts from 'typescript'
import { readSources, wholeTable } from './merge.ts'
import { readProgram } from './program.ts'

const root = path.resolve(import.meta.dirname, '../..')
const english = wholeTable(readSources(), 'en')
const keys = Object.keys(english)
/**
 * The checker answers for nodes of this one program only, so `files` must come from the same call.
 */
const { checker, files } = readProgram(root)

/** Stands for what only shows when the app runs. */
const ANYTHING = '\0'
/** In templates the compiler wraps what a script has declared. */
const LOOKUP = /^(?:\w+\.)?(?:t|localization)$|^\(?__VLS_unwrap\((?:t|localization), /
/** Plain words and codes come back as they are. */
const isKey = (text: string) => /^[a-z][^_ ]*_/.test(text)

/**
 * Every start is put before every end: [['unit_'], ['KG', 'OZ']] becomes ['unit_KG', 'unit_OZ'].
 */
const join = (parts: string[][]) =>
  parts.reduce((made, part) => made.flatMap((start) => part.map((end) => start + end)))

/**
 * A union of literals gives one outcome for each member, without null and undefined. A plain
 * `string` has no value to read and becomes ANYTHING.
 */
function byType(node: ts.Expression): string[] {
  const type = checker.getTypeAtLocation(node)
  const each = (type.isUnion() ? type.types : [type]).filter(
    ({ flags }) => !(flags & (ts.TypeFlags.Undefined | ts.TypeFlags.Null)),
  )
  return each.map((one) => (one.isStringLiteral() || one.isNumberLiteral() ? String(one.value) : ANYTHING))
}

/** All that an expression can come to. */
function outcomes(node: ts.Expression): string[] {
  // Follows the shape of the expression first, as the type of a joined string is often just
  // `string`, which would lose the parts that are known.
  if (ts.isParenthesizedExpression(node) || ts.isNonNullExpression(node)) return outcomes(node.expression)
  if (ts.isConditionalExpression(node)) return [...outcomes(node.whenTrue), ...outcomes(node.whenFalse)]
  // With `size` of type 'S' | 'L', the template `box_${size}_label` comes to `box_S_label` and
  // `box_L_label`.
  if (ts.isTemplateExpression(node))
    return join([
      [node.head.text],
      ...node.templateSpans.flatMap(({ expression, literal }) => [outcomes(expression), [literal.text]]),
    ])
  if (ts.isBinaryExpression(node)) {
    const [left, right] = [node.left, node.right].map(outcomes) as [string[], string[]]
    if (node.operatorToken.kind === ts.SyntaxKind.PlusToken) return join([left, right])
    // Either side may be the result, so both are checked.
    if (/^(\|\||\?\?)$/.test(node.operatorToken.getText())) return [...left, ...right]
  }
  return byType(node)
}

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/**
 * An unknown part matches one character or more: `unit_` followed by ANYTHING finds `unit_KG`, but
 * not `unit_` itself. The known parts are escaped, so that they match only as they stand.
 */
function textsOf(key: string): string[] {
  if (!key.includes(ANYTHING)) return key in english ? [english[key]!] : []
  const pattern = new RegExp(`^${key.split(ANYTHING).map(escaped).join('.+')}$`)
  return keys.filter((other) => pattern.test(other)).map((other) => english[other]!)
}

const gapsOf = (text: string) => [...text.matchAll(/__([A-Za-z]\w*?)__/g)].map(([, name]) => name!)

/** Undefined where only the running app knows them. */
function namesIn(params: ts.Expression | undefined): string[] | undefined {
  // No values at all is a sure answer, an empty list, so any gap in the text is then a fault.
  if (!params) return []
  const type = checker.getTypeAtLocation(params)
  // `any` and types with an index signature, such as Record<string, string>, may hold any name, so
  // nothing can be said about a missing one.
  const isOpen = type.flags & ts.TypeFlags.Any || checker.getIndexInfosOfType(type).length
  return isOpen ? undefined : checker.getPropertiesOfType(checker.getNonNullableType(type)).map(({ name }) => name)
}

function faultOf(key: string, params: ts.Expression | undefined, isFilled: boolean): string | undefined {
  if (!isKey(key)) return undefined
  const shown = key.replaceAll(ANYTHING, '…')
  const texts = textsOf(key)
  if (!texts.length) return `${shown} has no English text`
  const given = isFilled ? undefined : namesIn(params)
  const [first = [], ...others] = texts.map(gapsOf)
  // A key with an unknown part can match several texts, so a gap is reported only if all of them
  // have it. For `__a__ __b__` and `__a__` with only `a` given, the missing `b` is let through.
  const empty = given && first.find((gap) => !given.includes(gap) && others.every((gaps) => gaps.includes(gap)))
  return empty && `${shown} gets no value for __${empty}__`
}

/** A text that is handed on beside its values is filled there: `words(t(key), values)`, `{ text: t(key), params }`. */
function isFilledLater(node: ts.Node): boolean {
  // Climbs from the lookup through the expressions around it until an object literal or a call
  // that takes it as an argument decides. It stops at a function, whose result may be used
  // anywhere.
  const { parent } = node
  if (ts.isObjectLiteralExpression(parent)) return !!property(parent, 'params')
  if (ts.isCallExpression(parent) && parent.expression !== node) {
    const next = parent.arguments[parent.arguments.indexOf(node as ts.Expression) + 1]
    return !!next && !!(checker.getTypeAtLocation(next).flags & ts.TypeFlags.Object)
  }
  return (
    (ts.isExpression(parent) || ts.isPropertyAssignment(parent)) && !ts.isFunctionLike(parent) && isFilledLater(parent)
  )
}

/**
 * Sees only `name: value`; a shorthand `{ name }` or a spread gives undefined.
 */
const property = (node: ts.ObjectLiteralExpression, name: string) =>
  node.properties.find(
    (one): one is ts.PropertyAssignment => ts.isPropertyAssignment(one) && one.name.getText() === name,
  )?.initializer

/** A call of `t`, or a component that takes the key as `text-key`. */
function lookupIn(node: ts.Node): [key?: ts.Expression, params?: ts.Expression] {
  if (ts.isCallExpression(node) && LOOKUP.test(node.expression.getText())) {
    // The values are taken from the last argument after the key, whatever stands between.
    const [key, ...others] = node.arguments
    return [key, others.at(-1)]
  }
  return ts.isObjectLiteralExpression(node) ? [property(node, 'textKey'), property(node, 'params')] : []
}

/**
 * A set, as the same fault in one file would otherwise be listed for each lookup.
 */
const found = new Set<string>()
for (const file of files) {
  const visit = (node: ts.Node) => {
    const [key, params] = lookupIn(node)
    for (const outcome of key ? outcomes(key) : []) {
      // Only a call without values of its own can be filled by the code around it.
      const fault = faultOf(outcome, params, !params && isFilledLater(node))
      if (fault) found.add(`${path.relative(root, file.fileName)}: ${fault}`)
    }
    // Goes on below a lookup too, since its arguments may hold another one.
    ts.forEachChild(node, visit)
  }
  visit(file)
}
console.log(found.size ? [...found].join('\n') : 'Every text that is looked up is there, with a value for each gap.')
process.exitCode = found.size ? 1 : 0
