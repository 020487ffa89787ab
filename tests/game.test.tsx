// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { givenIndex, WidgetTextFieldGame } from '@/modules/game/components/widget_text_field_game'
import { GamePlayController } from '@/modules/game/controllers/game_play_controller'
import { subjects } from '../sandbox/data/soal'
import { choose, chooseFirst, fill, openApp, tap } from './app'
import { loseAnswers, openSandbox, openSandboxAs } from './sandbox'
import { show } from './show'

vi.mock('../sandbox/pictures/photos', () => import('./writing'))

const PLAY = { levelId: 'kuis1-10', levelNumber: '10', isReplay: false }

const pairs = subjects.flatMap(({ soal }) => soal)
/**
 * The status element repeats the question for screen readers. Without ignoring it, queryByText
 * could meet two matches and throw. With no known question on screen the pair is empty, and
 * answer() then types nothing.
 */
const pairOnScreen = () =>
  pairs.find(([question]) => screen.queryByText(question, { ignore: '[role=status]' })) ?? ['', '']

/** Types into the boxes of the question on screen: its answer, or the same letter throughout. */
async function answer(place: string, wrong = '') {
  // The place has to be awaited before the question is read, since pairOnScreen looks just once
  // and could still find the question before.
  await screen.findByText(place)
  const [, word] = pairOnScreen()
  for (const [index, letter] of [...word].entries()) {
    const box = screen.getByLabelText(`Huruf ${index + 1} dari ${word.length}`)
    // The box with the given letter is read-only and is passed over. Right letters go in as
    // capitals, so these tests also rely on case not mattering. Filling the last box hands the
    // word in, without a button.
    if (!box.hasAttribute('readonly')) fireEvent.change(box, { target: { value: wrong || letter.toUpperCase() } })
  }
}

it('gives the middle letter, of two the left one, and never the only one', () => {
  // For 'abcd' the middle letters are at 1 and 2, and the left one gives 1. A single letter gives
  // -1, for no place, as giving it would give away the answer. map also passes the index and the
  // array, so the result must depend on the first argument alone.
  const places = ['a', 'ab', 'abc', 'abcd', 'abcde', 'abcdef'].map(givenIndex)
  expect(places).toEqual([-1, 0, 1, 1, 2, 2])
})

it('counts each right answer once, also when its answer was lost or the level is played again', async () => {
  const { requests } = await openSandboxAs('baru')
  openApp('/menu-level-page', 'kuis1')
  await tap(/Level 10/)
  await answer('1/5')
  await screen.findByText('2/5')
  await waitFor(() => expect(screen.getByRole('status').textContent).toContain(pairOnScreen()[0]))
  // Three different letters are needed, because handing in the same word again costs no try. After
  // the third the tries are used up and the question counts as wrong.
  for (const wrong of ['x', 'y', 'z']) await answer('2/5', wrong)
  await screen.findByText('Kesempatan Habis')
  await tap('Soal Berikutnya')

  await screen.findByText('3/5')
  const answerAgain = loseAnswers('game-jawaban/update-or-create')
  await answer('3/5')
  await screen.findByText('Koneksi terputus. Silakan coba lagi')
  answerAgain()
  // Trying again sends the answer to question 3 once more and leads on to question 4. It still
  // counts once: questions 1, 3, 4 and 5 make the four right ones.
  await tap('Coba Lagi')
  await answer('4/5')
  await answer('5/5')
  await screen.findByLabelText('Benar 4')
  screen.getByLabelText('Salah 1')
  screen.getAllByLabelText('Level 10, 2,5 dari 3 bintang')
  await screen.findByLabelText('Skor Poin 40')

  await tap('Ulangi')
  // The first round gave 4 right answers and 40 points. All five are right now, but four of them
  // had their points already, so the score grows by 10 to 50 and not by 50 to 90.
  for (const place of ['1/5', '2/5', '3/5', '4/5', '5/5']) await answer(place)
  await screen.findByLabelText('Benar 5')
  await screen.findByLabelText('Skor Poin 50')
  await tap('Kembali')
  await waitFor(() => expect(location.pathname).toBe('/menu-level-page'))
  await screen.findByLabelText('Level 10, 3 dari 3 bintang')
  // The first round sends six: one for each of the five questions, plus the repetition for
  // question 3. The three wrong tries at question 2 thus make one request together. The second
  // round adds five.
  expect(requests.filter((request) => request.includes('update-or-create')).length).toBe(11)
})

