import { inflateRawSync } from 'node:zlib'

const MOST_BYTES = 50_000_000

/** The files of a zip archive by name, each unpacked when it is asked for. */
function archive(bytes: Buffer) {
  const end = bytes.lastIndexOf(Buffer.from('PK\x05\x06', 'latin1'))
  const files = new Map<string, () => string>()
  if (end < 0) return files
  let at = bytes.readUInt32LE(end + 16)
  for (let count = bytes.readUInt16LE(end + 10); count > 0; count--) {
    const short = (place: number) => bytes.readUInt16LE(at + place)
    const [isPacked, size, start] = [short(10) === 8, bytes.readUInt32LE(at + 20), bytes.readUInt32LE(at + 42)]
    const nameLength = short(28)
    const name = bytes.toString('utf8', at + 46, at + 46 + nameLength)
    files.set(name, () => {
      const from = start + 30 + bytes.readUInt16LE(start + 26) + bytes.readUInt16LE(start + 28)
      const content = bytes.subarray(from, from + size)
      return (isPacked ? inflateRawSync(content, { maxOutputLength: MOST_BYTES }) : content).toString('utf8')
    })
    at += 46 + nameLength + short(30) + short(32)
  }
  return files
}

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }
const plain = (xml: string) =>
  xml.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) =>
    name ? (entities[name] ?? whole) : String.fromCodePoint(decimal ? Number(decimal) : parseInt(hex, 16)),
  )
/** A text can stand in pieces, each with its own look. */
const textIn = (xml: string) =>
  [...xml.matchAll(/<t(?: [^>]*)?>([^<]*)<\/t>/g)].map(([, text]) => plain(text!)).join('')

const columnOf = (letters: string) => [...letters].reduce((sum, letter) => sum * 26 + letter.charCodeAt(0) - 64, 0) - 1

/** The first sheet of a spreadsheet, row by row; throws on what is none. */
export function readSpreadsheet(bytes: Buffer): string[][] {
  const files = archive(bytes)
  const sheet = files.get('xl/worksheets/sheet1.xml')
  if (!sheet) throw new Error('This is no spreadsheet')
  const shared = [...(files.get('xl/sharedStrings.xml')?.() ?? '').matchAll(/<si>(.*?)<\/si>/gs)].map(([, xml]) =>
    textIn(xml!),
  )
  return [...sheet().matchAll(/<row[^>]*>(.*?)<\/row>/gs)].map(([, row]) => {
    const cells: string[] = []
    const found = row!.matchAll(/<c r="([A-Z]{1,3})\d+"([^>]*?)(?:\/>|>(.*?)<\/c>)/gs)
    for (const [, letters, kind = '', inner = ''] of found) {
      const value = /<v>([^<]*)<\/v>/.exec(inner)?.[1]
      const text = value === undefined ? textIn(inner) : kind.includes('t="s"') ? shared[Number(value)] : plain(value)
      // Long numbers are written as 8.6E+14.
      cells[columnOf(letters!)] = /^[\d.]+E\+\d+$/.test(text ?? '') ? String(Number(text)) : (text ?? '')
    }
    return Array.from(cells, (cell) => cell ?? '')
  })
}
