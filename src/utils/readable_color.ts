type Rgb = [red: number, green: number, blue: number]

/** Reads "#D32F2F" and "rgb(211, 47, 47)". */
function rgbOf(color: string): Rgb | undefined {
  const [, ...hex] = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? []
  const [, ...plain] = /^rgba?\( *(\d+) *,? *(\d+) *,? *(\d+) *(?:[,/] *[\d.]+%? *)?\)$/i.exec(color) ?? []
  const parts = hex.length ? hex.map((part) => Number.parseInt(part, 16)) : plain.map(Number)
  return parts.length === 3 && parts.every((part) => part <= 255) ? (parts as Rgb) : undefined
}

/** Black, white and the greys beside them, which pasted texts bring along, are no choice: each theme has its own. */
export function chosenColor(color: string) {
  const parts = rgbOf(color)
  if (!parts) return
  const [least, most] = [Math.min(...parts), Math.max(...parts)]
  return most - least < 24 && (most < 80 || least > 200) ? undefined : color
}

function brightness(parts: Rgb) {
  const [red, green, blue] = parts.map((part) => (part / 255) ** 2.2) as Rgb
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

const READABLE = 4.5

function contrast(one: Rgb, other: Rgb) {
  const [dark, light] = [brightness(one), brightness(other)].sort((a, b) => a - b) as [number, number]
  return (light + 0.05) / (dark + 0.05)
}

/** The colour, made lighter or darker until it can be read on the background. */
export function readableOn(background: string, color: string) {
  const [ground, parts] = [rgbOf(background), rgbOf(color)]
  if (!ground || !parts) return color
  const end = brightness(ground) < 0.18 ? 255 : 0
  let mixed = parts
  for (let step = 1; step <= 10 && contrast(mixed, ground) < READABLE; step++)
    mixed = parts.map((part) => Math.round(part + ((end - part) * step) / 10)) as Rgb
  return `#${mixed.map((part) => part.toString(16).padStart(2, '0')).join('')}`
}
