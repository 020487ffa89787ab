import { type HeldFile, isPicked } from '@/models/file_model'
import { joinTexts, type PickedFile, readPiece, type TextPiece } from '@/platform/files'
import { extensionOf, uniqueName } from '@/utils/file_names'

const isFile = (value: unknown): value is PickedFile =>
  typeof value === 'object' && value !== null && isPicked(value as HeldFile)

/**
 * The values as JSON, with every file as a text. The files are read one after the other, and never stand in one text:
 * a cheap phone would stop over it.
 */
export async function withFiles(values: object) {
  const files: PickedFile[] = []
  const mark = `${uniqueName()}-${Math.random()}`
  const json = JSON.stringify(values, (_, value) => (isFile(value) ? `${mark}/${files.push(value)}` : value))
  const [first = '', ...rest] = json.split(new RegExp(`${mark}/\\d+`))
  const pieces: TextPiece[] = [first]
  for (const [index, text] of rest.entries()) pieces.push(...(await textOf(files[index] as PickedFile)), text)
  return joinTexts(pieces)
}

async function textOf(file: PickedFile) {
  const extension = extensionOf(file.name)
  const kind = extension === 'pdf' ? 'application' : 'image'
  try {
    return [`data:${kind}/${extension};base64,`, await readPiece(file)]
  } catch {
    throw new Error(`${file.name} tidak dapat dibaca. Pilih kembali file itu, lalu coba lagi.`)
  }
}
