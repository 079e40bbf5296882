import type { IncomingMessage } from 'node:http'

/** The server's address as the other end knows it. */
export const originOf = ({ headers }: IncomingMessage) => `${headers['x-forwarded-proto'] ?? 'http'}://${headers.host}`
