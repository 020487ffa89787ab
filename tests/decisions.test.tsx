// @vitest-environment jsdom

import { fireEvent, screen, waitFor } from '@testing-library/react'
import { autorun } from 'mobx'
import { expect, it, onTestFinished, vi } from 'vitest'
import { type Deed, DeedButtons } from '@/components/appbars/deed_bar'
import { TickAll, TickRow } from '@/components/forms/tick_row'
import { type CloudAccount, cloud } from '@/platform/cloud/cloud'
import { UnsureError } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { pause } from '@/utils/utility'
import { fill, tap } from './app'
import { show } from './show'

type Letter = { isOpen: boolean; notes: number }
/**
 * The button disappears when the record no longer allows the decision or when it has just been
 * taken, so its absence marks the end of both paths.
 */
const isDecided = () => waitFor(() => expect(screen.queryByRole('button', { name: 'Tolak' })).toBeNull())

/** Shows the buttons of a letter that waits, and what the back end does with a decision. */
function showLetter(decide: (note: string) => Promise<unknown>, more: Partial<Deed<Letter>> = {}) {
  // The state of the back end, which tests change while the buttons are shown. With isCut loading
  // fails, and with isSilent it never answers.
  const server = { isOpen: true, notes: 0, isCut: false, isSilent: false }
  const run = vi.fn((_: Letter, note: string) => decide(note))
  // Reads server anew at each load and returns a fresh object, so a change to server reaches the
  // buttons only through another load.
  const data = new Remote(async () => {
    if (server.isSilent) await new Promise(() => {})
    if (server.isCut) throw new Error('Koneksi terputus')
    return { isOpen: server.isOpen, notes: server.notes }
  })
  data.start()
  // What a test passes comes last and so replaces the defaults, which lets it take run away by
  // passing undefined.
  const deed = { label: 'Tolak', isOffered: ({ isOpen }: Letter) => isOpen, run, ...more }
  // The second deed is never offered and so must not appear among the buttons.
  show(<DeedButtons data={data} deeds={[deed, { ...deed, label: 'Tandatangani', isOffered: () => false }]} />)
  return { server, run }
}

it('offers what the record allows, and takes a decision once also when its new state does not arrive', async () => {
  const { server, run } = showLetter(async () => {
    // From here on loading fails, so the buttons must disappear because of the decision itself and
    // not because of a new record.
    server.isCut = true
  })
  const button = await screen.findByRole('button', { name: 'Tolak' })
  expect(screen.getAllByRole('button')).toHaveLength(1)
  fireEvent.click(button)
  // The second click follows without a pause, before the first decision can have been answered.
  fireEvent.click(button)
  await isDecided()
  expect(run).toHaveBeenCalledOnce()
})

it('offers nothing on what an own decision has changed, where the page is opened again before that shows', async () => {
  const { server, run } = showLetter(async () => {
    server.isSilent = true
  })
  await tap('Tolak')
  await isDecided()
  expect(run).toHaveBeenCalledOnce()
  // The page is opened anew with the record that run was given, the one from before the decision.
  // As its loader never answers, that old record is all the new page has.
  const letter = new Remote<Letter>(() => new Promise(() => {}), { known: run.mock.calls[0]?.[0] })
  letter.start()
  show(<DeedButtons data={letter} deeds={[{ label: 'Setujui', isOffered: ({ isOpen }) => isOpen, run }]} />)
  // The old record still says it is open, so the button is drawn, but it stays disabled until the
  // real state is known.
  expect(screen.getByRole('button', { name: 'Setujui' }).ariaDisabled).toBe('true')
})

it('holds the note of a failed decision at the next tap, but not for what has been decided meanwhile', async () => {
  const note = { title: 'Tolak surat?', note: 'Alasan' }
  const { server, run } = showLetter(() => Promise.reject(new Error('Koneksi terputus')), { confirm: note })
  await tap('Tolak')
  // A note is required here, so confirming without one shows an error and leaves the dialog open.
  await tap('Ya')
  await screen.findByText('Alasan tidak boleh kosong')
  await fill('Alasan', 'Data kurang')
  await tap('Ya')
  await waitFor(() => expect(run).toHaveBeenCalledOnce())
  // The dialog closes after the failure too, so the note in the next one has been kept outside it.
  await waitFor(() => expect(screen.queryByLabelText('Alasan')).toBeNull())
  await tap('Tolak')
  expect((await screen.findByLabelText<HTMLInputElement>('Alasan')).value).toBe('Data kurang')

  // Somebody else decides while the dialog is open. Confirming must look at the record again
  // before it calls run, so the count stays at one.
  server.isOpen = false
  await tap('Ya')
  await isDecided()
  await screen.findByText('Data sudah berubah. Silakan periksa kembali')
  expect(run).toHaveBeenCalledOnce()
})

