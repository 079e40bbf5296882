// @vitest-environment node
import { expect, test } from 'vitest'
import { readCsv } from './csv'
import { readSpreadsheet, writeSpreadsheet, zip } from './spreadsheet'

const sheet = (rows: string, texts = '') =>
  zip({ 'xl/worksheets/sheet1.xml': `<sheetData>${rows}</sheetData>`, 'xl/sharedStrings.xml': `<sst>${texts}</sst>` })
const table = (rows: number, columns: number) => Array.from({ length: rows }, () => Array<string>(columns).fill('1'))
const csv = (rows: string[][]) => Buffer.from(rows.map((row) => row.join(';')).join('\n'))

// Only two rows come back, as rows 2 and 3 hold no text. XFD1 has only a look; were it counted,
// its column would be far beyond the 100 allowed.
test('a sheet is read as office programs write it: with texts in pieces, long numbers, and looks of empty cells', () => {
  const rows = `
    <row r="1"><c r="A1" s="1" t="s"><v>1</v></c><c r="C1"><f>A1*2</f><v>8.6E+14</v></c><c r="XFD1" s="3"/></row>
    <row r="2" s="3"/><row r="3"><c r="A3" s="3"/></row>
    <row r="4"><c r="B4" t="inlineStr"><is><t>x &lt; y</t></is></c></row>`
  // The empty first text still takes place 0, so the 1 in A1 means the second, joined from "IM "
  // and "EI".
  const texts = '<si/><si><r><t xml:space="preserve">IM </t></r><r><rPr><b/></rPr><t>EI</t></r></si>'
  expect(readSpreadsheet(sheet(rows, texts))).toEqual([
    ['IM EI', '', '860000000000000'],
    ['', 'x < y'],
  ])
})

test('the largest table is read, and more than that refused', () => {
  expect(readCsv(csv(table(20_000, 2)))).toHaveLength(20_000)
  expect(readSpreadsheet(writeSpreadsheet(table(20_000, 2)))).toHaveLength(20_000)
  const long = `<si><t>${'x'.repeat(100_000)}</t></si>`
  // The file itself stays small, but 300 cells sharing 100,000 characters make 30,000,000, above
  // the limit of 20,000,000 for all cells together.
  const repeated = '<row><c r="A1" t="s"><v>0</v></c></row>'.repeat(300)
  expect(() => readSpreadsheet(sheet(repeated, long))).toThrow('too large')
  // One row or one column more than allowed.
  for (const rows of [table(20_001, 1), table(2, 101)]) {
    expect(() => readSpreadsheet(writeSpreadsheet(rows))).toThrow('too large')
    expect(() => readCsv(csv(rows))).toThrow('too large')
  }
})

test.each(['<row>', '<row', '<row><c r="A1">', '<row><c r="A1"><t '])(
  'rows that never end hold nobody up: %s',
  (open) => {
    const start = performance.now()
    // A tag's pattern stops at the next "<", so each unclosed start costs little, however many
    // follow.
    readSpreadsheet(sheet(open.repeat(100_000)))
    expect(performance.now() - start).toBeLessThan(2000)
  },
)
