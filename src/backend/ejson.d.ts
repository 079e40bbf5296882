/**
 * Declares types for the ejson package; what it decodes stays unknown until a caller casts it.
 */
declare module 'ejson' {
  const EJSON: {
    addType(name: string, factory: (value: never) => unknown): void
    toJSONValue(value: unknown): unknown
    fromJSONValue(value: unknown): unknown
    equals(a: unknown, b: unknown): boolean
    clone<T>(value: T): T
  }
  export default EJSON
}
