import { execFileSync } from 'node:child_process'
import { openFarm } from './farm'

/** Before all tests: a fresh build, and the farm that those share which change nothing. */
export default async function start() {
  if (process.env.E2E_PORT) {
    process.env.SHARED_FARM = `http://localhost:${process.env.E2E_PORT}`
    return undefined
  }
  execFileSync(process.execPath, ['scripts/build.mjs'], { stdio: 'inherit' })
  const farm = await openFarm()
  process.env.SHARED_FARM = farm.address
  return farm.close
}
