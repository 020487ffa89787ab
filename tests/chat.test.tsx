// @vitest-environment jsdom
import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { ChatChannel } from '@/modules/chat/controllers/chat_channel'
import { ChatMessages } from '@/modules/chat/controllers/chat_messages'
import { cloud, type PushListeners } from '@/platform/cloud/cloud'
import { Controllers } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { Account } from '../sandbox/world'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox } from './sandbox'

vi.mock('@/platform/picking', () => import('./writing'))

/** The time below a message that has just arrived. */
const ARRIVED = /^· (now|\d+ d)$/

/**
 * Both sides write into one collection for each channel, so a test can read the whole conversation
 * in one place.
 */
const pathOf = (channel: string) => `messages/${channel}/messages`
/** What stands in a conversation, whoever may see it. */
const stored = async (channel: string) =>
  (await cloud.documents()).read(pathOf(channel), { by: 'created_at', count: 99 })

/** Messages from one person to another, a minute apart. */
async function write(channel: string, sender_id: string, receiverId: string, texts: string[], hour = '10') {
  const documents = await cloud.documents()
  for (const [minute, message] of texts.entries()) {
    // The minute is padded, so sorting as text is also sorting by time: the fourth text of hour
    // '10' gets 10:03. The far year puts these after whatever is written while the test runs.
    // Sixty texts fill the hour.
    const created_at = `2999-01-01 ${hour}:${`${minute}`.padStart(2, '0')}:00.000`
    // The hour is part of the id, so the same text can be written in two hours without one
    // replacing the other.
    await documents.write(pathOf(channel), `${hour}-${message}`, { sender_id, receiverId, message, created_at })
  }
}
async function say(text: string) {
  await fill('Ketik di sini...', text)
  await tap('Kirim')
}
async function remove(text: string) {
  // The name of a message's button ends with a colon and the text. Tying the match to the end
  // keeps it from hitting a message that merely contains the words.
  await tap(new RegExp(`: ${text}$`))
  await tap('Hapus', 'menuitem')
  await tap('Ya')
}

it('sends a message to both sides, tells the receiver, and takes it back for both after a question', async () => {
  const { back } = await openSandbox()
  openApp('/chat-page', 'baru')
  await screen.findByText('Tidak ada pesan yang ditemukan')
  await screen.findByText('@baru')
  await say('  Halo Sari! ')
  await screen.findByText(ARRIVED)
  const names = { sender_id: 'budi', receiverId: 'baru', senderName: 'Budi Santoso' }
  // The text was typed with blanks around it and is stored without them.
  expect(await stored('baru-budi')).toMatchObject([{ ...names, message: 'Halo Sari!', seen: false, image: null }])
  const [notice] = back.world.noticesOf(back.world.accountOf('baru') as Account)
  expect(notice).toMatchObject({ kind: 'NOTIFICATION_MESSAGE', key: 'budi' })

  await write('baru-budi', 'baru', 'budi', ['Halo Budi'])
  await screen.findByText('Halo Budi')
  // The two deletions differ. One's own message is replaced by a note for both sides, while one
  // from the other person disappears from this screen but stays in the store, as the check at the
  // end shows.
  await remove('Halo Sari!')
  await screen.findByText('Pesan telah dihapus')
  await remove('Halo Budi')
  await waitFor(() => expect(screen.queryByText('Halo Budi')).toBeNull())
  const left = [
    { message: 'Halo Budi', seen: true },
    { message: 'Pesan telah dihapus', seen: false },
  ]
  expect(await stored('baru-budi')).toMatchObject(left)
})

