/**
 * Declares types for the simpleddp module; results of calls and fields of documents are unknown,
 * so callers have to narrow them before use.
 */
declare module 'simpleddp' {
  interface Subscription {
    ready(): Promise<void>
    stop(): Promise<void>
  }
  export default class SimpleDDP {
    constructor(options: { endpoint: string; SocketConstructor: unknown })
    connect(): Promise<void>
    disconnect(): Promise<void>
    subscribe(name: string, ...args: unknown[]): Subscription
    call(method: string, ...args: unknown[]): Promise<unknown>
    collection(name: string): { fetch(): Record<string, unknown>[] }
  }
}
