// Installs what is missing, builds the client and serves it together with the demo backend.
import { installPackages, run } from './install.mjs'

installPackages()
run('npx', ['vite', 'build', '--logLevel', 'warn'])
run('npx', ['tsx', 'demo/serve.ts'])
