export interface Collection<Doc extends { _id: string }> {
  /** Reactive: what calls it inside a computed or a template follows the documents. */
  find(selector?: object, options?: { sort?: Record<string, 1 | -1>; limit?: number }): Doc[]
  findOne(id: string | undefined): Doc | undefined
}

export function collection<Doc extends { _id: string }>(_name: string): Collection<Doc> {
  throw new Error('being built')
}
