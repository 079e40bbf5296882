import { isPhone } from './platform'

/** Lets the user choose a file; nothing when they don't. */
export function pickFile(accept: string): Promise<File | undefined> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = accept
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]))
    input.addEventListener('cancel', () => resolve(undefined))
    input.click()
  })
}

async function share(name: string, content: Blob) {
  const [{ Directory, Filesystem }, { Share }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/share'),
  ])
  const data = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
  const { uri } = await Filesystem.writeFile({ path: name, data, directory: Directory.Cache })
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