it('ends a level that is played again from the result of before, which still stands below', async () => {
  const { requests } = await openSandboxAs('baru')
  // Begins on a result page with nothing right and goes on from there to the same level. The 50
  // points at the end can therefore not come from the result the test began with.
  openApp('/game-finish-page', { levelId: 'kuis1-10', levelNumber: '10', benar: 0, salah: 5 })
  await tap(/Siap Siaga/)
  await tap(/Level 10/)
  for (const place of ['1/5', '2/5', '3/5', '4/5', '5/5']) await answer(place)
  await screen.findByLabelText('Skor Poin 50')
  expect(requests.filter((request) => request.includes('finish')).length).toBe(3)
})

it('lets a wrong word be mended from its end or typed over, and takes no try for the same word again', async () => {
  await openSandboxAs('baru')
  openApp('/game-play-page', PLAY)
  await answer('1/5', 'x')
  const box = () => document.activeElement as HTMLInputElement
  // Enter hands in the same wrong word again. Of three tries the first wrong word took one, so 2
  // are left. Had Enter taken another, the next wrong word would leave 0 instead of the 1 expected
  // further down.
  fireEvent.keyDown(box(), { key: 'Enter' })
  await screen.findByText('Sisa kesempatan : 2')
  const [, word] = pairOnScreen()
  const letters = [...word].filter((_, index) => index !== givenIndex(word))
  screen
    .getAllByLabelText(/^Huruf/)
    .at(-1)
    ?.focus()
  // Starts in the last box and presses once for each letter that was typed, not for the given one.
  // box() looks up the focused element every time, so this works only if Backspace moves the focus
  // towards the front.
  for (const _ of letters) fireEvent.keyDown(box(), { key: 'Backspace' })
  // All letters are right except the last, so this is a new wrong word and costs a try.
  for (const letter of [...letters.slice(0, -1), 'x']) fireEvent.change(box(), { target: { value: letter } })
  await screen.findByText('Sisa kesempatan : 1')

  screen.getByLabelText(/^Huruf 1 dari/).focus()
  // Phones put a letter beside the one that stands there, also the same one.
  for (const letter of letters) fireEvent.change(box(), { target: { value: box().value + letter } })
  await screen.findByText('2/5')
})

it('takes a word that the keyboard offers, and letters that come together', async () => {
  await openSandboxAs('baru')
  openApp('/game-play-page', PLAY)
  await screen.findByText('1/5')
  const [, first] = pairOnScreen()
  await fill(`Huruf 1 dari ${first.length}`, first.slice(0, 1))
  // The last box receives the whole word with a blank behind it, as a keyboard inserts a
  // suggestion. It has to be spread over all boxes, and the blank must not count as a letter.
  await fill(`Huruf ${first.length} dari ${first.length}`, `${first} `)
  await screen.findByText('2/5')
  const [, second] = pairOnScreen()
  // Here the given letter is left out and the rest arrives in the first box in one piece, so it
  // has to flow around the box that is already filled.
  const letters = [...second].filter((_, index) => index !== givenIndex(second))
  await fill(`Huruf 1 dari ${second.length}`, letters.join(''))
  await screen.findByText('3/5')

  const [, third] = pairOnScreen()
  screen.getByLabelText(/^Huruf 1 dari/).focus()
  // Here every letter is typed, also the given one, which must not push the following letters one
  // box further.
  for (const letter of third)
    fireEvent.change(document.activeElement as HTMLInputElement, { target: { value: letter } })
  await screen.findByText('4/5')

  // A slow phone takes a while to give the next box the keyboard.
  const focus = vi.spyOn(HTMLElement.prototype, 'focus').mockImplementation(() => {})
  const [, fourth] = pairOnScreen()
  // With focus() doing nothing, the first box receives one letter and then two. It has to keep its
  // own letter and pass the second on.
  for (const end of [1, 2]) await fill(`Huruf 1 dari ${fourth.length}`, fourth.slice(0, end))
  focus.mockRestore()
  expect((screen.getByLabelText(/^Huruf 1 dari/) as HTMLInputElement).value).toBe(fourth[0])
})

