// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import type { ReactElement } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { expect, it, vi } from 'vitest'
import { OverlayHost } from '@/components/frame/overlay_host'
import { CustomUploadFile } from '@/components/upload/custom_upload_file'
import { CustomUploadImage } from '@/components/upload/custom_upload_image'
import { openAttachment } from '@/components/widgets/attachment_card'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import type { PickedFile } from '@/platform/files'
import { PdfView } from '@/platform/pdf_view.web'
import * as picking from '@/platform/picking'
import { refreshShown } from '@/state/shown'
import { Nav } from '@/utils/navigation'
import { overlay } from '@/utils/overlay'
import { Preferences } from '@/utils/preferences'
import { Sizes } from '@/utils/sizes'
import { makeTheme, ThemeProvider } from '@/utils/theme'
import { tap } from './app'

// Without a factory every function of the module becomes an empty mock, so each test must set the
// answers it needs.
vi.mock('@/platform/picking')
const to = vi.spyOn(Nav, 'to').mockResolvedValue()
const openElsewhere = vi.spyOn(window, 'open').mockReturnValue(null)

/**
 * Given these sizes, the provider draws its content at once; without them it would wait for a
 * measurement that jsdom never delivers.
 */
const edges = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }

/**
 * Clears what was rendered before, so that a search by text cannot find an older copy. The sizes
 * are set before rendering because the components read them while they are drawn, and 390 matches
 * the width of the frame above.
 */
function show(content: ReactElement) {
  cleanup()
  Sizes.setScreenAwareConstant(390)
  render(
    <SafeAreaProvider initialMetrics={edges}>
      <ThemeProvider value={makeTheme(false)}>
        <OverlayHost>{content}</OverlayHost>
      </ThemeProvider>
    </SafeAreaProvider>,
  )
}
const fileOf = (name: string, size: number): PickedFile => ({ uri: `blob:${name}`, name, size, type: '' })

// A document must be smaller than the limit: 1,999,999 bytes pass and 2,000,000 do not. The
// extension counts in either case, and it is read from the name, since fileOf leaves the type
// empty.
it.each([
  ['surat.pdf', 1_999_999, undefined],
  ['surat.pdf', 2_000_000, 'File tidak boleh lebih dari 2 MB'],
  ['SURAT.PDF', 10, undefined],
  ['surat.docx', 10, 'Pastikan format file .pdf, atau .jpg'],
])('takes or refuses the document %s of %i bytes', async (name, size, refusal) => {
  vi.mocked(picking.chooseFile).mockResolvedValue(fileOf(name, size))
  const onPicked = vi.fn()
  show(<CustomUploadFile onPicked={onPicked} extensions={['pdf', 'jpg']} />)
  fireEvent.click(screen.getByText('Pilih dokumen Anda'))
  // Either outcome is awaited first; without that, a count of 0 would prove nothing.
  if (refusal) await screen.findByText(refusal)
  else await waitFor(() => expect(onPicked).toHaveBeenCalled())
  expect(onPicked).toHaveBeenCalledTimes(refusal ? 0 : 1)
})

it('lets people wait for small pictures, and hands over none that are broken or still too large', async () => {
  Preferences.addQualityImageUpload(30)
  vi.mocked(picking.chooseImages).mockResolvedValue(
    ['rusak', 'besar', 'kecil'].map((uri) => ({ uri, width: 9, height: 9 })),
  )
  // For pictures the limit itself is still allowed: 2,000,000 bytes pass and 2,000,001 do not. The
  // size is judged after shrinking, as only the shrunken file has one.
  vi.mocked(picking.shrinkImage).mockImplementation(async ({ uri }) => {
    // One loading sign covers the whole batch. If this fails it throws inside the component, like
    // the broken picture, and shows up below as a missing file.
    expect(overlay.loading).toBe(1)
    if (uri === 'rusak') throw new Error('broken')
    return fileOf(uri, uri === 'besar' ? 2_000_001 : 2_000_000)
  })
  const onPicked = vi.fn()
  show(<CustomUploadImage onPicked={onPicked} maxSizeMb={2} />)
  fireEvent.click(screen.getByText('Pilih gambar dari galeri Anda'))
  await tap('Galeri')
  await screen.findByText('Ukuran file melebihi 2MB')
  // The two bad pictures must not hold back the good one, which is handed over in a single call.
  await waitFor(() => expect(onPicked.mock.calls).toEqual([[fileOf('kecil', 2_000_000)]]))
  expect(picking.shrinkImage).toHaveBeenCalledWith(expect.anything(), 600, 30)
})

// The extension is found in either case and in front of the query. A blob address has none, so
// there the name decides. A web address without an extension is taken for a picture, and a kind
// the app has no page for leaves through window.open.
it.each([
  ['https://a.test/surat.PDF?v=2', '/preview-pdf-url-page'],
  ['file:///surat.pdf', '/preview-pdf-path-page'],
  ['blob:http://a.test/1f2e', '/preview-pdf-path-page'],
  ['https://a.test/foto', '/profile-image-view'],
  ['https://a.test/daftar.xlsx', 'elsewhere'],
])('opens %s by its kind', async (file, page) => {
  // The spy is shared by the whole file, so earlier calls are cleared before the first one is
  // read.
  to.mockClear()
  await openAttachment({ name: file.startsWith('blob') ? 'surat.pdf' : undefined, file })
  if (page === 'elsewhere') expect(openElsewhere.mock.calls[0]?.[0]).toBe(file)
  else expect(to.mock.calls[0]?.[0]).toBe(page)
})

it('puts a stand-in in the place of a broken picture, and shows all of them on the whole screen', async () => {
  const images = ['https://a.test/1.jpg', 'https://a.test/2.jpg']
  show(<CustomMultipleImage images={images} width={300} height={200} />)
  screen.getByText('1/2')
  const [first] = [...document.querySelectorAll('img')]
  // jsdom loads no pictures, so the failure has to be fired by hand.
  fireEvent.error(first as HTMLImageElement)
  await waitFor(() => expect(document.querySelectorAll('img')).toHaveLength(1))
  await tap('Lihat gambar 2')
  // The index counts from 0, so picture 2 is index 1. The list still holds the broken picture,
  // which keeps the positions the same on both pages.
  expect(to).toHaveBeenLastCalledWith('/image-view-tweet', { images, index: 1 })
})

it('reads an open document once, whatever is loaded again around it', async () => {
  const read = vi.fn(async () => new Response('isi'))
  vi.stubGlobal('fetch', read)
  // jsdom does not provide this function, which turns the loaded document into an address.
  URL.createObjectURL = () => 'blob:surat'
  show(<PdfView path="http://sandbox/surat.pdf" isAsset={false} />)
  await screen.findByTitle('Dokumen')
  // Reloads what is on the screen; a second read here would replace a document somebody is in the
  // middle of.
  await refreshShown()
  expect(read).toHaveBeenCalledTimes(1)
})
