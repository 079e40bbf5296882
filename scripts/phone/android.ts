/*
 * Dresses an Android project in place: dressAndroid patches the manifest and the main activity as
 * text, then draws icons and splash pictures into the resources. The patches go in as marked
 * blocks that replace their forerunners, and pictures are written over, so it can run again on the
 * same project. The project must exist already, since its manifest, folders and old splash
 * pictures are read first.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { at, C, svg } from '../pictures/svg'
import { logos, mark } from '../pictures/tables/illustrations'
import { withBlocks } from './blocks'
import { centred, draw, drawSplash } from './drawing'
import { patchManifest } from './manifest'

/**
 * Pixels for one dp: a launcher icon of 48 dp is 72 pixels wide in hdpi and 192 in xxxhdpi.
 */
const DENSITIES = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 }

function drawIcons(resources: string) {
  const tile = logos['/square-logo.png']!
  const round = svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${C.brandInk}"/>${at(12, 12, 0.75, mark)}`)
  for (const [density, scale] of Object.entries(DENSITIES)) {
    const folder = path.join(resources, `mipmap-${density}`)
    draw(path.join(folder, 'ic_launcher.png'), tile, 48 * scale)
    draw(path.join(folder, 'ic_launcher_round.png'), round, 48 * scale)
    // Launchers cut the rim off this layer, so the mark takes 0.62 of the 108 dp, about 67.
    draw(path.join(folder, 'ic_launcher_foreground.png'), centred(108, 0.62), 108 * scale)
    draw(path.join(resources, `drawable-${density}`, 'notif.png'), centred(24, 1.1), 24 * scale)
  }
  writeFileSync(
    path.join(resources, 'values/ic_launcher_background.xml'),
    `<?xml version="1.0" encoding="utf-8"?>\n<resources>\n    <color name="ic_launcher_background">${C.brandInk}</color>\n</resources>\n`,
  )
}

/**
 * Replaces splash pictures that are there and adds none, because drawSplash reads the size from
 * the old file. Folders that drawIcons made may hold notif.png alone, hence the look inside.
 */
function drawSplashes(resources: string) {
  for (const folder of readdirSync(resources).filter((name) => name.startsWith('drawable')))
    if (readdirSync(path.join(resources, folder)).includes('splash.png'))
      drawSplash(path.join(resources, folder, 'splash.png'))
}

/** Since Android 15 an app lies under the phone's bars and keyboard: the page gets the room between them. */
const room = `@Override
protected void onCreate(android.os.Bundle savedInstanceState) {
    super.onCreate(savedInstanceState);
    ViewCompat.setOnApplyWindowInsetsListener(findViewById(android.R.id.content), (view, insets) -> {
        var taken = insets.getInsets(Type.systemBars() | Type.displayCutout() | Type.ime());
        view.setPadding(taken.left, taken.top, taken.right, taken.bottom);
        return WindowInsetsCompat.CONSUMED;
    });
}`

const imports = ['ViewCompat', 'WindowInsetsCompat', 'WindowInsetsCompat.Type'].map(
  (name) => `import androidx.core.view.${name};`,
)

/**
 * The empty class is opened first, so that its closing brace starts a line where `/^}/m` finds it.
 * On a second run there is no `{}` left to open.
 */
const patchActivity = (code: string) =>
  withBlocks(
    code.replace('BridgeActivity {}', 'BridgeActivity {\n}'),
    ['//'],
    [
      [/^public class/m, 0, imports],
      [/^}/m, 4, room.split('\n')],
    ],
  )

/** Icons, splash, permissions and links for the project in a folder. */
export function dressAndroid(project: string, hosts: string[]) {
  const main = path.join(project, 'app/src/main')
  const rewrite = (file: string, patch: (text: string) => string) =>
    writeFileSync(path.join(main, file), patch(readFileSync(path.join(main, file), 'utf8')))
  rewrite('AndroidManifest.xml', (manifest) => patchManifest(manifest, hosts))
  // The activity lies in folders named after the app's package, so it is looked for at any depth.
  const [activity] = readdirSync(path.join(main, 'java'), { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('MainActivity.java'),
  )
  if (activity) rewrite(path.join('java', activity), patchActivity)
  drawIcons(path.join(main, 'res'))
  drawSplashes(path.join(main, 'res'))
}