it('keeps a message that did not get through with its picture, and sends it once', async () => {
  const { back, requests } = await openSandbox()
  openApp('/chat-page', 'baru')
  await screen.findByText('Tidak ada pesan yang ditemukan')
  await tap('Tambah gambar')
  await tap('Pilih Galeri', 'menuitem')
  await screen.findByRole('button', { name: /^Hapus gambar/ })
  // Set before sending, so that the message fails while the picture is already chosen. Nothing may
  // reach the conversation, but text and picture must stay on the screen to be sent again.
  back.switches.failure = 'cut'
  await say('Sudah sampai?')
  await screen.findByText(/Belum terkirim/)
  await screen.findByRole('button', { name: 'Lihat gambar dari Anda' })
  expect(await stored('baru-budi')).toEqual([])

  // The cloud takes it, but its answer is lost: what stands in the conversation has arrived all the same.
  back.switches.failure = 'none'
  const restore = loseAnswers('cloud/documents')
  await tap('Kirim lagi')
  // Answers may be restored only after the request has reached the back end. Any earlier, the
  // answer could still get through and nothing would have been lost.
  await waitFor(() => expect(requests.join()).toContain('POST cloud/documents'))
  restore()
  await screen.findByText(ARRIVED)
  expect(screen.queryByText(/Belum terkirim/)).toBeNull()
  screen.getByText('Sudah sampai?')
  // One row, though the app was told of a failure twice: the message found in the conversation has
  // replaced the one marked as unsent.
  expect(await stored('baru-budi')).toMatchObject([{ image: expect.stringContaining('/api/files/unggahan/') }])
  expect(requests.filter((request) => request.includes('with-image'))).toHaveLength(2)
})

it('still has what was not sent after the app has ended, and sends it then', async () => {
  const { back } = await openSandbox()
  openApp('/chat-page', 'baru')
  await screen.findByText('Tidak ada pesan yang ditemukan')
  back.switches.failure = 'cut'
  await say('Sudah sampai?')
  await screen.findByText(/Belum terkirim/)
  // A second text that is typed but not sent. It has to come back in the field, while the failed
  // message comes back with 'Kirim lagi'; the two are kept apart.
  await fill('Ketik di sini...', 'Halo')
  back.switches.failure = 'none'
  Controllers.endSession()
  openApp('/chat-page', 'baru')
  expect(await screen.findByLabelText('Ketik di sini...')).toHaveProperty('value', 'Halo')
  await tap('Kirim lagi')
  await screen.findByText(ARRIVED)
  // The draft is not among the stored messages: sending again concerns the failed one alone.
  expect(await stored('baru-budi')).toMatchObject([{ message: 'Sudah sampai?' }])
})

it('lets parents begin to talk to leaders of the child alone', async () => {
  await openSandbox({ email: 'ortu@mervosa.test' })
  openApp('/chat-page', 'budi')
  await screen.findByText('Anda tidak dapat berkirim pesan dengan akun ini')
})

it('lets parents speak in their own name, with no more rights than the back end gives', async () => {
  const { back } = await openSandbox({ email: 'ortu@mervosa.test' })
  // The parent now looks at the app as the child 'adik'. The message must still go out under the
  // parent's own id, both in the row and in the headers.
  Preferences.actAs({ uid: 'ortu', userId: 'adik', idAnggota: '' })
  openApp('/chat-page', 'gudep')
  await screen.findByText('Baik Bu, semoga lekas sembuh')
  // Without an implementation the spy passes the calls on and merely records them. It starts after
  // the page has loaded, so as to catch what sending asks for.
  const sent = vi.spyOn(globalThis, 'fetch')
  await say('Terima kasih')
  await screen.findByText(ARRIVED)
  // If no such request was made, the empty array leaves the options undefined, and the checks on
  // the headers fail instead of the destructuring.
  const [, options] = sent.mock.calls.find(([address]) => `${address}`.includes('last-message')) ?? []
  const headers = new Headers(options?.headers)
  expect(headers.get('Authorization')).toMatch(/access\/ortu/)
  expect(headers.get('userID')).toBe('ortu')
  const [message] = await stored('gudep-ortu')
  expect(message).toMatchObject({ sender_id: 'ortu', senderName: 'Orang Tua Aisyah Ramadhani' })

  back.world.accountOf('gudep')?.blocked.add('ortu')
  await say('Masih di sana?')
  await screen.findByText(/Pesan tidak dapat dikirim/)
  // A message on a blocked conversation has to be kept out of the store and not just marked on the
  // screen, so the rows are counted too.
  expect(await stored('gudep-ortu')).toHaveLength(3)
})

it('calls a parent by the child of whom they have written last, also once they look at another one', async () => {
  const { back } = await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/user-chat-page')
  await screen.findByText('Orang Tua Aisyah Ramadhani')
  // The parent turns to the other child without writing again. The name has to stay with the child
  // of the last message, in the list as well as in the conversation.
  Object.assign(back.world.accountOf('ortu')?.parent ?? {}, { active: 'kakak' })
  openApp('/user-chat-page')
  await tap(/^Orang Tua Aisyah/)
  await screen.findByRole('heading', { name: 'Orang Tua Aisyah Ramadhani' })
})

