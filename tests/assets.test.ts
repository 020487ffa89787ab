import { readdirSync, readFileSync, statSync } from 'node:fs'
import { expect, test } from 'vitest'
import { DirectoryAsset } from '@/constants/directory_asset'
import { coloured, glyphs, results, tiles } from '@/constants/glyphs'
import { BeritaType } from '@/constants/type/berita_type'
import { welcomeImgList } from '@/utils/constant'

const drawn = [glyphs, tiles, results, coloured].flatMap((table) => Object.keys(table))
const named = [
  ...Object.values(DirectoryAsset),
  ...drawn.map((name) => `assets/icons/${name}.svg`),
  ...welcomeImgList,
  ...['warrior', 'hero', 'legend'].map((level) => `assets/images/scout_${level}.png`),
]
const folders = ['icons', 'images', 'sounds', 'animation']
const files = folders.flatMap((folder) => readdirSync(`assets/${folder}`).map((file) => `assets/${folder}/${file}`))

test('Each name has its file, and each file its name', () => {
  expect(files.filter((file) => !file.endsWith('LICENSE')).sort()).toEqual([...new Set(named)].sort())
  expect(drawn).toHaveLength(new Set(drawn).size)
})

test('Pictures are light enough for a slow network', () => {
  expect(files.filter((file) => statSync(file).size > 25_000)).toEqual([])
})

test('The browser shows the logo of the first page before the app has loaded', () => {
  const [logo = ''] = /<path.*(?=<\/svg>)/.exec(readFileSync('assets/app/logo.svg', 'utf8')) ?? []
  expect(logo).toContain('currentColor')
  expect(readFileSync('public/index.html', 'utf8')).toContain(logo)
})

test.each([
  ['Semua', ''],
  ['Dolvek', 'Nasional'],
  ['Kwarda', 'Kwarda'],
  ['kwarda', 'Gugus Depan'],
  ['Saka', 'Saka'],
  ['Saka & Sako', 'Gugus Depan'],
])('News under "%s" have the type "%s"', (label, type) => expect(BeritaType.getTypeString(label)).toBe(type))
