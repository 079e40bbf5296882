/*
 * Answers two addresses: the consent form's POST, which is checked and sent on with a new code,
 * and the sample application, which shows the code and state it receives. When access is given,
 * the browser goes from the first to the second. A result of false means that nothing was answered
 * and the request is left to whoever called.
 */
import { randomBytes } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { html, page } from '../made/page'
import { findLogin } from '../protocol/logins'
import { developerApps } from '../world'

const MOST_BYTES = 20_000
/** Stands in for the applications: they are all registered for it. */
const SAMPLE = '/oauth/sample-application'

async function readForm(request: IncomingMessage) {
  let text = ''
  for await (const part of request) {
    text += part
    // Tested after each part, so the text can exceed the limit by that part. What has come so far
    // is still parsed, and check() judges the fields found in it.
    if (text.length > MOST_BYTES) break
  }
  return new URLSearchParams(text)
}

function send(response: ServerResponse, status: number, title: string, body: { markup: string }) {
  response.writeHead(status, { 'content-type': 'text/html; charset=utf-8' }).end(page(title, body))
  return true
}

/** Where an application gets its code, if all is as it was registered; else what is wrong. */
function check(form: URLSearchParams, host: string): { to: URL } | { fault: string } {
  if (!findLogin(form.get('token') ?? '')) return { fault: 'You are not signed in any more.' }
  const application = developerApps.get(form.get('client_id') ?? '')
  if (!application) return { fault: 'Nobody has registered this application.' }
  if (application.status !== 'APPROVED') return { fault: 'This application has not been approved.' }
  const address = form.get('redirect_uri') ?? ''
  // A relative address is resolved against this host, so the bare path of the sample application
  // will do.
  const to = URL.canParse(address, host) ? new URL(address, host) : undefined
  // Origin and path are compared, the query isn't: it may stay, and code and state are set beside
  // it.
  if (to?.origin !== new URL(host).origin || to.pathname !== SAMPLE)
    return { fault: 'The application is not registered for this redirect address.' }
  if (form.get('allow') !== 'yes' || form.get('response_type') !== 'code') return { fault: 'This can’t be answered.' }
  return { to }
}

/** Answers the consent form, and stands in for an application that asked for it. */
export async function serveOauth(request: IncomingMessage, response: ServerResponse, address: string) {
  const host = `http://${request.headers.host}`
  if (address === SAMPLE) {
    const { searchParams } = new URL(request.url ?? '/', host)
    const [code, state] = ['code', 'state'].map((name) => searchParams.get(name) ?? '–')
    return send(
      response,
      200,
      'The application',
      html`<p>Code: <code>${code!}</code></p>
        <p>State: <code>${state!}</code></p>`,
    )
  }
  if (address !== '/oauth/authorize') return false
  if (request.method !== 'POST') return false
  const form = await readForm(request)
  const answer = check(form, host)
  if ('fault' in answer) return send(response, 400, 'No access was given', html`<p>${answer.fault}</p>`)
  answer.to.searchParams.set('code', randomBytes(16).toString('base64url'))
  answer.to.searchParams.set('state', form.get('state') ?? '')
  // 303 has the browser fetch the new address with GET instead of posting the form again.
  response.writeHead(303, { location: answer.to.href }).end()
  return true
}