it('shows nobody what others write, where their ids begin alike', async () => {
  await openSandbox()
  // The channel holds no more than the first five characters of an id, so 'tu.kwarda' and
  // 'tu.kwarcab' both end up in 'budi-tu.kw'.
  const channel = 'budi-tu.kw'
  await write(channel, 'tu.kwarda', 'budi', ['Surat sudah terbit'], '08')
  // Sixty messages from the other sender, later than the one at 08:00. A page is fifty rows, so
  // the newest page holds nothing for this conversation, and the app has to look further back
  // without showing what it passes.
  const secrets = Array.from({ length: 60 }, (_, index) => `Rahasia ${index}`)
  await write(channel, 'tu.kwarcab', 'budi', secrets)
  openApp('/chat-page', 'tu.kwarda')
  await screen.findByText('Surat sudah terbit')
  expect(screen.queryByText(/Rahasia/)).toBeNull()
})

it('begins a long conversation at its end, and leaves nothing out between what is old and what is new', async () => {
  await openSandbox()
  // Used without a page, so that the rows can be counted exactly.
  const messages = new ChatMessages(new ChatChannel('kakak'))
  messages.start()
  await waitFor(() => expect(messages.rows).toHaveLength(50))
  // The newest message of the old conversation, kept as a mark: new ones have to join on directly
  // above it.
  const [last] = messages.rows
  await messages.loadMore()
  expect(messages.rows).toHaveLength(99)
  const texts = (count: number, about: string) => Array.from({ length: count }, (_, index) => `${about} ${index}`)
  await write('budi-kakak', 'kakak', 'budi', texts(3, 'Baru'))
  await waitFor(() =>
    expect(messages.rows.slice(0, 4).map(({ message }) => message)).toEqual([
      'Baru 2',
      'Baru 1',
      'Baru 0',
      last?.message,
    ]),
  )
  // The 99 rows that were loaded and the three new ones. What arrives live is added and pushes
  // nothing out.
  expect(messages.rows).toHaveLength(102)

  messages.end()
  // Written while nobody listens, and in a later hour so that they come after the three at ten
  // o'clock. Being 55, they do not fit into the first page of fifty, which is where a gap could
  // arise.
  await write('budi-kakak', 'kakak', 'budi', texts(55, 'Lama pergi'), '11')
  messages.start()
  await waitFor(() => expect(messages.rows).toHaveLength(50))
  await messages.loadMore()
  // Newest first, 'Lama pergi 54' is at index 0 and 'Lama pergi 0' at 54. The three from before
  // follow at 55 to 57 and the marked message at 58, so this slice lies right across the seam.
  expect(messages.rows.slice(54, 59).map(({ message }) => message)).toEqual([
    'Lama pergi 0',
    'Baru 2',
    'Baru 1',
    'Baru 0',
    last?.message,
  ])
  messages.end()
})

it('lists the conversations, without those of blocked people, and brings them up to date on the way back', async () => {
  await openSandbox()
  openApp('/splash-page')
  await tap('Pesan', 'tab')
  const rows = async () =>
    (await screen.findAllByRole('button', { name: /Ramadhan|Wibowo|Anggraini|Prakoso/ })).map(
      ({ textContent }) => textContent,
    )
  // The pattern knows four names but three rows are expected, as the blocked person is to be left
  // out.
  await waitFor(async () => expect(await rows()).toHaveLength(3))
  await tap(/Anggraini/)
  await say('Sama-sama Kak')
  await screen.findByText(ARRIVED)
  Nav.back()
  // Name and last message follow each other without a blank, because textContent joins
  // neighbouring elements. The conversation just written in has moved to the top.
  await waitFor(async () => expect((await rows())[0]).toContain('Dewi AnggrainiSama-sama Kak'))
})

it('tells anew each minute how long ago somebody wrote', async () => {
  await openSandbox()
  // Done before the page opens, so that the interval it sets is the replaced one. setTimeout stays
  // real, since findBy needs it.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  openApp('/user-chat-page')
  const [time] = await screen.findAllByText(/^\d+ m$/)
  const minutes = Number.parseInt(time?.textContent ?? '', 10)
  // 180,000 ms are three minutes, so '5 m' has to become '8 m' in the same element, without a
  // reload.
  act(() => void vi.advanceTimersByTime(180_000))
  expect(time?.textContent).toBe(`${minutes + 3} m`)
  vi.useRealTimers()
})

