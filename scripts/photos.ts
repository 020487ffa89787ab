/** Renders the photographs of the sandbox from its drawings. Needs Chromium. */
import { mkdirSync, writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { randomFrom } from '../sandbox/data/random'
import { type Theme, themes } from '../sandbox/data/texts'
import { portrait } from '../sandbox/pictures/figures'
import { VARIANTS } from '../sandbox/pictures/photos'
import { emblem, scene } from '../sandbox/pictures/scene'

const about = Object.keys(themes) as Theme[]
const drawings = Array.from({ length: VARIANTS }, (_, number) => {
  const random = () => randomFrom(number * 977 + 5)
  return [
    ...about.map((theme) => [`${theme}-${number}`, scene(random(), theme), 640] as const),
    [`pria-${number}`, portrait(random(), false), 240] as const,
    [`wanita-${number}`, portrait(random(), true), 240] as const,
    [`lambang-${number}`, emblem(random(), true), 240] as const,
  ]
}).flat()

async function run() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  const page = await browser.newPage()
  await page.addInitScript('__name = (value) => value')
  await page.goto('about:blank')
  mkdirSync('sandbox/photos', { recursive: true })
  for (const [name, svg, size] of drawings) {
    const encoded = await page.evaluate(
      async ([svg, size]) => {
        const image = new Image()
        image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`
        await image.decode()
        const scale = size / Math.max(image.width, image.height)
        const canvas = Object.assign(document.createElement('canvas'), {
          width: image.width * scale,
          height: image.height * scale,
        })
        canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height)
        return canvas.toDataURL('image/webp', 0.7).split(',')[1] ?? ''
      },
      [svg, size] as const,
    )
    writeFileSync(`sandbox/photos/${name}.webp`, Buffer.from(encoded, 'base64'))
  }
  await browser.close()
}

run()