it('finds the note again after a new sign-in, but not on the page of somebody else', async () => {
  Preferences.addUserId('budi')
  // The open page and its argument tell whose note it is, so the stack of pages is replaced by one
  // the test controls.
  const opened = vi.spyOn(Nav, 'opened').mockReturnValue([{ name: '/pencapaian-page', arg: 1 }])
  onTestFinished(() => opened.mockRestore())
  const confirm = { title: 'Tolak surat?', note: 'Alasan' }
  showLetter(async () => {}, { confirm })
  await tap('Tolak')
  await fill('Alasan', 'Data kurang')
  // The session breaks off under the name of the user and then ends. The note must come through
  // both steps.
  Controllers.breakOff('budi')
  Controllers.endSession()
  // The other page comes first, which also shows that looking there does not use up the note of
  // page 1.
  for (const [arg, written] of [
    [2, ''],
    [1, 'Data kurang'],
  ]) {
    opened.mockReturnValue([{ name: '/pencapaian-page', arg }])
    showLetter(async () => {}, { confirm })
    await tap('Tolak')
    expect((await screen.findByLabelText<HTMLInputElement>('Alasan')).value).toBe(written)
    await tap('Tidak')
  }
})

it.each([
  ['a decision', async () => {}],
  ['a refusal: somebody else may have decided', () => Promise.reject(new Error('Sudah diputuskan'))],
])('loads the list below again after %s', async (_, decide) => {
  const load = vi.fn(async () => 'Menunggu')
  const list = new Remote(load)
  // Observing the value stands for a page below that still shows the list, while start accounts
  // for the first of the two loads.
  const stop = autorun(() => list.value)
  await list.start()
  showLetter(decide)
  await tap('Tolak')
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2))
  stop()
})

it('says at once that an answer was lost, and sends nothing again before it has seen the record', async () => {
  const { server, run } = showLetter(() => {
    // The back end falls silent together with the lost answer, so the message has to appear
    // without waiting for the record.
    server.isSilent = true
    return Promise.reject(new UnsureError(''))
  })
  await tap('Tolak')
  await screen.findByText(/^Koneksi terputus/)
  // The decision had arrived after all. The next tap loads the record, finds it closed and does
  // not call run again.
  Object.assign(server, { isSilent: false, isOpen: false })
  await tap('Tolak')
  await isDecided()
  expect(run).toHaveBeenCalledOnce()
})

it('opens what does the deed, and shows the record anew once that has closed', async () => {
  const note = new Field('Catatan', '')
  const decide = async () => {
    server.isOpen = false
  }
  const opens = vi.fn(() => runAction({ run: decide }))
  // With opens in place of run, the deed is done by what opens, and the buttons wait for that to
  // end before they load the record. The form is checked first, so an empty field stops the deed
  // before anything opens.
  const { server } = showLetter(async () => {}, { run: undefined, opens, form: new Form({ note }) })
  await tap('Tolak')
  expect([opens.mock.calls.length, note.error]).toEqual([0, 'Catatan tidak boleh kosong'])
  note.set('Data kurang')
  await tap('Tolak')
  await isDecided()
  expect(opens).toHaveBeenCalledOnce()
})

it('opens a sheet that was put off again, also while the record is still being loaded', async () => {
  // Resolves without changing anything, like a sheet that was closed unused.
  const opens = vi.fn(async () => {})
  const { server } = showLetter(async () => {}, { opens })
  const button = await screen.findByRole('button', { name: 'Tolak' })
  // The load that follows the first opening never ends, and the button must work again all the
  // same.
  server.isSilent = true
  for (const times of [1, 2]) {
    fireEvent.click(button)
    await waitFor(() => expect(opens).toHaveBeenCalledTimes(times))
    // Lets the opening that has just resolved finish before the next click, which would otherwise
    // fall into the same run.
    await pause(0)
  }
})

