/*
 * Turns a table of strings into the bytes of a spreadsheet workbook. The rows become worksheet
 * XML, which goes with four fixed parts that point to one another into an uncompressed zip archive
 * built by hand. The packer writes each file's header and content in order, gathers a matching
 * directory entry, and puts the directory and its closing record at the end.
 */
import { crc32 } from 'node:zlib'

/**
 * The ampersand goes first: the other way round, "<" would become "&lt;" and then "&amp;lt;".
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')
const XML = '<?xml version="1.0" encoding="UTF-8"?>'
const SHEET = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main'
const PARTS = 'http://schemas.openxmlformats.org/package/2006'
const OFFICE = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships'
const TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml'

/** A table that spreadsheets open. */
export function xlsx(rows: string[][]) {
  // Cells carry no reference, so their order alone sets the column, and an empty text still needs
  // its cell.
  const cells = (row: string[]) => row.map((text) => `<c t="inlineStr"><is><t>${escaped(text)}</t></is></c>`).join('')
  return zip({
    '[Content_Types].xml': `${XML}<Types xmlns="${PARTS}/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/book.xml" ContentType="${TYPE}.sheet.main+xml"/><Override PartName="/sheet.xml" ContentType="${TYPE}.worksheet+xml"/></Types>`,
    '_rels/.rels': `${XML}<Relationships xmlns="${PARTS}/relationships"><Relationship Id="r1" Type="${OFFICE}/officeDocument" Target="book.xml"/></Relationships>`,
    'book.xml': `${XML}<workbook xmlns="${SHEET}" xmlns:r="${OFFICE}"><sheets><sheet name="Daftar" sheetId="1" r:id="r1"/></sheets></workbook>`,
    '_rels/book.xml.rels': `${XML}<Relationships xmlns="${PARTS}/relationships"><Relationship Id="r1" Type="${OFFICE}/worksheet" Target="sheet.xml"/></Relationships>`,
    'sheet.xml': `${XML}<worksheet xmlns="${SHEET}"><sheetData>${rows.map((row) => `<row>${cells(row)}</row>`).join('')}</sheetData></worksheet>`,
  })
}

/** Packs texts without making them smaller. */
export function zip(files: Record<string, string>) {
  const packed: Buffer[] = []
  const listed: Buffer[] = []
  let place = 0
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text)
    // These 26 bytes serve both the local header and the directory entry. The compression method
    // stays zero, meaning stored, so both sizes are the content length.
    const about = Buffer.alloc(26)
    about.writeUInt16LE(20, 0)
    about.writeUInt32LE(crc32(content), 10)
    about.writeUInt32LE(content.length, 14)
    about.writeUInt32LE(content.length, 18)
    about.writeUInt16LE(name.length, 22)
    const end = Buffer.alloc(14)
    // Offset of this file's local header, taken before place moves past the file.
    end.writeUInt32LE(place, 10)
    const file = Buffer.concat([Buffer.from('PK\x03\x04'), about, Buffer.from(name), content])
    packed.push(file)
    listed.push(Buffer.from('PK\x01\x02\x14\x00'), about, end, Buffer.from(name))
    place += file.length
  }
  const list = Buffer.concat(listed)
  const last = Buffer.alloc(18)
  const { length } = packed
  last.writeUInt16LE(length, 4)
  last.writeUInt16LE(length, 6)
  last.writeUInt32LE(list.length, 8)
  last.writeUInt32LE(place, 12)
  return new Uint8Array(Buffer.concat([...packed, list, Buffer.from('PK\x05\x06'), last]))
}
