import { create } from 'qrcode'

/** The squares of the QR code of a text, row by row. `isSturdy`: it can be read with a picture on top of its middle. */
export function squaresOf(text: string, isSturdy: boolean) {
  const { data, size } = create(text, { errorCorrectionLevel: isSturdy ? 'H' : 'M' }).modules
  return Array.from({ length: size }, (_, row) => [...data.slice(row * size, (row + 1) * size)].map(Boolean))
}
