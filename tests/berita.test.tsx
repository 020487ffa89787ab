// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import * as links from '@/platform/links'
import type { Berita } from '../sandbox/world'
import { openApp, tap } from './app'
import { holdAnswers, openSandbox, quiet } from './sandbox'

/** The home page below has the same texts, but its buttons are out of reach. */
const headline = (title: string) => screen.findByRole('button', { name: new RegExp(title) })

/**
 * Takes the requests for lists and leaves out those for single articles, which go to article/doc.
 * They are decoded so that the tests can compare readable text.
 */
const news = (requests: string[]) =>
  requests.filter((request) => request.startsWith('GET v2/article?')).map(decodeURIComponent)

it('shows the news of each level, on request those of the own headquarters alone', async () => {
  const { requests } = await openSandbox()
  openApp('/berita-page')
  await headline('Jadwal Perkemahan Akbar')
  await tap('Kwarcab', 'tab')
  await headline('Jalur pendakian')
  expect(screen.queryByRole('button', { name: /Jadwal Perkemahan Akbar/ })).toBeNull()
  await tap('Tampilkan Semua')
  await tap('Kwarcab Kota Bandung', 'menuitem')
  await screen.findByRole('button', { name: 'Tampilkan Kwarcab Kota Bandung' })
  // The button can change its text before the request is recorded, so the last request is looked
  // at until it carries both the member and the level.
  await waitFor(() =>
    expect(news(requests).at(-1)).toMatch(
      /id_anggota=\d+&tingkatan=kwarcab&category=Kwarcab&is_published=1&search=&page=1/,
    ),
  )
})

it('shows an article with its portal, its comments, and others about the same', async () => {
  const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)
  const { back, requests } = await openSandbox()
  const article = back.world.berita.find(({ title }) => title.startsWith('Jalur pendakian'))
  if (!article) throw new Error('No such article')
  article.details = '<p>Satu<br>dua</p><script>alert(1)</script>'
  openApp('/detail-berita-page', article.post.key)
  // The line break in the article has to become '\n' and the script has to leave no text behind;
  // comparing the whole text of the parent shows both.
  expect((await screen.findByText(/^Satu/)).parentElement?.textContent).toBe('Satu\ndua')
  fireEvent.click(await screen.findByRole('link', { name: 'Kunjungi di Warta Vantrel' }))
  expect(openLink).toHaveBeenCalledWith(expect.stringContaining('/warta/'))
  await screen.findByText('Komentar')

  await tap('Ukuran teks')
  await tap('Small', 'menuitem')
  fireEvent.click((await screen.findAllByText(/^Dapur umum/)).at(-1) as HTMLElement)
  // The address no longer holding the old key shows that the tapped article has replaced the first
  // one.
  await waitFor(() => expect(location.search).not.toContain(article.post.key))
  expect(news(requests)[0]).toContain(`page=1&id_berita=${article.post.key}&category=Kwarcab`)
})

it('shows a list as it is now to who comes back after a while, and as it was where that fails', async () => {
  // Only the date is replaced. The real timers go on running, because the waiting done by findBy
  // and waitFor depends on them.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { back } = await openSandbox()
  const [first, second] = back.world.berita as [Berita, Berita]
  // While the second article is being read, the first gets a new title in the back end and the
  // clock moves on by 11 seconds, so the list is out of date on the way back.
  const readSecond = async (title: string) => {
    await tap(new RegExp(second.title))
    await screen.findByText('Komentar')
    first.title = title
    vi.setSystemTime(Date.now() + 11_000)
  }
  openApp('/berita-page')
  await readSecond('Jadwal baru')
  await tap('Kembali')
  await headline('Jadwal baru')
  await readSecond('Jadwal terbaru')
  back.switches.failure = 'error'
  await tap('Kembali')
  await quiet()
  // The reload failed, so the title is the one from the visit before. 'Jadwal terbaru' does not
  // contain 'Jadwal baru', so the newer title could not pass for it.
  screen.getByRole('button', { name: /Jadwal baru/ })
  expect(screen.queryByRole('button', { name: 'Coba lagi' })).toBeNull()
  vi.useRealTimers()
})

it('shows a tapped article at once, also one that no post carries', async () => {
  const { back, requests } = await openSandbox()
  const [first, second] = back.world.berita
  if (!first || !second) throw new Error('No articles')
  first.details = '<p>Sejak subuh</p>'
  second.details = '<p>Tanpa komentar</p>'
  second.post = { ...second.post, key: '' }
  openApp('/berita-page')
  const row = await headline(first.title)
  // With the answer for the article held back, the text can only come from what the list has
  // already brought.
  const letGo = holdAnswers('article/doc')
  fireEvent.click(row)
  await screen.findByText('Sejak subuh')
  await letGo()
  await tap('Kembali')
  await tap(new RegExp(second.title))
  await screen.findByText('Tanpa komentar')
  // Two articles were opened but one was asked for: the second is shown from the list alone.
  expect(requests.filter((request) => request.includes('article/doc'))).toHaveLength(1)
})
