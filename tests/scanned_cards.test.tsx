// @vitest-environment jsdom
import { readFileSync } from 'node:fs'
import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { QrCode } from '@/components/media/qr_code'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import { RequestError } from '@/services/repository/request'
import { Lifetime } from '@/state/lifetime'
import { Preferences } from '@/utils/preferences'
import { show } from './show'

// The scanner draws nothing here, so codes reach a page only through the scan calls that the tests
// make themselves.
vi.mock('@/components/scanner/card_scanner', () => ({ CardScanner: () => null }))

/** What a camera makes of the drawn code, eight dots to a square. */
async function readDrawn() {
  const drawing = (await screen.findByRole('img')).querySelector('svg')
  // The box's first number serves as the offset in both directions, so the drawing has to start
  // equally far out at the left and at the top. With a box of "-4 -4 29 29" the picture is 29 * 8
  // = 232 dots wide, and the square at 0,0 begins at dot 32 of row 32.
  const [left = 0, , width = 0] = drawing?.getAttribute('viewBox')?.split(' ').map(Number) ?? []
  const side = width * 8
  // Four bytes to a dot, all 255, make a white and opaque sheet on which only the dark squares
  // need painting.
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (const [, x, y] of drawing?.innerHTML.matchAll(/M(\d+) (\d+)h1v1h-1z/g) ?? []) {
    for (let dot = 0; dot < 64; dot++) {
      // The upper bits of dot give the row within the square and the lower three the column: dot
      // 13 is row 1, column 5.
      const at = ((Number(y) - left) * 8 + (dot >> 3)) * side + (Number(x) - left) * 8 + (dot & 7)
      // Three of the four bytes go to black. The fourth is the opacity and has to stay at 255.
      data.fill(0, at * 4, at * 4 + 3)
    }
  }
  // The reader gets its WebAssembly from the installed package on disk, so that it need not
  // download it.
  prepareZXingModule({
    overrides: {
      wasmBinary: readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm').buffer as ArrayBuffer,
    },
  })
  return (await readBarcodes({ data, width: side, height: side, colorSpace: 'srgb' } as ImageData)).map(
    ({ text }) => text,
  )
}

// Digits alone, an address, and text outside ASCII, because a QR code can store these in different
// ways.
it.each(['000000101', 'https://mervosa.test/kta/000000101', 'Kode 31–Ünïcode'])(
  'draws a code that reads %s',
  async (text) => {
    show(<QrCode text={text} size={200} />)
    // The comparison with a list of one also fails if the reader finds a second code. It is
    // repeated until the drawing is there and readable.
    await waitFor(async () => expect(await readDrawn()).toEqual([text]))
  },
)

type Member = { nama: string }
type Kartu = Pick<ScannedCard<Member>, 'id'>
/**
 * The place in this list is the card's number: '000000002' becomes 2 and finds Ayu. The empty name
 * at 0 and the missing one at 9 both end in a 404.
 */
const names = ['', 'Budi', 'Ayu', 'Sinta']
/**
 * An error without a status stands for a lost connection. The tests rely on the difference: such a
 * card stays counted, while one refused with a 404 does not.
 */
const noAnswer = (): Promise<never> => Promise.reject(new RequestError('Tidak ada koneksi'))

const findMember = async ({ id }: Kartu): Promise<Member> => {
  const nama = names[Number(id)]
  if (!nama) throw new RequestError('Pengguna belum mengikuti kegiatan', 404)
  return { nama }
}

/** The page as it opens for who is signed in, in front of a back end that knows three members. */
function openCards({
  find = findMember,
  save = (_cards: ScannedCard<Member>[]): Promise<unknown> => Promise.resolve(),
} = {}) {
  // The name ends the storage key, as in MervosaBox.scanned/besar/uji. Pages opened one after
  // another for the same user therefore share their cards.
  const cards = new ScannedCards({ name: 'uji', find, nameOf: ({ nama }) => nama, save, success: 'Absen berhasil' })
  show(
    <NavigationContainer>
      <ScanListPage title="Presensi" cards={cards} saveLabel="Selesai" row={({ nama }) => ({ name: nama })} />
    </NavigationContainer>,
  )
  return cards
}
/**
 * Looks at the first alert alone, as notices about other cards may stand further down. While there
 * is no alert yet, the query throws and waitFor tries again.
 */
const answer = async (text: string) => waitFor(() => expect(screen.getAllByRole('alert')[0]?.textContent).toBe(text))
const count = (number: number) => screen.findByText(`Anggota Sudah Presensi (${number})`)

