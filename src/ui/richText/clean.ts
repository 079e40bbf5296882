import DOMPurify from 'dompurify'

const TAGS = `p br hr h1 h2 h3 h4 b strong i em u s a blockquote ul ol li table colgroup col thead tbody tr th td
  figure figcaption img iframe div span`.split(/\s+/)
const ATTRIBUTES = ['href', 'src', 'alt', 'title', 'width', 'height', 'colspan', 'rowspan', 'allowfullscreen']

/** A page of ours inside a frame could do whatever its reader may do. */
const isForeign = (address: string) =>
  URL.canParse(address) && new URL(address).protocol === 'https:' && new URL(address).origin !== location.origin

/** Formatted text as staff write it, without anything that could act. */
export function cleanMarkup(markup: string): DocumentFragment {
  const clean = DOMPurify.sanitize(markup, {
    ALLOWED_TAGS: TAGS,
    ALLOWED_ATTR: ATTRIBUTES,
    RETURN_DOM_FRAGMENT: true,
  })!
  for (const frame of clean.querySelectorAll('iframe')) {
    if (!isForeign(frame.getAttribute('src') ?? '')) frame.remove()
    else frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-popups allow-presentation')
  }
  for (const picture of clean.querySelectorAll('img')) picture.setAttribute('loading', 'lazy')
  return clean
}
