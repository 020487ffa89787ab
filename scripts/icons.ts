/** Draws the files of assets/icons from the icon set, which is free to use under the MIT licence. */
import { readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { coloured, glyphs, results, tiles } from '../src/constants/glyphs'

const set = join(dirname(createRequire(import.meta.url).resolve('@phosphor-icons/core')), '..')

function shapes(original: string) {
  const weight = /-(fill|bold)$/.exec(original)?.[1] ?? 'regular'
  const svg = readFileSync(join(set, 'assets', weight, `${original}.svg`), 'utf8')
  return svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('</svg>'))
}

const write = (name: string, size: number, content: string) =>
  writeFileSync(
    `assets/icons/${name}.svg`,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">${content}</svg>\n`,
  )

const sign = (original: string, colour: string, transform = '') =>
  `<g fill="${colour}"${transform && ` transform="${transform}"`}>${shapes(original)}</g>`

for (const [name, original] of Object.entries(glyphs)) write(name, 256, sign(original, 'currentColor'))

for (const [name, [original, colour]] of Object.entries(coloured))
  write(name, 256, sign(original as string, colour as string))

for (const [name, original] of Object.entries(tiles))
  write(
    name,
    64,
    `<rect width="64" height="64" rx="20" fill="#9550ED" fill-opacity=".16"/>${sign(`${original}-fill`, '#9550ED', 'translate(12 12) scale(.15625)')}`,
  )

for (const [name, [original, colour]] of Object.entries(results))
  write(
    name,
    96,
    `<g fill="${colour}"><circle cx="48" cy="48" r="46" fill-opacity=".12"/><circle cx="48" cy="48" r="37" fill-opacity=".18"/><circle cx="48" cy="48" r="28"/></g>${sign(`${original}-bold`, '#FFFFFF', 'translate(26.4 26.4) scale(.16875)')}`,
  )
