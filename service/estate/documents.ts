/**
 * Writes a small PDF by hand, once on loading, so that planned work has a document to show. The
 * page is put together as text, and the table of byte positions at its end depends on every
 * character taking one byte.
 */
const LINES = [
  'Work instruction: maintenance of dry-type transformers',
  '1. Isolate, test for voltage, earth and tag.',
  '2. Clean the windings and insulators; check the fans.',
  '3. Tighten the terminals to the torque on the plate.',
  '4. Remove the earthing, and record the temperatures under load.',
]

/** One page of plain text as a PDF. */
function makePdf(lines: readonly string[]): Buffer {
  // Brackets and backslashes delimit or escape text in a PDF, so they get a backslash. `T*` moves
  // down by the 24 points set with `TL`.
  const text = lines.map(line => `(${line.replace(/[()\\]/g, '\\$&')}) Tj T*`).join(' ')
  const content = `BT /F1 14 Tf 24 TL 50 780 Td ${text} ET`
  // The place in this list gives an object its number, and references such as `4 0 R` rely on it.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R
       /Resources << /Font << /F1 5 0 R >> >> >>`,
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]
  let file = '%PDF-1.4\n'
  // The position is taken before the object is appended; the first is 9, right after the header.
  // Each entry must be exactly 20 bytes, hence the space before the line break.
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  // One more than the objects, for the free entry 0.
  const size = objects.length + 1
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file + table + end, 'latin1')
}

/** The document that the planned work orders come with. */
export const instruction = makePdf(LINES)
