/*
 * Runs commands from the project's root folder and installs the npm packages when they are out of
 * date.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import path from 'node:path'

export const root = path.resolve(import.meta.dirname, '..')

/**
 * Waits for the command and throws when it fails, which stops the caller too. `options` come last
 * and can replace the folder or the output.
 */
export const run = (command, args, options = {}) =>
  execFileSync(command, args, { cwd: root, stdio: 'inherit', ...options })

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  // npm writes this file when it installs, so its time tells when the packages were last put in
  // place.
  const installed = path.join(root, 'node_modules/.package-lock.json')
  const lock = path.join(root, 'package-lock.json')
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return
  console.log('Installing packages …')
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])
}
