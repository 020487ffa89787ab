/**
 * Renders the drawings of assets/sources as the bitmaps of the app, at the size that phones show.
 * Needs Chromium, pngquant and zopflipng; give names to render only some: `node scripts/pictures.mjs logo-dark`.
 */
import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import { chromium } from '@playwright/test'

/** The files of drawings that are not pictures of the catalogue, with their width. */
const others = {
  star: { 'assets/icons/star.png': 360 },
  foreground: { 'assets/app/foreground.png': 1024 },
  icon: {
    'assets/app/icon.png': 1024,
    'public/icon-512.png': 512,
    'public/icon-192.png': 192,
    'public/apple-touch-icon.png': 180,
  },
}
const parts = readFileSync('assets/sources/parts.svg', 'utf8')
const names = readdirSync('assets/sources').flatMap((file) => /^(?!parts)(.+)\.svg$/.exec(file)?.[1] ?? [])
const wanted = process.argv.length > 2 ? process.argv.slice(2) : [...names, 'zemka']

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })

async function render(name) {
  const drawing = readFileSync(`assets/sources/${name}.svg`, 'utf8')
  const shown = Number(/width="(\d+)"/.exec(drawing)?.[1])
  const files = others[name] ?? { [`assets/images/${name}.png`]: shown * (shown > 200 ? 2 : 3) }
  for (const [path, width] of Object.entries(files)) {
    const page = await browser.newPage({ deviceScaleFactor: width / shown })
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${parts}${drawing}`)
    await page.locator('svg').last().screenshot({ path, omitBackground: true })
    await page.close()
    execFileSync('pngquant', ['--force', '--strip', '--speed', '1', '--nofs', '--output', path, '64', path])
    execFileSync('zopflipng', ['-y', path, path])
  }
}

async function print(name) {
  const page = await browser.newPage()
  await page.goto(`${pathToFileURL(`assets/sources/${name}.html`)}`)
  await page.pdf({ path: `assets/pdf/${name}.pdf`, preferCSSPageSize: true, printBackground: true })
}

for (const name of wanted) await (names.includes(name) ? render : print)(name)
await browser.close()
