/* Stands in for the payment gateway's web checkout: the same calls, no real money. */
const looks = `
  :host { position: fixed; inset: 0; z-index: 2147483647; display: grid; place-items: center; padding: 16px;
    background: rgb(0 0 0 / 55%); font: 16px/1.45 system-ui, sans-serif; color: #171717 }
  * { box-sizing: border-box } section { width: min(360px, 100%); padding: 20px; border-radius: 16px; background: white; display: grid; gap: 12px }
  h2 { margin: 0; font-size: 18px } p { margin: 0; color: #55606a } p[role=alert] { color: #b3261e }
  strong { font-size: 28px; color: #171717 }
  button { min-height: 48px; border: 0; border-radius: 24px; font: inherit; font-weight: 650; cursor: pointer; background: #e8eef9 }
  button:first-of-type { background: var(--theme); color: white }`

// Takes the global name and the few options that the app uses of the real checkout. Nothing is
// drawn until open is called, and each call builds a new dialog.
window.Razorpay = class {
  constructor(options) {
    this.options = options
  }

  open() {
    const { amount, name, description, order_id, prefill, theme, handler, modal } = this.options
    const host = document.createElement('div')
    host.id = 'demo-checkout'
    host.style.setProperty('--theme', theme.color)
    // The shadow root keeps the app's styles out of the dialog, and the dialog's styles out of the
    // app.
    const root = host.attachShadow({ mode: 'open' })

    // Text goes in as textContent, so names and descriptions given by the caller are shown as they
    // are and never read as markup.
    const add = (parent, tag, text, attributes = {}) => {
      const element = document.createElement(tag)
      element.textContent = text
      for (const [key, value] of Object.entries(attributes)) element.setAttribute(key, value)
      parent.append(element)
      return element
    }
    add(root, 'style', looks)
    const box = add(root, 'section', '', { role: 'dialog', 'aria-modal': 'true', 'aria-label': 'Demo checkout' })
    add(box, 'h2', name || 'Demo checkout')
    if (description) add(box, 'p', description)
    // The amount is in paise: 49900 is shown as ₹ 499.00.
    add(box, 'strong', `₹ ${(amount / 100).toFixed(2)}`)
    add(box, 'p', `${prefill.name} ${prefill.contact}`)
    const words = add(box, 'p', 'This is a demo: no money moves.', { role: 'status' })

    const button = (text, id, act) => add(box, 'button', text, { type: 'button', id }).addEventListener('click', act)
    // Runs after a payment, too, so a successful payment calls handler first and ondismiss after
    // it.
    const close = () => {
      host.remove()
      modal.ondismiss()
    }
    // Has to be the first button: the styles give that one the theme's colour, and the focus goes
    // to it at the end.
    button('Pay', 'pay', async () => {
      const answer = await fetch(`/checkout/pay/${order_id}`, { method: 'POST' })
      if (!answer.ok) return refuse()
      handler(await answer.json())
      close()
    })
    // Leaves the dialog open and tells the app nothing, so the user can try again. The role of
    // alert has screen readers announce the words, and the styles turn them red.
    const refuse = () => {
      words.setAttribute('role', 'alert')
      words.textContent = 'The bank refused the payment. Try again, or close.'
    }
    button('Let the bank refuse', 'refuse', refuse)
    button('Close', 'close', close)
    // Added to the page only when complete, and before the focus is set, as an element outside the
    // document can't take it.
    document.body.append(host)
    box.querySelector('button').focus()
  }
}
