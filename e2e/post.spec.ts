/*
 * Follows posts through writing, commenting, reposting, editing and deleting, and checks what the
 * other person's feed shows after each change. `openFeed` gives a page for one person, `post`
 * finds a post by its text, and `showFeed` comes before a feed is read again. The texts carry the
 * current time, so posts left by earlier runs are not mistaken for new ones. The steps of a test
 * build on each other: the repost made early on is what later shows the edit and the deletion.
 */
import { expect, type Page } from '@playwright/test'
import { choose, openFeed, post, showFeed } from './app'
import { test } from './settled'

/**
 * The exact name matters: `Posting` would otherwise also match `Buat postingan`, since loose
 * matching ignores case and accepts part of a name.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const composer = (page: Page) => page.getByLabel('Apa yang ingin Anda posting?')

/**
 * Fetches the pictures from the server under test, hands them to the file chooser in one go and
 * waits for one remove button per picture. The count covers the whole page, so the composer must
 * hold no pictures beforehand.
 */
async function addPictures(page: Page, ...names: string[]) {
  const files = names.map(async (name) => {
    const answer = await page.request.get(`/api/files/kta/${name}.png`)
    return { name: `${name}.png`, mimeType: 'image/png', buffer: await answer.body() }
  })
  // The wait starts before the clicks that open the chooser, or the event could be missed. It is
  // awaited only after them, because it cannot resolve earlier.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Tambah gambar' }).last().click()
  await page.getByRole('menuitem', { name: 'Pilih Galeri' }).click()
  await (await chooser).setFiles(await Promise.all(files))
  await expect(page.getByRole('button', { name: 'Hapus gambar' })).toHaveCount(names.length)
}

test('two people write, comment, answer, repeat, change and delete', async ({ browser, baseURL }) => {
  const text = `Latihan hari Minggu ${Date.now()}`
  const budi = await openFeed(browser, 'budi', baseURL)
  await tap(budi, 'Buat postingan')
  await composer(budi).fill(text)
  await addPictures(budi, 'tiara-anjani', 'bungsu')
  await tap(budi, 'Posting')
  const pictures = post(budi, text).getByRole('button', { name: 'Lihat 2 gambar' })
  // The sideways wheel needs the pointer over the pictures.
  await pictures.hover()
  await budi.mouse.wheel(300, 0)
  await expect(pictures.getByRole('img', { name: '2 dari 2' })).toBeVisible()
  await pictures.click()
  await expect(budi).toHaveURL(/image-view-tweet/)
  // The viewer has to open at the second picture, where the strip in the feed was left, and not
  // start over at the first.
  await expect(budi.getByRole('img', { name: '2 dari 2' }).last()).toBeVisible()
  await budi.goBack()

  const dewi = await openFeed(browser, 'dewasa', baseURL)
  await post(dewi, text).getByRole('button', { name: 'Komentar', exact: true }).click()
  await expect(dewi.getByLabel('Kirim Komentar')).toBeFocused()
  await dewi.keyboard.type('Saya ikut, @bud')
  await dewi.getByRole('button', { name: 'Budi Santoso @budi' }).click()
  await tap(dewi, 'Kirim')
  await expect(post(dewi, 'Saya ikut, @budi')).toBeVisible()
  await tap(dewi, 'Kembali')
  await choose(post(dewi, text), 'Repost', 'Repost Dengan Komentar')
  await dewi.getByLabel('Tambahkan komentar Anda..').fill('Jangan lupa tali')
  await tap(dewi, 'Repost')
  await expect(dewi.getByText('Postingan terkirim')).toBeVisible()
  // What others write meanwhile may have pushed the feed down: then new posts wait for whoever reads there.
  await showFeed(dewi)
  await expect(post(dewi, 'Jangan lupa tali').first()).toContainText(text)

  await post(budi, text).getByText(text).click()
  await post(budi, 'Saya ikut').getByRole('button', { name: 'Komentar', exact: true }).click()
  await budi.keyboard.type('Sampai nanti!')
  await tap(budi, 'Kirim')
  await expect(post(budi, 'Saya ikut')).toContainText('Sampai nanti!')
  await choose(post(budi, text).last(), 'Pilihan lain', 'Ubah')
  await budi.getByLabel('Isi postingan').fill(`${text}, jam tiga`)
  await tap(budi, 'Edit Postingan')
  await expect(post(budi, `${text}, jam tiga`).last().getByRole('button', { name: 'Lihat 2 gambar' })).toBeVisible()

  await showFeed(dewi)
  // The repost has to follow the post it quotes, so the new words must appear in it without
  // anybody touching the repost.
  await expect(post(dewi, 'Jangan lupa tali').first()).toContainText(`${text}, jam tiga`)
  await choose(post(budi, text).last(), 'Pilihan lain', 'Hapus')
  await tap(budi, 'Ya')
  await expect(budi.getByRole('tab', { name: 'Beranda' })).toBeVisible()
  // The changed wording begins with `text`, so a count of zero covers both the old and the new
  // version.
  await expect(budi.getByText(text)).toHaveCount(0)
  await showFeed(dewi)
  // Deleting the post leaves the repost standing, with a notice in place of the quoted words.
  await expect(post(dewi, 'Jangan lupa tali').first()).toContainText('Postingan tidak tersedia')
})