it('keeps what was written for a decision that is put off', async () => {
  showLetter(async () => {}, { confirm: { title: 'Tolak surat?', note: 'Alasan' } })
  await tap('Tolak')
  await fill('Alasan', 'Data kurang')
  // Putting off closes the dialog as a failure does, and the text must be there again at the next
  // tap.
  await tap('Tidak')
  await waitFor(() => expect(screen.queryByLabelText('Alasan')).toBeNull())
  await tap('Tolak')
  expect((await screen.findByLabelText<HTMLInputElement>('Alasan')).value).toBe('Data kurang')
})

it('offers nothing that was written about one member for the next', async () => {
  const chosen = new Remote<{ id: number }[]>(async () => [], { known: [{ id: 1 }] })
  const confirm = { title: 'Setujui?', note: 'Nomor SHB' }
  show(<DeedButtons data={chosen} deeds={[{ label: 'Setujui', isOffered: () => true, confirm }]} />)
  await tap('Setujui')
  await fill('Nomor SHB', '12/2027')
  await tap('Tidak')
  await waitFor(() => expect(screen.queryByLabelText('Nomor SHB')).toBeNull())
  // The choice changes while the same buttons stay on screen, so the note has to belong to the
  // record and not to the button.
  chosen.value = [{ id: 2 }]
  await tap('Setujui')
  expect((await screen.findByLabelText<HTMLInputElement>('Nomor SHB')).value).toBe('')
})

it('asks for the right, and for a note that may stay empty', async () => {
  // Somebody has to be signed in for the permission to be looked at, and an empty account is
  // enough.
  vi.spyOn(cloud, 'user', 'get').mockReturnValue({} as CloudAccount)
  const confirm = { title: 'Tolak surat?', note: 'Catatan', isNoteFree: true }
  // Uses server, which is declared below. That works because the function runs only after a tap.
  const addNote = async () => {
    // Changes the record but leaves it open, so the button stays and further notes can be given.
    server.notes++
  }
  const { server, run } = showLetter(addNote, { permission: 'reject-tpod', confirm })
  await tap('Tolak')
  await screen.findByText('Anda tidak mendapatkan akses untuk fitur ini')
  await tap('Tutup')
  Preferences.addAccessPermissions(['reject-tpod'])
  await tap('Tolak')
  await tap('Ya')
  // A free note that was left out reaches run as an empty text, not as undefined.
  await waitFor(() => expect(run).toHaveBeenCalledWith({ isOpen: true, notes: 0 }, '', expect.anything()))

  await tap('Tolak')
  await fill('Catatan', 'Data kurang')
  await tap('Ya')
  await waitFor(() => expect(run).toHaveBeenCalledTimes(2))
  // A note that was sent is done with, unlike one whose sending failed, so the dialog opens empty.
  await tap('Tolak')
  expect((await screen.findByLabelText<HTMLInputElement>('Catatan')).value).toBe('')
})

it('ticks rows one by one and all at once, also those that have not been loaded', async () => {
  const all = Array.from({ length: 12 }, (_, id) => ({ id, name: `Anggota ${id}` }))
  // Starts with Anggota 1 ticked. Only three of the twelve rows are drawn below, so the counts
  // cannot come from what is on screen.
  const ticks = new Ticks(all.slice(1, 2))
  show(
    <>
      <TickAll ticks={ticks} total={12} />
      {all.slice(0, 3).map((row) => (
        <TickRow key={row.id} ticks={ticks} row={row} title={row.name} />
      ))}
    </>,
  )
  await tap('Anggota 2', 'checkbox')
  await screen.findByText('2 dipilih dari 12')
  expect(ticks.among(all)).toEqual([all[1], all[2]])

  await tap('Semua', 'checkbox')
  expect(ticks.isWhole).toBe(true)
  await tap('Anggota 0', 'checkbox')
  await screen.findByText('11 dipilih dari 12')
  // Leaving one out of the whole keeps the other eleven, including the nine rows that were never
  // drawn.
  expect([ticks.isWhole, ticks.among(all)]).toEqual([false, all.slice(1)])
  await tap('Semua', 'checkbox')
  // The first tap fills the eleven up to the whole, and only the second one clears it.
  await tap('Semua', 'checkbox')
  await screen.findByText('0 dipilih dari 12')
})
