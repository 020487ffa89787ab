/*
 * Builds a Word document as a zip of three XML parts: the content types, the relationship that
 * names letter.xml as the main document, and the letter itself. The part's name must agree in all
 * three places. In the text, ampersands are escaped before angle brackets, or the ampersand of a
 * fresh &lt; would be escaped again.
 */
import { zip } from './xlsx'

const XML = '<?xml version="1.0" encoding="UTF-8"?>'
/**
 * These addresses are names that a reader compares as text, so they must stay exactly as they are;
 * nothing is fetched from them.
 */
const PARTS = 'http://schemas.openxmlformats.org/package/2006'
const OFFICE = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships'
const TYPE = 'application/vnd.openxmlformats-officedocument.wordprocessingml'

/** A letter of one line, to be edited. */
export const docx = (text: string) =>
  zip({
    '[Content_Types].xml': `${XML}<Types xmlns="${PARTS}/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/letter.xml" ContentType="${TYPE}.document.main+xml"/></Types>`,
    '_rels/.rels': `${XML}<Relationships xmlns="${PARTS}/relationships"><Relationship Id="r1" Type="${OFFICE}/officeDocument" Target="letter.xml"/></Relationships>`,
    'letter.xml': `${XML}<w:document xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main"><w:body><w:p><w:r><w:t>${text.replace(/&/g, '&amp;').replace(/</g, '&lt;')}</w:t></w:r></w:p></w:body></w:document>`,
  })