test('a post that meets a cut connection keeps its words and pictures, and arrives once', async ({
  browser,
  baseURL,
}) => {
  const text = `Dari tengah hutan ${Date.now()}`
  const page = await openFeed(browser, 'budi', baseURL)
  await tap(page, 'Buat postingan')
  await addPictures(page, 'bungsu')
  // Pictures alone do not make a post; the button stays disabled until there are words.
  await expect(page.getByRole('button', { name: 'Posting', exact: true })).toBeDisabled()
  await composer(page).fill(text)
  await page.context().setOffline(true)
  await tap(page, 'Posting')
  await expect(page.getByText('Tidak ada koneksi internet, silahkan coba lagi')).toBeVisible()
  await page.goBack()
  // Going back asks first, and `Tidak` means staying: the words and the address must both be as
  // before.
  await tap(page, 'Tidak')
  await expect(composer(page)).toHaveValue(text)
  await expect(page).toHaveURL(/tweet-compose/)

  await page.context().setOffline(false)
  // Two quick clicks on a post that has already failed once: whatever was sent, the feed must hold
  // one copy, which the count below checks.
  await page.getByRole('button', { name: 'Posting', exact: true }).dblclick()
  // The label for one picture has no number, unlike `Lihat 2 gambar` above. Finding it shows that
  // the picture outlived the failed attempt too.
  await expect(post(page, text).getByRole('button', { name: 'Lihat gambar' })).toBeVisible()
  await showFeed(page)
  await expect(post(page, text)).toHaveCount(1)
})

test('a comment or a reply that is sent from further down comes into sight', async ({ browser, baseURL }) => {
  const text = `Rapat ${Date.now()}`
  const page = await openFeed(browser, 'budi', baseURL)
  await tap(page, 'Buat postingan')
  await composer(page).fill(text)
  await tap(page, 'Posting')
  await post(page, text).getByText(text).click()
  // The colon closes the number, so `Pesan 1:` does not also find `Pesan 10:`.
  const comment = (number: number) => page.getByText(`Pesan ${number}:`)
  const send = async (number: number) => {
    // The repeated words add 220 characters (11 times 20), which makes each comment tall enough
    // for a few of them to outgrow the screen.
    await page.getByLabel('Kirim Komentar').fill(`Pesan ${number}: ${'bawa tali, '.repeat(20)}`)
    await tap(page, 'Kirim')
    await expect(comment(number)).toBeInViewport()
  }
  for (const number of [1, 2, 3, 4, 5]) await send(number)
  await comment(5).hover()
  await page.mouse.wheel(0, 2000)
  // Makes sure that comment 5 has really left the screen; otherwise the next `send` would prove
  // nothing about scrolling.
  await expect(comment(5)).not.toBeInViewport()
  await send(6)
  // From here the same field answers comment 6, so 7 to 10 test replies where 1 to 6 tested
  // comments.
  await post(page, 'Pesan 6:').getByRole('button', { name: 'Komentar', exact: true }).click()
  for (const number of [7, 8, 9, 10]) await send(number)
})