it('answers each card at once, counts it once, and says why another does not count', async () => {
  const now = vi.spyOn(Date, 'now')
  // Card 3 is read while the first two are being sent. The function may name cards before its
  // declaration because it runs only after the button is pressed.
  const save = vi.fn(async (_cards: ScannedCard<Member>[]) => cards.scan('3'))
  const cards = openCards({ save })
  await count(0)
  cards.scan('https://mervosa.test/kta/000000001')
  cards.scan('2')
  await answer('Ayu')
  // A camera reads a held card many times over. The repeat right away leaves the name standing,
  // whereas card 1 read five seconds later is told as a repeat.
  cards.scan('2')
  await answer('Ayu')
  cards.scan('9')
  await answer('Pengguna belum mengikuti kegiatan')
  for (const code of ['WIFI:S:Regu;T:WPA;P:rahasia;;', 'https://mervosa.test/', '']) {
    // All three codes get the same reply, so the old one has to go first. Otherwise the second and
    // third would pass on the reply to the first.
    cards.answer = undefined
    cards.scan(code)
    await answer('Kode ini bukan KTA')
  }
  // The clock stands still from here on. The seven days further down are added to this mocked
  // time, not to the real one.
  now.mockReturnValue(Date.now() + 5000)
  cards.scan('000000001')
  await answer('Pengguna sudah di scan')
  now.mockReturnValue(Date.now() + 7 * 86_400_000)
  cards.scan('000000001')
  await screen.findByText(/^Pengguna sudah di scan pada .* dan belum terkirim$/)
  // Cards 1 and 2 remain: 9 was refused, the three foreign codes are no cards, and repeats add
  // nothing.
  await count(2)

  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Absen berhasil')
  const sent = save.mock.calls.map(([cards]) => cards.map(({ id }) => Number(id)))
  // Card 3 came too late for the first sending and must go out in a second one, without cards 1
  // and 2 being sent again.
  expect(sent).toEqual([[1, 2], [3]])
  await count(0)
  now.mockRestore()
})

it('keeps every card until the back end has it, and shows it to nobody else', async () => {
  Preferences.addUserId('budi')
  // The lookup of card 2 gets no answer, so there is no name to show, yet the card is recorded and
  // counted.
  const cards = openCards({ find: (card) => (card.id.endsWith('2') ? noAnswer() : findMember(card)), save: noAnswer })
  cards.scan('2')
  await answer('Kartu 000000002 dicatat')
  cards.scan('1')
  await answer('Budi')
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('2 kartu belum terkirim: Tidak ada koneksi')

  Preferences.addUserId('ayu')
  openCards()
  await count(0)

  Preferences.addUserId('budi')
  const save = vi.fn(async (_cards: ScannedCard<Member>[]) => {})
  // A new object for the same user has to find both cards in storage. Now both lookups succeed and
  // the sending alone loses its answer, which leads to a different message than before.
  openCards({ save: noAnswer })
  await screen.findByText('Ayu')
  await count(2)
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText(/^Koneksi terputus/)

  // One of them has arrived all the same, and is not sent a second time.
  const present = () => Promise.reject(new RequestError('Anggota sudah melakukan presensi', 422))
  // The lookup reports card 1 as present with a 422, so it is dropped from the list and card 2
  // goes out alone.
  openCards({ find: (card) => (card.id.endsWith('1') ? present() : findMember(card)), save })
  await screen.findByText('Kartu 000000001 tidak dihitung: Anggota sudah melakukan presensi')
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await screen.findByText('Absen berhasil')
  expect(save.mock.calls[0]?.[0].map(({ id }) => id)).toEqual(['000000002'])
  openCards()
  await count(0)
})

/** A back end that refuses a card late, and knows all others at once. */
function slowFor(slow: string) {
  // The promise runs its function at once, so refuse is already the real one when slowFor returns.
  // Every lookup of the slow card shares this one promise.
  let refuse = () => {}
  const refused = new Promise<never>((_, reject) => {
    refuse = () => reject(new RequestError('Pengguna belum mengikuti kegiatan', 404))
  })
  return { find: (card: Kartu) => (card.id.endsWith(slow) ? refused : findMember(card)), refuse: () => refuse() }
}

it('speaks of the card that was read last, whichever is answered last', async () => {
  Preferences.addUserId('silang')
  const { find, refuse } = slowFor('9')
  const cards = openCards({ find })
  cards.scan('9')
  await answer('Kartu 000000009 dicatat')
  cards.scan('1')
  await answer('Budi')
  refuse()
  // The late refusal gets a line of its own with the card's number, while the first alert goes on
  // speaking of card 1.
  await screen.findByText('Kartu 000000009 tidak dihitung: Pengguna belum mengikuti kegiatan')
  await answer('Budi')
  await count(1)
})

