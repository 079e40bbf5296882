// @vitest-environment jsdom
import { execFileSync } from 'node:child_process'
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { dressAndroid } from './android'
import { dressIos, KEYS } from './ios'

const TEMPLATES = path.resolve(import.meta.dirname, '../../node_modules/@capacitor/cli/assets')
const HOSTS = ['farm.example', 'fields.example']
const folder = mkdtempSync(path.join(tmpdir(), 'phone-'))
afterAll(() => rmSync(folder, { recursive: true }))

/** A project as the phone tool makes it, dressed twice: the second time changes nothing. */
function dressed(template: string, dress: (project: string, hosts: string[]) => void, add?: (project: string) => void) {
  // A fresh folder for each call, so that two tests with the same template don't meet.
  const project = mkdtempSync(path.join(folder, template))
  execFileSync('tar', ['xzf', path.join(TEMPLATES, `${template}-template.tar.gz`), '-C', project])
  // Before the first dressing, because dressIos looks for the key file while it runs.
  add?.(project)
  const read = (file: string) => readFileSync(path.join(project, file), 'utf8')
  // Base64 lets pictures be compared like texts.
  const all = () =>
    readdirSync(project, { recursive: true, withFileTypes: true, encoding: 'utf8' })
      .filter((file) => file.isFile())
      .map(({ parentPath, name }) => [name, readFileSync(path.join(parentPath, name), 'base64')])
  dress(project, HOSTS)
  const first = all()
  // A block put in twice, or a patch that no longer finds its own traces, would show here as a
  // difference.
  dress(project, HOSTS)
  expect(all()).toEqual(first)
  return { project, read }
}

/** What a property list says, each value as its text. */
function valuesOf(plist: string) {
  const document = new DOMParser().parseFromString(plist, 'text/xml')
  // Takes the keys of the outermost dict alone. A value of several lines becomes a list: an array
  // of two hosts gives two entries, a single string gives a list of one.
  return Object.fromEntries(
    [...document.querySelectorAll('plist > dict > key')].map((key) => [
      key.textContent,
      key.nextElementSibling!.textContent!.trim().split(/\s*\n\s*/),
    ]),
  )
}

test('an iOS project says why it asks, takes the links of the own hosts, knows the alarms’ actions, has an opaque icon', () => {
  const { project, read } = dressed('ios-spm', dressIos)
  const info = valuesOf(read('App/App/Info.plist'))
  for (const what of ['Camera', 'Microphone', 'PhotoLibrary', 'LocationWhenInUse'])
    expect(info[`NS${what}UsageDescription`]).toEqual([expect.stringMatching(/^To .+\.$/)])
  // An entry of the template's own: withEntries must add to the list and not replace it.
  expect(info).toHaveProperty('CFBundleIdentifier')
  // The whole content is compared, so without a key file there must be no aps-environment.
  expect(valuesOf(read('App/App/App.entitlements'))).toEqual({
    'com.apple.developer.associated-domains': HOSTS.map((host) => `applinks:${host}`),
  })
  // Four: the category's name and the titles of its three actions.
  expect(read('App/App/AppDelegate.swift').match(/snoozeRule|"6 hours"|"1 Day"|"cancel"/g)).toHaveLength(4)
  const code = read('App/App.xcodeproj/project.pbxproj')
  // One goes in front of each CODE_SIGN_STYLE line, of which the template has two.
  expect(code.match(/CODE_SIGN_ENTITLEMENTS = App\/App\.entitlements;/g)).toHaveLength(2)
  // Once where the build file is declared and once in the list of resources that are packed; with
  // one of them missing the file would not reach the app.
  expect(code.match(/PrivacyInfo\.xcprivacy in Resources \*\//g)).toHaveLength(2)
  expect(new Set(code.match(/DEPLOYMENT_TARGET = [^;]+/g))).toEqual(new Set(['DEPLOYMENT_TARGET = 17.0']))
  const icon = readFileSync(path.join(project, 'App/App/Assets.xcassets/AppIcon.appiconset/AppIcon-512@2x.png'))
  const [PALETTE, SIZE] = [3, 1024]
  // In a PNG the width stands at byte 16 and the colour type at byte 25, where 3 means a palette.
  expect([icon.readUInt32BE(16), icon[25]]).toEqual([SIZE, PALETTE])
})

test('with the key file of the message service an iOS project takes messages', () => {
  // An empty file will do, since dressIos asks whether it exists and never reads it.
  const { read } = dressed('ios-spm', dressIos, (project) => writeFileSync(path.join(project, 'App/App', KEYS), ''))
  expect(valuesOf(read('App/App/App.entitlements'))).toHaveProperty('aps-environment')
  expect(read('App/App.xcodeproj/project.pbxproj')).toContain(`${KEYS} in Resources`)
})

test('an Android project takes the links of the own hosts and leaves the keyboard its room', () => {
  const { read } = dressed('android', dressAndroid)
  const manifest = new DOMParser().parseFromString(read('app/src/main/AndroidManifest.xml'), 'text/xml')
  // Elements without the attribute drop out: the `data` element with the scheme has no host and so
  // leaves no gap in the list.
  const named = (tag: string, attribute: string) =>
    [...manifest.getElementsByTagName(tag)].flatMap((element) => element.getAttribute(attribute) ?? [])
  expect(named('data', 'android:host')).toEqual(HOSTS)
  expect(named('activity', 'android:windowSoftInputMode')).toEqual(['adjustResize'])
  expect(named('uses-permission', 'android:name')).toContain('android.permission.CAMERA')
  // The match starts at the brace of onCreate, whose next line must be the call to super. The end
  // makes sure that the class still closes on a line of its own.
  expect(read('app/src/main/java/com/getcapacitor/myapp/MainActivity.java')).toMatch(
    /\{\n.*onCreate[^]*Type\.ime\(\)[^]*\n\}\n$/,
  )
})
