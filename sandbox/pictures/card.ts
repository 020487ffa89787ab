/*
 * Draws QR codes and membership cards and encodes them as PNG files without an image library. A
 * canvas holds one palette index per dot; boxes are the only thing that writes to it, and discs,
 * letters and codes are made of boxes. Later drawing covers earlier drawing, so the order of calls
 * decides what is seen. At the end the dots are packed into a PNG with the same palette.
 */
import { crc32, deflateSync } from 'node:zlib'
import { create } from 'qrcode'

/**
 * The order matters: a dot stores the place of its colour in this list, and the palette of the PNG
 * is written in the same order. White has to stay first, since a new canvas is filled with zeros.
 */
const colours = {
  white: [255, 255, 255],
  black: [34, 28, 40],
  purple: [149, 80, 237],
  pale: [243, 236, 253],
  grey: [119, 119, 119],
}
type Colour = keyof typeof colours
const names = Object.keys(colours) as Colour[]

/** Letters of five by seven dots: a character for each line of dots. */
const letters = Object.fromEntries(
  `Aehhvhhh Buhhuhhu Cehggghe Duhhhhhu Evgguggv Fvgguggg Gehgnhhf Hhhhvhhh Ie44444e J72222ic Khikokih Lggggggv Mhrllhhh
  Nhpljhhh Oehhhhhe Puhhuggg Qehhhlid Ruhhukih Sfgge11u Tv444444 Uhhhhhhe Vhhhhha4 Whhhllrh Xhha4ahh Yhha4444 Zv1248gv
  0ehjlphe 14c4444e 2eh1248v 3v2421he 426aiv22 5vgu11he 668guhhe 7v124888 8ehhehhe 9ehhf12c .00000cc -000e000 /11248gg`
    .split(/\s+/)
    .map((glyph) => [glyph[0], [...glyph.slice(1)].map((line) => Number.parseInt(line, 32))]),
)

/** A picture of few colours, drawn dot by dot: phones and scanners read it like a photo. */
class Canvas {
  /**
   * One byte per dot, line after line: the dot at x, y is at y * width + x.
   */
  private readonly dots: Uint8Array

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.dots = new Uint8Array(width * height)
  }

  box(x: number, y: number, width: number, height: number, colour: Colour) {
    for (let line = y; line < y + height; line++) {
      // Nothing is cut off at the right edge: a box that sticks out there runs on into the start
      // of the next line, so callers must keep within the width.
      this.dots.fill(names.indexOf(colour), line * this.width + x, line * this.width + x + width)
    }
  }
  disc(x: number, y: number, radius: number, colour: Colour) {
    for (let line = -radius; line <= radius; line++) {
      const half = Math.round(Math.sqrt(radius ** 2 - line ** 2))
      this.box(x - half, y + line, half * 2, 1, colour)
    }
  }
  text(text: string, x: number, y: number, size: number, colour: Colour) {
    for (const [place, letter] of [...text.toUpperCase()].entries()) {
      // A character without a glyph, such as a space, draws nothing but still takes up its place.
      for (const [line, dots] of (letters[letter] ?? []).entries()) {
        for (let dot = 0; dot < 5; dot++) {
          // The highest of five bits is the leftmost dot: 17 is 10001 and sets the first and the
          // last. Letters are six dots apart, five for the glyph and one for the gap, so 18 pixels
          // at size 3.
          if (dots & (16 >> dot)) this.box(x + (place * 6 + dot) * size, y + line * size, size, size, colour)
        }
      }
    }
  }
  code(text: string, x: number, y: number, width: number) {
    const { data, size } = create(text, { errorCorrectionLevel: 'M' }).modules
    // Rounded down so that every module has the same whole size: 33 modules in 400 pixels get 12
    // each, and the code is 396 wide.
    const dot = Math.floor(width / size)
    for (const [index, isDark] of data.entries()) {
      if (isDark) this.box(x + (index % size) * dot, y + Math.floor(index / size) * dot, dot, dot, 'black')
    }
  }

  png() {
    const chunk = (type: string, data: Uint8Array) => {
      // The checksum covers the type and the data, but the length counts the data alone.
      const body = Buffer.concat([Buffer.from(type), data])
      const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)]
      length.writeUInt32BE(data.length)
      sum.writeUInt32BE(crc32(body))
      return Buffer.concat([length, body, sum])
    }
    const header = Buffer.alloc(13)
    header.writeUInt32BE(this.width)
    header.writeUInt32BE(this.height, 4)
    // Eight bits per dot, as an index into the palette. The three bytes after these stay 0 for the
    // standard compression, filtering and no interlacing.
    header.set([8, 3], 8)
    // PNG wants a filter byte before each line, hence the extra column. It stays 0, which means
    // that the dots follow as they are.
    const lines = Buffer.alloc((this.width + 1) * this.height)
    for (let line = 0; line < this.height; line++) {
      lines.set(this.dots.subarray(line * this.width, (line + 1) * this.width), line * (this.width + 1) + 1)
    }
    return Buffer.concat([
      Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
      chunk('IHDR', header),
      chunk('PLTE', Uint8Array.from(Object.values(colours).flat())),
      chunk('IDAT', deflateSync(lines)),
      chunk('IEND', Buffer.alloc(0)),
    ])
  }
}

export function qrCode(text: string) {
  const canvas = new Canvas(480, 480)
  // The margin of 40 stays white, because scanners need a quiet zone around the code.
  canvas.code(text, 40, 40, 400)
  return canvas.png()
}

/** A membership card as it is printed, with the code that the app scans. */
export function card(title: string, lines: string[], code: string) {
  const canvas = new Canvas(860, 540)
  canvas.box(0, 0, 860, 110, 'purple')
  canvas.text(title, 40, 36, 5, 'white')
  canvas.box(0, 500, 860, 40, 'purple')
  canvas.box(40, 150, 180, 230, 'pale')
  canvas.disc(130, 235, 45, 'purple')
  canvas.disc(130, 372, 70, 'purple')
  // Cuts the lower disc off at 380, so that it looks like shoulders in a frame. It must come after
  // the disc, which reaches down to 442, and before the text, which starts at 400.
  canvas.box(40, 380, 180, 70, 'white')
  for (const [index, line] of lines.entries()) {
    canvas.text(line, 40, 400 + index * 32, 3, index ? 'grey' : 'black')
  }
  canvas.code(code, 500, 140, 330)
  return canvas.png()
}