// In 'Saat' the given letter is the one at index 1, and the same letter follows it, so typing it
// could be taken for either place. 'Api unggun' arrives in words with a blank behind each, one of
// which belongs to the answer.
it.each([
  ['Saat', [...'Saat']],
  ['Api unggun', ['Api ', 'unggun ']],
])('takes all of %s over the letters of a wrong try, with the one that is given', (answer, pieces) => {
  const onSubmit = vi.fn()
  show(<WidgetTextFieldGame jawaban={answer} isDisabled={false} onSubmit={onSubmit} />)
  const wrong = answer.replace(/.$/, 'x')
  for (const typed of [[...wrong], pieces]) {
    screen.getByLabelText(/^Huruf 1 dari/).focus()
    for (const piece of typed) {
      const box = document.activeElement as HTMLInputElement
      // In the second round the boxes still hold the wrong word, so each piece is added behind the
      // old letter. The focused box is looked up anew for every piece, since the focus moves on.
      fireEvent.change(box, { target: { value: box.value + piece } })
    }
  }
  // Exactly one call per complete word: one for the wrong try, one for the right answer, and none
  // for a half replaced mixture of both.
  expect(onSubmit.mock.calls).toEqual([[wrong], [answer]])
})

it('takes an answer as phones write it, where one has written the stored one, too', async () => {
  await openSandboxAs('baru')
  loseAnswers('getquiz', () => Response.json({ data: [{ _id: '1', jawaban: 'Do’a  ibu ' }] }))
  openApp('/game-play-page', PLAY)
  // The stored answer has a curly apostrophe, two blanks in a row and one at the end, but makes 8
  // boxes: D, o, ', a, blank, i, b, u. The empty entry stands for the given letter at index 3,
  // which is skipped.
  for (const [place, letter] of ['d', 'o', "'", '', ' ', 'i', 'b', 'u'].entries())
    if (letter) await fill(`Huruf ${place + 1} dari 8`, letter)
  await screen.findByText('Benar')
})

it('takes no more answers than there are tries, however fast they come', async () => {
  await openSandboxAs('baru')
  const play = new GamePlayController('kuis1-10', false)
  await play.listQuiz.reload()
  // Five different answers are handed in without waiting for anything in between. Three tries are
  // used up, and the other two must not bring the count to -2.
  for (let time = 0; time < 5; time++) play.sumitJawaban(`${time}`)
  expect(play.remainingTries).toBe(0)
})

it('goes on where a level was left, and ends none whose questions did not come', async () => {
  const { back, requests } = await openSandboxAs('baru')
  openApp('/menu-level-page', 'kuis1')
  await tap(/Level 10/)
  await answer('1/5')
  await screen.findByText('2/5')
  await tap('Kembali')
  await screen.findByText('Apakah Anda yakin ingin keluar dari soal ini?')
  await tap('Keluar')
  await screen.findByText('Siap Siaga')
  await tap(/Level 10/)
  await screen.findByText('2/5')

  // Empties the array in place, because the sandbox goes on writing to this same one. The check at
  // the end then sees just the requests of the level that failed to load. A list without questions
  // must not pass for a level that is finished.
  requests.length = 0
  back.switches.failure = 'error'
  openApp('/game-play-page', { ...PLAY, levelId: 'kuis1-11' })
  await screen.findByRole('button', { name: 'Coba lagi' })
  back.switches.failure = 'none'
  await tap('Coba lagi')
  await screen.findByText('1/5')
  expect(requests.join()).not.toContain('finish')
})

