import { crc32, inflateRawSync } from 'node:zlib'

/** What is read of a sheet; who sends more has sent something else. Cells without a text don't count. */
export const MOST_ROWS = 20_000
export const MOST_COLUMNS = 100
/** Of a file when it is unpacked, and of all cells together, which may share a long text. */
const MOST_CHARACTERS = 20_000_000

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
      return (isPacked ? inflateRawSync(content, { maxOutputLength: MOST_CHARACTERS }) : content).toString('utf8')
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
/** Each tag by its name, with what it says and the text after it. */
const tagsOf = function* (xml: string) {
  for (const [, tag = '', text = ''] of xml.matchAll(/<([^<>]*)>([^<]*)/g))
    yield { name: /^\/?\w*/.exec(tag)![0], tag, text }
}

/** The texts that cells name by their place. One can stand in pieces, each with its own look. */
function sharedTexts(xml: string) {
  const texts: string[] = []
  for (const { name, text } of tagsOf(xml)) {
    if (name === 'si') texts.push('')
    else if (name === 't') texts.push((texts.pop() ?? '') + plain(text))
  }
  return texts
}

const columnOf = (letters: string) => [...letters].reduce((sum, letter) => sum * 26 + letter.charCodeAt(0) - 64, 0) - 1

/** The first sheet of a spreadsheet, row by row; throws on what is none, or too large. */
export function readSpreadsheet(bytes: Buffer): string[][] {
  const files = archive(bytes)
  const sheet = files.get('xl/worksheets/sheet1.xml')
  if (!sheet) throw new Error('This is no spreadsheet')
  const shared = sharedTexts(files.get('xl/sharedStrings.xml')?.() ?? '')
  const rows: string[][] = []
  let cells: string[] = []
  let column = 0
  let isShared = false
  let characters = 0
  for (const { name, tag, text } of tagsOf(sheet())) {
    if (name === 'row') cells = []
    else if (name === '/row' && cells.length) rows.push(Array.from(cells, (cell) => cell ?? ''))
    else if (name === 'c') {
      column = columnOf(/ r="([A-Z]{1,3})\d/.exec(tag)?.[1] ?? '')
      isShared = tag.includes('t="s"')
    } else if (name === 'v' || name === 't') {
      const value = isShared ? (shared[Number(text)] ?? '') : plain(text)
      // Long numbers are written as 8.6E+14.
      cells[column] = (cells[column] ?? '') + (/^[\d.]+E\+\d+$/.test(value) ? String(Number(value)) : value)
      characters += value.length
    }
    if (rows.length > MOST_ROWS || cells.length > MOST_COLUMNS || characters > MOST_CHARACTERS)
      throw new Error('This spreadsheet is too large')
  }
  return rows
}

const escaped = (text: string) =>
  text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`).replace(/[^\P{Cc}\t\n]/gu, '')
const letters = (column: number): string =>
  (column >= 26 ? letters(Math.floor(column / 26) - 1) : '') + String.fromCharCode(65 + (column % 26))

/** Files one after the other, not packed, and their list at the end. */
export function zip(files: Record<string, string>) {
  const parts: Buffer[] = []
  const list: Buffer[] = []
  let at = 0
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text)
    const about = Buffer.alloc(26)
    about.writeUInt16LE(20, 0)
    about.writeUInt16LE(0x21, 8)
    about.writeUInt32LE(crc32(content), 10)
    about.writeUInt32LE(content.length, 14)
    about.writeUInt32LE(content.length, 18)
    about.writeUInt16LE(name.length, 22)
    const place = Buffer.alloc(14)
    place.writeUInt32LE(at, 10)
    const part = Buffer.concat([Buffer.from('PK\x03\x04', 'latin1'), about, Buffer.from(name), content])
    parts.push(part)
    list.push(Buffer.from('PK\x01\x02\x14\0', 'latin1'), about, place, Buffer.from(name))
    at += part.length
  }
  const end = Buffer.alloc(22)
  end.write('PK\x05\x06', 'latin1')
  end.writeUInt16LE(parts.length, 8)
  end.writeUInt16LE(parts.length, 10)
  end.writeUInt32LE(Buffer.concat(list).length, 12)
  end.writeUInt32LE(at, 16)
  return Buffer.concat([...parts, ...list, end])
}

const XML = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>'
const OPEN = 'http://schemas.openxmlformats.org'
const MAIN = `${OPEN}/spreadsheetml/2006/main`
const LINKS = `${OPEN}/officeDocument/2006/relationships`
const link = (kind: string, target: string) =>
  `${XML}<Relationships xmlns="${OPEN}/package/2006/relationships"><Relationship Id="rId1" Type="${LINKS}/${kind}" Target="${target}"/></Relationships>`
const part = (name: string, type: string) =>
  `<Override PartName="/xl/${name}.xml" ContentType="application/vnd.openxmlformats-officedocument.spreadsheetml.${type}+xml"/>`

/** A spreadsheet of one sheet with these cells. */
export function writeSpreadsheet(rows: readonly (readonly string[])[]): Buffer {
  const cell = (text: string, row: number, column: number) =>
    `<c r="${letters(column)}${row + 1}" t="inlineStr"><is><t xml:space="preserve">${escaped(text)}</t></is></c>`
  const lines = rows.map(
    (cells, at) => `<row r="${at + 1}">${cells.map((text, column) => cell(text, at, column)).join('')}</row>`,
  )
  return zip({
    '[Content_Types].xml': `${XML}<Types xmlns="${OPEN}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>${part('workbook', 'sheet.main')}${part('worksheets/sheet1', 'worksheet')}</Types>`,
    '_rels/.rels': link('officeDocument', 'xl/workbook.xml'),
    'xl/workbook.xml': `${XML}<workbook xmlns="${MAIN}" xmlns:r="${LINKS}"><sheets><sheet name="Sheet1" sheetId="1" r:id="rId1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': link('worksheet', 'worksheets/sheet1.xml'),
    'xl/worksheets/sheet1.xml': `${XML}<worksheet xmlns="${MAIN}"><sheetData>${lines.join('')}</sheetData></worksheet>`,
  })
}
