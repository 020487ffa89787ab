/*
 * Checks how documents are fetched and stored, and which requests are refused before they leave.
 * Each test replaces fetch and looks at the addresses asked, the headers sent or the file that
 * results. Saving is a mock shared by the tests, so its calls pile up unless they are cleared.
 */
import { expect, it, vi } from 'vitest'
import * as files from '@/platform/files'
import { downloadFile, urlToFile } from '@/services/repository/download'
import { Repository } from '@/services/repository/repository'
import { overlay } from '@/utils/overlay'

vi.mock('@/platform/files', () => ({
  makeFile: (content: ArrayBuffer, name: string) => ({ name, size: content.byteLength }),
  saveToDownloads: vi.fn(),
}))
const saved = vi.mocked(files.saveToDownloads)

it('saves documents of the back end with the session, and others without it', async () => {
  const asked: [string, boolean][] = []
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers?: Record<string, string> }) => {
    asked.push([url, 'Authorization' in (headers ?? {})])
    return new Response('isi')
  })
  await new Repository().download('zemka/render-pdf?id=1', 'Usulan 1/II.pdf')
  // The space is encoded, but the %20 that is already there must not turn into %2520. In the name
  // of the document before, the slash becomes a dash.
  await new Repository().download('https://a.test/surat tugas%20baru.pdf', 'surat.pdf')
  expect(asked).toEqual([
    ['http://sandbox/api/zemka/render-pdf?id=1', true],
    ['https://a.test/surat%20tugas%20baru.pdf', false],
  ])
  expect(saved.mock.calls).toEqual([[{ name: 'Usulan 1-II.pdf', size: 3 }], [{ name: 'surat.pdf', size: 3 }]])
})

it('never takes a refusal for the document', async () => {
  saved.mockClear()
  vi.stubGlobal('fetch', async () => Response.json({ meta: { message: 'Tidak ada' } }, { status: 404 }))
  await expect(urlToFile('https://a.test/foto.jpg')).rejects.toThrow('Tidak ada')
  // Unlike `urlToFile`, this does not reject: it reports the failure in the overlay and brings the
  // loading count back to 0.
  await downloadFile('https://a.test/panduan.pdf', 'Panduan FAQ', 'pdf')
  expect(saved).not.toHaveBeenCalled()
  expect(overlay).toMatchObject({ loading: 0, message: { kind: 'failed', text: 'Dokumen gagal diunduh' } })
})

it('sends the session nowhere that somebody else has named', async () => {
  const asked = vi.fn()
  vi.stubGlobal('fetch', asked)
  await expect(urlToFile('user/delete-account')).rejects.toThrow('Dokumen tidak dapat dibuka')
  // Different spellings of a step up in the path. URL parsing decodes %2e as a dot, drops tabs and
  // reads a backslash as a slash, so each would leave the folder that was meant.
  for (const id of ['../../user/delete-account', '%2E%2e/%2e./user', '.\t./user', '..\\user', '..'])
    await expect(new Repository().get(`absensi/getabsensi/${id}`)).rejects.toThrow('Data tidak ditemukan')
  expect(asked).not.toHaveBeenCalled()
})

it('reads a picture that the browser has kept from showing it, where only the store lets the app read', async () => {
  vi.stubGlobal('fetch', async (_: string, { cache = 'default' }: RequestInit) => {
    // Fails only with the default cache mode, so the picture can be read only by an attempt that
    // asks for another mode.
    if (cache === 'default') throw new TypeError('Failed to fetch')
    return new Response('isi')
  })
  await expect(urlToFile('https://a.test/foto.jpg', 'foto.jpg')).resolves.toMatchObject({ size: 3 })
})
