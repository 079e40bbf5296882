import { isPhone } from './platform'

/** Lets the user choose files; none when they don't. */
export function pickFiles(accept: string, multiple = true): Promise<File[]> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = accept
  input.multiple = multiple
  input.hidden = true
  // WebKit clears away a field that stands in no page while somebody chooses.
  document.body.append(input)
  const chosen = new Promise<File[]>((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]))
    input.addEventListener('cancel', () => resolve([]))
  })
  input.click()
  return chosen.finally(() => input.remove())
}

/** Lets the user choose a file; nothing when they don't. */
export const pickFile = async (accept: string): Promise<File | undefined> => (await pickFiles(accept, false))[0]

/** "data:image/jpeg;base64,…" */
export const dataUrlOf = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })

/** Puts a file where other apps of the phone can read it. */
async function store(name: string, content: Blob): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const data = await dataUrlOf(content)
  return (await Filesystem.writeFile({ path: name.replaceAll('/', '-'), data, directory: Directory.Cache })).uri
}

async function share(name: string, content: Blob) {
  const [uri, { Share }] = await Promise.all([store(name, content), import('@capacitor/share')])
  // Closing the phone's sheet without a choice is no failure.
  await Share.share({ files: [uri] }).catch(() => {})
}

/** Hands a file to the user: into the downloads, or on the phone to an app of their choice. */
export async function saveFile(name: string, content: Blob): Promise<void> {
  if (isPhone) return share(name, content)
  const link = document.createElement('a')
  link.href = URL.createObjectURL(content)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** Lets the user read a file: in the phone's own viewer, or from the browser's downloads. */
export async function openFile(name: string, content: Blob): Promise<void> {
  if (!isPhone) return saveFile(name, content)
  const [filePath, { FileOpener }] = await Promise.all([
    store(name, content),
    import('@capacitor-community/file-opener'),
  ])
  await FileOpener.open({ filePath, contentType: content.type })
}
