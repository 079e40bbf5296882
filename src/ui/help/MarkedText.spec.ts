// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import MarkedText from './MarkedText.vue'

/**
 * Vue leaves empty comments as placeholders in the markup; they are taken out so that only what a
 * reader sees is compared.
 */
const html = (text: string, params?: Record<string, string>) =>
  mount(MarkedText, { props: { text, params } }).element.innerHTML.replaceAll('<!---->', '')

// The value of `plot` carries markup and `$&`: it must come out as plain words, and `$&` must not
// act as a replacement pattern. In the last case both closing tags without an open partner vanish.
it.each([
  [
    "<span class='text-alert'>__plot__</span>\nnow",
    '<span class="text-alert">Plot &lt;b&gt;7&lt;/b&gt; $&amp;</span><br>now',
  ],
  ["until <b style='color:red' onclick='x'>__plot__</b>", 'until <b>Plot &lt;b&gt;7&lt;/b&gt; $&amp;</b>'],
  ["<span class='modal'>a</span>", '<span>a</span>'],
  [
    '<img src=x onerror=alert(1)><script>x</script>',
    '&lt;img src=x onerror=alert(1)&gt;&lt;script&gt;x&lt;/script&gt;',
  ],
  ['Example: <TOOLTIP_KEY> &amp; <b>bold', 'Example: &lt;TOOLTIP_KEY&gt; &amp;amp; <b>bold</b>'],
  ['</b>a<b>b</span>c</b>d<br/>e', 'a<b>bc</b>d<br>e'],
])('shows only known markup of %s', (text, shown) => {
  expect(html(text, { plot: 'Plot <b>7</b> $&' })).toBe(shown)
})
