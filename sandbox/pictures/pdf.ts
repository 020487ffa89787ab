/** A document of one page, to be opened, shown and downloaded. */
export function pdf(title: string, lines: string[]) {
  // Parentheses delimit text in a PDF, so they and the backslash need a backslash before them: a
  // (b) becomes a \(b\). T* then moves down by the 26 points set with TL.
  const text = (line: string) => `(${line.replace(/[\\()]/g, '\\$&')}) Tj T*`
  const page = `BT /F 20 Tf 60 770 Td 26 TL ${text(title)} /F 12 Tf ${lines.map(text).join(' ')} ET`
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>',
    `<</Length ${page.length}>>stream\n${page}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  let file = '%PDF-1.4\n'
  // The table at the end needs the offset of each object, so the length is noted before the object
  // is added. Lengths count characters and PDF counts bytes, so the text must keep to characters
  // of one byte. An entry has to be exactly 20 bytes, hence the padding and the space before the
  // line break.
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj${object}endobj\n`
    return `${`${place}`.padStart(10, '0')} 00000 n \n`
  })
  // One more than the objects, for the free entry 0 that opens the table.
  const size = objects.length + 1
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`
}
