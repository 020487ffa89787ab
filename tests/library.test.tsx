// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import * as download from '@/services/repository/download'
import { Nav } from '@/utils/navigation'
import { konten } from '../sandbox/data/konten'
import { fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'

const openLibrary = (email?: string) => openSandbox({ email })
/**
 * Requests are recorded in encoded form, so they are decoded to compare brackets and spaces as
 * written. The question mark keeps out longer paths that begin with the same word.
 */
const asked = (requests: string[], path: string) =>
  requests.filter((request) => request.startsWith(`GET ${path}?`)).map(decodeURIComponent)

// Books send category[] twice, once for the kind of book and once for the level. Videos send a
// single category, which has no value while all levels are shown.
it.each([
  [
    '/buku-saku-page',
    'Buku Saku P3K Regu',
    'category[]=buku saku',
    'Penegak',
    'category[]=buku saku&category[]=Penegak',
  ],
  ['/panduan-page', 'Panduan Api Unggun', 'category[]=buku panduan', 'Umum', 'category[]=buku panduan&category[]=Umum'],
  ['/e-learning-page', 'Membaca garis kontur', 'category=', 'Siaga', 'category=Siaga'],
] as const)('shows %s by levels', async (page, title, all, level, one) => {
  const { requests } = await openLibrary()
  openApp(page)
  await screen.findByText(title)
  await tap(level, 'tab')
  const path = page === '/e-learning-page' ? 'video' : 'page'
  // The newest request must carry the chosen level and the first one none. Both ask for page 1, so
  // a change of level starts the list from its beginning.
  await waitFor(() => expect(asked(requests, path).at(-1)).toContain(`&${one}&search=&page=1`))
  expect(asked(requests, path)[0]).toContain(`&${all}&search=&page=1`)
})

it('finds a book while its name is typed, and opens it in place of the search', async () => {
  await openLibrary()
  openApp('/search-buku-saku-page', 'zzz')
  await screen.findByText('Tidak ada pencarian "zzz"')
  await fill('Cari', 'semaphore')
  fireEvent.click(await screen.findByText('Buku Saku Semaphore'))
  await screen.findByText('Sebelum mulai')
  await tap('Baca')
  await waitFor(() => expect(location.pathname).toBe('/preview-pdf-url-page'))
  // The file is checked on the page opened last, since the address alone does not tell which book
  // it shows.
  expect(Nav.opened().at(-1)?.arg).toMatchObject({ path: expect.stringContaining('Buku_Saku_Semaphore.pdf') })
})

it('lets people without an account read, and shows them no comments', async () => {
  const { back, requests } = await openLibrary('')
  const book = konten(back.world).rows.find(({ title }) => title === 'Buku Saku Semaphore')
  openApp('/detail-buku-saku-page', book?.post.key)
  await screen.findByText('Sebelum mulai')
  expect(screen.queryByText('Komentar')).toBeNull()
  // The request list is checked as well as the screen: comments that were loaded but hidden would
  // still be a failure.
  expect(requests.filter((request) => request.includes('feed'))).toEqual([])
})

it('shows the regulations by category, opens them and saves them', async () => {
  // Nothing is really downloaded; the spy only records the address, name and extension it is
  // given.
  const save = vi.spyOn(download, 'downloadFile').mockResolvedValue()
  await openLibrary()
  openApp('/peraturan-page')
  await tap('Petunjuk', 'tab')
  await screen.findByText('Petunjuk Penyelenggaraan Upacara')
  // More than one search box can be on the page, so the last one is taken.
  const search = screen.getAllByRole('searchbox').at(-1) as HTMLElement
  fireEvent.change(search, { target: { value: 'lambang' } })
  fireEvent.keyDown(search, { key: 'Enter' })
  await waitFor(() => expect(screen.queryByText('Petunjuk Penyelenggaraan Upacara')).toBeNull())
  await tap('Unduh Petunjuk Penyelenggaraan Lambang')
  // The file name is the title with underscores for spaces, and the extension is handed over apart
  // from it.
  expect(save).toHaveBeenCalledWith(expect.stringContaining('Lambang.pdf'), 'Petunjuk_Penyelenggaraan_Lambang', 'pdf')
  await tap('Anggaran Dasar', 'tab')
  await screen.findByText('Anggaran Rumah Tangga')
  await tap('Petunjuk', 'tab')
  // Read without waiting, so the narrowed list of this tab must still be there after a visit to
  // another tab.
  fireEvent.click(screen.getByText('Petunjuk Penyelenggaraan Lambang'))
  await waitFor(() => expect(location.pathname).toBe('/preview-pdf-url-page'))
})
