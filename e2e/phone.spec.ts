import { execFileSync } from 'node:child_process'
import { expect, test } from '@playwright/test'
import { pages } from './pages'
import { bundleOf, type Os, startPhone } from './phone'

const people = [...new Set(pages.map(({ uid }) => uid))]
const machine = { darwin: 'osx', win32: 'win64' }[process.platform as string] ?? 'linux64'
const compiler = `node_modules/hermes-compiler/hermesc/${machine}-bin/hermesc`

for (const os of ['android', 'ios'] satisfies Os[]) {
  test(`is code that the engine of ${os} reads`, () => {
    execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', test.info().outputPath('code.hbc'), bundleOf(os)])
  })

  for (const uid of people) {
    test(`opens the pages of ${uid} on ${os}`, async ({ baseURL }) => {
      const phone = startPhone(os, baseURL, uid)
      await expect.poll(phone.texts).toContain('Beranda')
      for (const tab of ['Beranda', 'Profil', 'Jelajah']) {
        phone.press(tab)
        await phone.settle()
        expect.soft({ tab, looseTexts: phone.looseTexts() }).toEqual({ tab, looseTexts: [] })
      }
      for (const { name, arg } of pages.filter((page) => page.uid === uid)) {
        phone.open(name, arg)
        await phone.settle()
        expect
          .soft({ name, errors: phone.errors.splice(0), looseTexts: phone.looseTexts() })
          .toEqual({ name, errors: [], looseTexts: [] })
      }
      phone.reject(new Error('nobody waits for this'))
      await expect.poll(() => phone.errors.join()).toContain('nobody waits for this')
    })
  }
}
