import { createHash } from 'node:crypto'

/** Ids stay the same, whoever makes the project. */
const idOf = (name: string) => createHash('sha1').update(name).digest('hex').slice(0, 24).toUpperCase()

const before = (project: string, place: RegExp, line: string) => project.replace(place, (found) => `${line}\n${found}`)

/** Packs a file of the app's folder into the app. */
export function withResource(project: string, name: string) {
  const [file, packed] = [idOf(name), idOf(`${name} in Resources`)]
  if (project.includes(file)) return project
  const reference = `isa = PBXFileReference; lastKnownFileType = text.xml; path = "${name}"; sourceTree = "<group>";`
  const steps: [RegExp, string][] = [
    [
      /^\/\* End PBXBuildFile section/m,
      `\t\t${packed} /* ${name} in Resources */ = {isa = PBXBuildFile; fileRef = ${file} /* ${name} */; };`,
    ],
    [/^\/\* End PBXFileReference section/m, `\t\t${file} /* ${name} */ = {${reference} };`],
    [/^\t+\w{24} \/\* Info\.plist \*\/,/m, `\t\t\t\t${file} /* ${name} */,`],
    [/^\t+\w{24} \/\* Assets\.xcassets in Resources \*\/,/m, `\t\t\t\t${packed} /* ${name} in Resources */,`],
  ]
  return steps.reduce((all, [place, line]) => before(all, place, line), project)
}

/** Lets the app have what its list of entitlements names. */
export const withEntitlements = (project: string) =>
  project.includes('CODE_SIGN_ENTITLEMENTS')
    ? project
    : project.replace(/^(\t+)CODE_SIGN_STYLE = Automatic;/gm, '$1CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n$&')
