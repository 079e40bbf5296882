/**
 * Writes a small PDF by hand: text commands become a content stream, the stream becomes one of
 * five numbered objects, and a table of their offsets closes the file. Characters are counted as
 * bytes, which holds because escaping leaves only printable ASCII.
 */
const LINE = 22
const TOP = 780

/** Only what the standard font of every reader knows. */
const escaped = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[^\x20-\x7e]/g, '')
    .replace(/[\\()]/g, '\\$&')

/** A document of one page with some lines of text, the first one large. */
export function pdf(lines: string[]): Buffer {
  const text = lines
    .map((line, at) => `BT /F1 ${at ? 12 : 20} Tf 56 ${TOP - at * LINE} Td (${escaped(line)}) Tj ET`)
    .join('\n')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, at) => {
    // The offset must be taken before the object is appended; the first is 9, the length of the
    // header.
    const place = file.length
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  // One more than the objects, for the free entry numbered 0.
  const size = objects.length + 1
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  return Buffer.from(`${file}${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`)
}
