/**
 * Builds HTML pages from template literals. The tag turns inserted text and numbers into character
 * references where they hold markup signs, while objects with a markup field go in as they are, so
 * the result of one template can be nested in another. The page function wraps such a body in a
 * full document and returns the bare string.
 */
const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** Markup whose inserted values are text, whatever they hold; lists are joined. */
export function html(
  parts: TemplateStringsArray,
  ...values: (string | number | { markup: string } | { markup: string }[])[]
) {
  const put = (value: (typeof values)[number]): string =>
    typeof value === 'object'
      ? [value]
          .flat()
          .map(({ markup }) => markup)
          .join('')
      : escaped(String(value))
  // Here String.raw only weaves the parts and values together.
  return { markup: String.raw({ raw: parts }, ...values.map(put)) }
}

/** A page of the demo that is none of the app's. */
export const page = (title: string, body: { markup: string }) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <style>
        body {
          max-width: 40rem;
          margin: 2rem auto;
          padding: 0 1rem;
          color: #171717;
          font:
            1.0625rem/1.5 system-ui,
            sans-serif;
        }
        h1 {
          color: #00613c;
          line-height: 1.2;
        }
        code {
          overflow-wrap: anywhere;
        }
      </style>
      <h1>${title}</h1>
      ${body}
    </html>`.markup
