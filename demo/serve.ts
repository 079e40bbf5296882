/*
 * Opens the demo server on `dist`, found from this module's folder and not the working directory.
 */
import path from 'node:path'
import { serveFolder } from './files'
import { createDemoServer, open } from './server'

await open(createDemoServer(serveFolder(path.resolve(import.meta.dirname, '../dist'))))
