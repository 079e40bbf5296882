// Installs what is missing, builds the client and serves it together with the demo backend.
import { installPackages, run } from './install.mjs'

installPackages()
run('npx', ['vite', 'build', '--logLevel', 'warn'])
try {
  run('npx', ['tsx', 'demo/serve.ts'])
} catch {
  // It has said why.
  process.exitCode = 1
}