it('ranks the players of each body, and asks for no body that somebody does not belong to', async () => {
  const { back, requests } = await openSandbox()
  openApp('/index-game-page')
  await tap('Ranking', 'tab')
  await screen.findByText(/^Peringkat di SMP/)
  await screen.findAllByLabelText('Peringkat 1')
  const unit = back.world.accountOf('budi')?.member?.body.sekolahId
  const rankings = requests.filter((request) => request.includes('game-ranking?'))
  // every() is true for an empty list, so the length is checked too. Without any ranking request
  // the expression is 0, which is not true.
  expect(rankings.length && rankings.every((request) => request.includes(`?area=${unit}&`))).toBe(true)

  // Not every profile has the numbers of its headquarters.
  const { user } = session()
  // The number is kept before the profile loses it. The text 'null' must not go into the request:
  // the tab has to ask for the real number all the same.
  const kwarda = user?.propinsi_sekolah_id
  Object.assign(user ?? {}, { propinsi_sekolah_id: 'null' })
  await tap('Kwarda', 'tab')
  await screen.findByText(/^Peringkat di Kwarda/)
  await waitFor(() => expect(requests.at(-1)).toContain(`game-ranking?area=${kwarda}&`))
})

it('proposes questions once, and takes no blank one', async () => {
  const { requests } = await openSandboxAs('baru')
  openApp('/soal-rekomendasi-page')
  await tap('Soal', 'tab')
  await screen.findByText('Tidak Ada Data')
  await tap('Buat Soal')
  await choose('Kategori Pelajaran', 'Pertolongan Pertama')
  await choose('Kategori Soal', 'Kotak P3K')
  await choose('Tingkatan', 'Penggalang')
  await tap('Simpan')
  await screen.findByText('Soal tidak boleh kosong')
  await tap('Tambah Soal')
  await fill('Pertanyaan', 'Obat luka lecet?')
  await fill('Jawaban', ' ')
  await tap('Simpan')
  await screen.findByText('Jawaban ke 1 kosong')
  await fill('Jawaban', 'Betadin')

  // The sandbox has stored the proposal although the answer got lost. The next save carries
  // another answer text, yet must change that proposal instead of adding one: the list shows it
  // once, with 'Antiseptik', and a single submit was sent.
  const answerAgain = loseAnswers('rekomendasi-soal/submit')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await fill('Jawaban', 'Antiseptik')
  await tap('Simpan')
  await waitFor(() => expect(screen.queryByText('Tambah Soal')).toBeNull())
  await screen.findByText(/^Penggalang •/)
  expect(screen.getAllByText('Pertolongan Pertama').length).toBe(1)
  fireEvent.click(screen.getByText('Pertolongan Pertama'))
  await screen.findByText('Antiseptik')
  await tap('Kembali')
  await chooseFirst('Hapus')
  await tap('Ya')
  await screen.findByText('Tidak Ada Data')
  expect(requests.filter((request) => request.includes('submit')).length).toBe(1)
})

it('asks somebody without an account to sign in where the back end wants to know them', async () => {
  await openSandbox({ email: '' })
  // The second argument replaces the answer of this request, here with a 401, which has to lead to
  // the invitation to sign in rather than to an error.
  loseAnswers('master-game', () => Response.json({ meta: { message: 'Unauthorized' } }, { status: 401 }))
  openApp('/game-dashboard-page')
  await screen.findByText('Masukkan email dan password untuk mengakses fitur')
})

it.each([
  ['kuis1', 'Siap Siaga'],
  ['kuis99', 'Mini Game'],
])('leads from a link to %s to %s', async (id, title) => {
  await openSandbox()
  openApp('/open-deep-link-games-page', id)
  await screen.findByText(title)
})
