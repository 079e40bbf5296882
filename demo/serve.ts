import path from 'node:path'
import { isPage, sendFile } from './files'
import { createDemoServer, open } from './server'

const folder = path.resolve(import.meta.dirname, '../dist')

await open(
  createDemoServer(async (request, response, address) => {
    if (address !== '/' && (await sendFile(folder, address, request, response))) return
    if (isPage(address, request) && (await sendFile(folder, '/index.html', request, response))) return
    response.writeHead(404).end()
  }),
)