it('leaves the cards of the page that is open now alone when the one before it gets its answer', async () => {
  Preferences.addUserId('lambat')
  const { find, refuse } = slowFor('9')
  openCards({ find }).scan('9')
  await count(1)
  const cards = openCards({ find: noAnswer })
  cards.scan('1')
  await count(2)
  // This answer reaches the page that was replaced. The open page must keep both cards, and so
  // must storage, which the third page reads.
  refuse()
  await answer('Kartu 000000001 dicatat')
  openCards({ find: noAnswer })
  await count(2)
})

it('keeps what was read while the page before this one was still sending, and sends nothing twice', async () => {
  Preferences.addUserId('kembali')
  let arrive = () => {}
  const save = vi.fn(
    (_cards: ScannedCard<Member>[]) =>
      new Promise<void>((done) => {
        // Keeps the sending under way until the test calls arrive.
        arrive = done
      }),
  )
  openCards({ save }).scan('1')
  await answer('Budi')
  fireEvent.click(screen.getByRole('button', { name: 'Selesai' }))
  await waitFor(() => expect(save).toHaveBeenCalled())
  openCards().scan('2')
  await count(2)
  // Card 1 has now arrived and leaves the page that is open, though an earlier page sent it. Card
  // 2 stays, as it was not part of that sending.
  arrive()
  await count(1)
  // The app has ended.
  Lifetime.end()
  openCards()
  await count(1)
  await screen.findByText('Ayu')
})

it('looks up the cards of a whole unit a few at a time, and sends all but the one that the back end stumbles over', async () => {
  const left = Array.from({ length: 30 }, (_, index) => [`${index + 1}`.padStart(9, '0'), new Date()])
  Preferences.addUserId('besar')
  // Written as the app stores it, with numbers filled up to nine digits. JSON turns the dates into
  // text.
  localStorage.setItem('MervosaBox.scanned/besar/uji', JSON.stringify(left))
  let running = 0
  const find = async ({ id }: Kartu) => {
    // An eleventh lookup at the same time fails like a lost connection and would leave further
    // cards unsent. The timer below keeps lookups open long enough to overlap.
    if (++running > 10) throw new RequestError('proses terlalu lama')
    await new Promise((end) => setTimeout(end))
    running--
    if (id.endsWith('20')) throw new RequestError('Server Error', 500)
    return { nama: id }
  }
  const save = vi.fn(async (_cards: ScannedCard<Member>[]) => {})
  openCards({ find, save })
  fireEvent.click(await screen.findByRole('button', { name: 'Selesai' }))
  await screen.findByText('1 kartu belum terkirim: Server Error')
  expect(save.mock.calls[0]?.[0]).toHaveLength(29)
  await count(1)
})

it('sends all but the card that the back end refuses, and does not ask on where it refuses all', async () => {
  const left = Array.from({ length: 30 }, (_, index) => [`${index + 1}`.padStart(9, '0'), new Date(), true])
  const find = async ({ id }: Kartu) => ({ nama: id })
  const saveBut = (isRefused: (id: string) => boolean, status: number) =>
    vi.fn(async (cards: ScannedCard<Member>[]) => {
      // One refused card fails the whole batch, and the error does not say which one it was.
      if (cards.some(({ id }) => isRefused(id))) throw new RequestError('Anggota tidak dikenal', status)
    })
  // The last number bounds the sendings. Halving 30 cards down to a single one takes five rounds,
  // so at most 1 + 2 * 5 = 11 sendings, which is below 12. Where all are refused, a sending for
  // each card would go far beyond 14.
  for (const [isRefused, status, rest, most] of [
    [(id: string) => id.endsWith('20'), 422, 1, 12],
    // It stumbles over this card each time.
    [(id: string) => id.endsWith('20'), 500, 1, 12],
    [() => true, 422, 30, 14],
  ] as const) {
    // A user of its own for each case keeps the cards left by one from turning up in the next.
    const whose = `tolak${rest}/${status}`
    Preferences.addUserId(whose)
    localStorage.setItem(`MervosaBox.scanned/${whose}/uji`, JSON.stringify(left))
    const save = saveBut(isRefused, status)
    openCards({ find, save })
    fireEvent.click(await screen.findByRole('button', { name: 'Selesai' }))
    await screen.findByText('Anggota tidak dikenal')
    await count(rest)
    expect(save.mock.calls.length).toBeLessThan(most)
  }
})
