/** What an application asks for. Of a repeated parameter the last one counts. */
export function authorizationRequest(query: string) {
  const asked = new URLSearchParams(query)
  const last = (name: string) => asked.getAll(name).at(-1) ?? ''
  return { client_id: last('client_id'), redirect_uri: last('redirect_uri'), state: last('state') }
}
