// Gives the native projects the app's icons, permissions and links. The phone tool runs it after each update.
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { dressAndroid } from './android'
import { dressIos } from './ios'

const root = path.resolve(process.env.CAPACITOR_ROOT_DIR ?? '.')
const { ownHosts = [] } = JSON.parse(readFileSync(path.join(root, 'public/settings.json'), 'utf8'))

if (process.env.CAPACITOR_PLATFORM_NAME === 'ios') dressIos(path.join(root, 'ios'), ownHosts)
else dressAndroid(path.join(root, 'android'), ownHosts)
console.log('The phone project has its icons, permissions and links.')