it('keeps both conversations in the list whose messages stand in one place', async () => {
  await openSandbox()
  openApp('/user-chat-page')
  await screen.findByText('Dewi Anggraini')
  // Both ids lead to the same channel, so a list that went by the channel alone would let the
  // second conversation take the place of the first.
  for (const id of ['tu.kwarda', 'tu.kwarcab']) {
    Nav.to('/chat-page', id)
    await say(`Halo ${id}`)
    await screen.findByText(ARRIVED)
    Nav.back()
    await screen.findByRole('button', { name: new RegExp(`Halo ${id}\\b`) })
  }
  await screen.findByRole('button', { name: /Halo tu.kwarda\b/ })
})

it('keeps the list up to date, announces nothing that is being read, and says what has not got through', async () => {
  const { back } = await openSandbox()
  let listeners = {} as PushListeners
  // Catches the listeners that the app hands over, so the test can deliver pushes itself.
  vi.spyOn(cloud, 'listenToPushes').mockImplementation((given) => {
    listeners = given
    return () => {}
  })
  // Acts as the sender's phone: the back end is told of the message first and the push follows, so
  // whoever reads the list because of the push already finds the new text.
  const tell = async (message: string) => {
    const body = new URLSearchParams({ receiverId: 'budi', sender_id: 'dewasa', channelId: 'budi-dewas', message })
    const headers = { Authorization: 'Bearer sandbox', userID: 'dewasa' }
    await fetch('http://sandbox/api/general/last-message/update-or-create', { method: 'POST', headers, body })
    listeners.onMessage({ title: 'Mervosa', body: message, data: { key: 'dewasa', type: 'NOTIFICATION_MESSAGE' } })
  }
  openApp('/user-chat-page')
  await screen.findByText('Dewi Anggraini')
  expect(screen.queryByText('Bimo Prakoso')).toBeNull()
  await tell('Kumpul jam tiga')
  await screen.findByRole('button', { name: /Dewi AnggrainiKumpul jam tiga/ })

  await tap(/Dewi Anggraini/)
  await screen.findByText(/bagus-bagus fotonya/)
  await tell('Bawa tali')
  const announced = Array.from(document.querySelectorAll('body > button'), ({ textContent }) => textContent)
  // 'Kumpul jam tiga' came while the list was open and is announced. 'Bawa tali' came while its
  // conversation was being read and must not be.
  expect(announced).toEqual(['Mervosa\nKumpul jam tiga'])
  back.switches.failure = 'cut'
  await say('Siap Kak')
  Nav.back()
  await screen.findByRole('button', { name: /Dewi AnggrainiPesan belum terkirim/ })
  // Only who has written before stands in the list.
  act(() => void Nav.to('/chat-page', 'privat'))
  // Holds the request until the page has been left. The failure then arrives on the list, where
  // 'privat' has no row to show it in, so it has to be said in a message.
  const letGo = holdAnswers('last-message')
  await say('Salam kenal')
  act(() => void Nav.back())
  await letGo()
  await screen.findByText('Pesan belum terkirim. Pilih lagi penerimanya untuk mengirim')
})

it('tells the next person nothing of a message that was still on its way', async () => {
  await openSandbox()
  // Fetched before the spy is set, because the mock below passes on everything but write from the
  // real one.
  const documents = await cloud.documents()
  let fail = () => {}
  const write = vi.fn(
    () =>
      new Promise<void>((_, reject) => {
        // Hands the rejection to the test, so that sending can fail at a chosen moment.
        fail = () => reject(new Error('cut'))
      }),
  )
  vi.spyOn(cloud, 'documents').mockResolvedValue({ ...documents, write })
  openApp('/chat-page', 'gudep')
  await say('Siap Kak')
  // Until write has been called, fail is still the function that does nothing, and calling it
  // would not end the sending.
  await waitFor(() => expect(write).toHaveBeenCalled())
  await act(() => session().logoutCallback())
  fail()
  // Gives the rejection time to be dealt with. Checked at once, the message would be absent simply
  // because nothing had happened yet.
  await new Promise((done) => setTimeout(done, 20))
  expect(screen.queryByText(/Pesan belum terkirim/)).toBeNull()
})
