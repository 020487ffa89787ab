// @vitest-environment jsdom
import { getDocumentAsync } from 'expo-document-picker'
import { expect, it, vi } from 'vitest'
import * as position from '@/platform/position'
import { determinePosition } from '@/utils/determine_position'
import { overlay } from '@/utils/overlay'

// Checks how files, places and pictures are picked, with the device modules replaced so that each
// answer can be set by the test. Vitest moves these mocks ahead of the imports, and the real
// picking code is then loaded past its own mocks.
vi.mock('expo-document-picker')
vi.mock('expo-image-picker', () => ({}))
vi.mock('expo-image-manipulator', () => ({}))
vi.mock('@/platform/files', () => ({ fileAt: (_: string, name: string) => ({ name }) }))
vi.mock('@/platform/position')

/** The phones' own. */
const { chooseFile } = await vi.importActual<typeof import('@/platform/picking')>('@/platform/picking.ts')

// A name without an extension gets one from its kind. The dot in "Surat No. 12" does not count as
// one, while "FOTO.JPEG" stays as it is.
it.each([
  ['Surat tugas', 'application/pdf', 'Surat tugas.pdf'],
  ['Surat No. 12', 'application/pdf', 'Surat No. 12.pdf'],
  ['FOTO.JPEG', 'image/jpeg', 'FOTO.JPEG'],
  ['arsip.zip', undefined, 'arsip.zip'],
])('takes the document %s of the kind %s as %s', async (name, mimeType, taken) => {
  const file = { uri: 'file:///1', name, mimeType, lastModified: 0 }
  vi.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [file] })
  expect(await chooseFile()).toEqual({ name: taken })
})

it('tells a place that was refused from one that was not found', async () => {
  // The answers are used up in order: nothing for the refusal, then an error. Both calls reject,
  // so only the message tells them apart.
  vi.mocked(position.currentPosition).mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('off'))
  await expect(determinePosition()).rejects.toThrow()
  expect(overlay.message?.text).toBe('Izinkan akses lokasi di pengaturan browser')
  await expect(determinePosition()).rejects.toThrow()
  expect(overlay.message?.text).toBe('GPS tidak aktif, silahkan aktifkan GPS')
})

it('opens the camera of a phone only for who takes a picture', async () => {
  const { chooseImages } = await vi.importActual<typeof import('@/platform/picking.web')>('@/platform/picking.web')
  const opened = vi.spyOn(HTMLInputElement.prototype, 'click').mockReturnValue()
  chooseImages('camera')
  chooseImages('gallery')
  // The contexts are the inputs that were clicked, which need not be in the document.
  expect(opened.mock.contexts.map((input) => (input as HTMLInputElement).capture)).toEqual(['environment', undefined])
})
