// @vitest-environment jsdom
import { readFileSync } from 'node:fs'
import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, it, vi } from 'vitest'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { QrCode } from '@/components/qr_code'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import { RequestError } from '@/services/repository/request'
import { Preferences } from '@/utils/preferences'
import { show } from './show'

vi.mock('@/components/scanner/card_scanner', () => ({ CardScanner: () => null }))

/** What a camera makes of the drawn code, eight dots to a square. */
async function readDrawn() {
  const drawing = (await screen.findByRole('img')).querySelector('svg')
  const [left = 0, , width = 0] = drawing?.getAttribute('viewBox')?.split(' ').map(Number) ?? []
  const side = width * 8
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (const [, x, y] of drawing?.innerHTML.matchAll(/M(\d+) (\d+)h1v1h-1z/g) ?? []) {
    for (let dot = 0; dot < 64; dot++) {
      const at = ((Number(y) - left) * 8 + (dot >> 3)) * side + (Number(x) - left) * 8 + (dot & 7)
      data.fill(0, at * 4, at * 4 + 3)
    }
  }
  prepareZXingModule({
    overrides: {
      wasmBinary: readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm').buffer as ArrayBuffer,
    },
  })
  return (await readBarcodes({ data, width: side, height: side, colorSpace: 'srgb' } as ImageData)).map(
    ({ text }) => text,
  )
}

it.each(['000000101', 'https://mervosa.test/kta/000000101', 'Kode 31–Ünïcode'])(
  'draws a code that reads %s',
  async (text) => {
    show(<QrCode text={text} size={200} />)
    await waitFor(async () => expect(await readDrawn()).toEqual([text]))
  },
)

type Member = { nama: string }
const names = ['', 'Budi', 'Ayu', 'Sinta']
const noAnswer = (): Promise<never> => Promise.reject(new RequestError('Tidak ada koneksi'))

const findMember = async (id: string): Promise<Member> => {
  const nama = names[Number(id)]
  if (!nama) throw new RequestError('Pengguna belum mengikuti kegiatan', 404)
  return { nama }
}

/** The page as it opens for who is signed in, in front of a back end that knows three members. */
function openCards({
  find = findMember,
  save = (_cards: ScannedCard<Member>[]): Promise<unknown> => Promise.resolve(),
} = {}) {
  const cards = new ScannedCards({ name: 'uji', find, nameOf: ({ nama }) => nama, save, success: 'Absen berhasil' })
  show(
    <NavigationContainer>
      <ScanListPage title="Presensi" cards={cards} saveLabel="Selesai" row={({ nama }) => <Text>{nama}</Text>} />
    </NavigationContainer>,
  )
  return cards
}
const answer = async (text: string) => waitFor(() => expect(screen.getAllByRole('alert')[0]?.textContent).toBe(text))
const count = (number: number) => screen.findByText(`Anggota Sudah Presensi (${number})`)

it('answers each card at once, counts it once, and says why another does not count', async () => {
  const now = vi.spyOn(Date, 'now')
  const save = vi.fn(async (_cards: ScannedCard<Member>[]) => {})
  const cards = openCards({ save })
  await count(0)
  cards.scan('https://mervosa.test/kta/000000001')
  cards.scan('2')
  await answer('Ayu')
  cards.scan('2')
  await answer('Ayu')
  cards.scan('9')
  await answer('Pengguna belum mengikuti kegiatan')
  now.mockReturnValue(Date.now() + 5000)
  cards.scan('000000001')
  await answer('Anggota sudah di scan')
  await count(2)

  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Absen berhasil')
  expect(save.mock.calls[0]?.[0].map(({ id }) => id)).toEqual(['000000002', '000000001'])
  await count(0)
  now.mockRestore()
})

it('keeps every card until the back end has it, and shows it to nobody else', async () => {
  Preferences.addUserId('budi')
  const cards = openCards({ find: (id) => (id.endsWith('2') ? noAnswer() : findMember(id)), save: noAnswer })
  cards.scan('2')
  await answer('Kartu 000000002 dicatat')
  cards.scan('1')
  await answer('Budi')
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Tidak ada koneksi')

  Preferences.addUserId('ayu')
  openCards()
  await count(0)

  Preferences.addUserId('budi')
  const save = vi.fn(async (_cards: ScannedCard<Member>[]) => {})
  openCards({ save: noAnswer })
  await screen.findByText('Ayu')
  await count(2)
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Tidak ada koneksi')

  // One of them has arrived all the same, and is not sent a second time.
  const present = () => Promise.reject(new RequestError('Anggota sudah melakukan presensi', 422))
  openCards({ find: (id) => (id.endsWith('1') ? present() : findMember(id)), save })
  await answer('1 kartu tidak dihitung: Anggota sudah melakukan presensi')
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Absen berhasil')
  expect(save.mock.calls[0]?.[0].map(({ id }) => id)).toEqual(['000000002'])
  openCards()
  await count(0)
})
