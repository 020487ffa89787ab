import type { PickedFile } from './files'

/** The browser's own file, with an address that shows it. */
export const withAddress = (file: File): PickedFile => Object.assign(file, { uri: URL.createObjectURL(file) })

export const appendFile = (form: FormData, key: string, file: PickedFile) => form.append(key, file as unknown as Blob)

export const makeFile = (content: ArrayBuffer | string, name: string, type: string) =>
  withAddress(new File([content], name, { type }))

export const readBase64 = (file: PickedFile | Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(`${reader.result}`.split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file as Blob)
  })

/** Three bytes are four letters, so that pieces of this length go on from one another. */
const PIECE = 3 * 2 ** 15
export async function readPiece(file: PickedFile) {
  const pieces: Blob[] = []
  for (let start = 0; start < file.size; start += PIECE) {
    const piece = (file as unknown as File).slice(start, start + PIECE)
    pieces.push(new Blob([await readBase64(piece)]))
  }
  return new Blob(pieces)
}
export const joinTexts = (pieces: (string | Blob)[]) => new Blob(pieces)

export async function saveToDownloads({ uri, name }: PickedFile) {
  Object.assign(document.createElement('a'), { href: uri, download: name }).click()
}
