/** Whether an address from outside leads to the web or to a path of the app, never to a script or another scheme. */
export const isSafeAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^(https?:\/\/|\/(?![/\\]))/i.test(address)
