/** Draws the files of assets/icons from the icon set, which is free to use under the MIT licence. */
import { copyFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { glyphs } from '../src/constants/glyphs'

const set = join(dirname(createRequire(import.meta.url).resolve('@phosphor-icons/core')), '..')

for (const [name, original] of Object.entries(glyphs)) {
  const weight = /-(fill|bold|duotone)$/.exec(original)?.[1] ?? 'regular'
  copyFileSync(join(set, 'assets', weight, `${original}.svg`), `assets/icons/${name}.svg`)
}
