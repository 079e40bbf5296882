// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { cleanMarkup } from './clean'

/**
 * A fragment has no innerHTML, so it is moved into a div to be read as text.
 */
const shown = (markup: string) => {
  const box = document.createElement('div')
  box.append(cleanMarkup(markup))
  return box.innerHTML
}

// Both frames go because frameAddress finds no address for them: one has this page's own origin,
// the other no src at all.
test.each([
  ['<p onclick="x()">a<script>x()</script></p>', '<p>a</p>'],
  ['<a href="javascript:x()">a</a>', '<a>a</a>'],
  ['<a href="https://example.org/?a=1">a</a>', '<a href="https://example.org/?a=1">a</a>'],
  [`<iframe src="${location.origin}/dashboard"></iframe>`, ''],
  ['<iframe srcdoc="<script>x()</script>"></iframe>', ''],
])('%s is shown as %s', (markup, clean) => expect(shown(markup)).toBe(clean))

// The form without a scheme gets "https:" put in front, so both addresses end in the same src.
test.each(['https://video.example/embed/a', '//video.example/embed/a'])('a video at %s plays, shut in', (address) => {
  const frame = shown(`<iframe src="${address}"></iframe>`)
  expect(frame).toContain('src="https://video.example/embed/a"')
  expect(frame).toContain('sandbox="allow-scripts')
  // With noFrames the iframe tag is not allowed in the first place, and the text beside it stays.
  expect(cleanMarkup(`a<iframe src="${address}"></iframe>`, true).textContent).toBe('a')
  expect(cleanMarkup(`<iframe src="${address}"></iframe>`, true).querySelector('iframe')).toBeNull()
})
