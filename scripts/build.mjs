// Builds the client, unless what lies in `dist` is younger than all it is made of.
import { readdirSync, statSync } from 'node:fs'
import path from 'node:path'
import { root, run } from './install.mjs'

const SOURCES = [
  'src',
  'public',
  'scripts/texts',
  'scripts/start-page',
  'index.html',
  'vite.config.ts',
  'package.json',
  'package-lock.json',
]

const changed = (file) => statSync(path.join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0

/** A folder that has lost a file has changed itself. */
const files = SOURCES.flatMap((source) => [
  source,
  ...(source.includes('.')
    ? []
    : readdirSync(path.join(root, source), { recursive: true, encoding: 'utf8' }).map((file) =>
        path.join(source, file),
      )),
])
if (files.some((file) => changed(file) > changed('dist/index.html')))
  run('npx', ['vite', 'build', '--logLevel', 'warn'])
