/** Whether an address from outside leads to the web or to a path of the app, never to a script or another scheme. */
export const isSafeAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^(https?:\/\/|\/(?![/\\]))/i.test(address)

const webAddress = /^https?:\/\/(www\.)?[-a-zA-Z0-9@:%._+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b[-a-zA-Z0-9()@:%_+.~#?&/=]*$/

/** A whole address, as somebody may type it into a form. */
export const isWebAddress = (text: string) => webAddress.test(text)

type Part = string | number | boolean | URLSearchParams | undefined

/**
 * A path of the app with its values encoded: pathTo`/farm/${farmId}/plot/${plotId}?${query}`. What it begins with is a
 * path already.
 */
export const pathTo = (texts: TemplateStringsArray, ...values: Part[]) =>
  texts.reduce((path, text, at) => {
    const value = values[at - 1] ?? ''
    return path + (path && !(value instanceof URLSearchParams) ? encodeURIComponent(value) : String(value)) + text
  })
