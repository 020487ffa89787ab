// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { BackHandler, type GestureResponderEvent, Text } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { beforeEach, expect, it, vi } from 'vitest'
import { MaintenanceDialog } from '@/components/dialogs/maintenance_dialog'
import { UpdateDialog } from '@/components/dialogs/update_dialog'
import { SwitchRow } from '@/components/forms/custom_switch_field'
import { FormField } from '@/components/forms/form_field'
import { OverlayHost } from '@/components/frame/overlay_host'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { type CloudAccount, cloud } from '@/platform/cloud/cloud'
import { Field } from '@/state/form'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { overlay } from '@/utils/overlay'
import { hold, isMeant } from '@/utils/place'
import { Preferences } from '@/utils/preferences'
import { Sizes } from '@/utils/sizes'
import { makeTheme, ThemeProvider } from '@/utils/theme'
import { tap, touch } from './app'

/**
 * Exercises what lies over a page, such as dialogs, sheets, messages and the loading overlay, and
 * the rules for which taps count. `show` renders a page inside OverlayHost, and the tests then
 * call the utilities directly, whose output appears in that host through the shared `overlay`
 * state. A bare host is rendered before each test, and a test that needs a page of its own calls
 * `show` again, which replaces it. Tap times are often passed in by hand, so double taps need no
 * real waiting. The measures here are fixed because jsdom lays nothing out.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }

/**
 * Unmounts the former tree first, so that there is one host at a time and queries find nothing
 * twice.
 */
const show = (page: React.ReactNode = null) => {
  cleanup()
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ThemeProvider value={makeTheme(false)}>
        <OverlayHost>{page}</OverlayHost>
      </ThemeProvider>
    </SafeAreaProvider>,
  )
}
const dialog = () => screen.queryByRole('dialog')
/**
 * In a browser the Escape key plays the part of the back key. The search waits for the dialog, so
 * this may be called right after opening one.
 */
const pressBack = async () => fireEvent.keyDown(await screen.findByRole('dialog'), { key: 'Escape' })
/** The first tap is the second of a double one, and leaves it open. */
const tapBeside = async () => {
  const beside = (await screen.findByRole('dialog')).querySelector('[aria-hidden]') as Element
  // Counts from the tap at 1000 that opened the sheet: 300 later is still part of a double tap,
  // 1000 later is a tap of its own.
  touch(beside, 1300)
  expect(overlay.dialogs).toHaveLength(1)
  touch(beside, 2000)
}

beforeEach(() => {
  // Set before rendering, and to the same width as the frame in `metrics`.
  Sizes.setScreenAwareConstant(390)
  show()
})

it('shows the newest message above a dialog, and below the one that opens next', async () => {
  DialogUtils.showInfoDialog({ message: 'Info' })
  act(() => MessageUtils.success('Tersimpan'))
  act(() => MessageUtils.failed('Gagal'))
  // The call answers with a promise that lasts as long as the dialog. `void` keeps it from act,
  // which would otherwise wait for it.
  act(() => void DialogUtils.showInfoDialog({ message: 'Periksa' }))
  await waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Gagal'))
  // What comes later in the document is drawn on top, so the order of the texts is the order of
  // the layers.
  expect(document.body.textContent).toMatch(/Info.*Gagal.*Periksa/)
})

it('takes away with the next tap what the last one was told', async () => {
  show(
    <CustomOnTap onTap={() => {}}>
      <Text>Kirim</Text>
    </CustomOnTap>,
  )
  act(() => MessageUtils.success('Tersimpan'))
  await tap('Kirim')
  expect(overlay.message).toBeUndefined()
})

it('leaves the top of a page free once the dialog has closed below a message', async () => {
  // Looks for an inline top margin on the message or around it. `hidden` lets the query find a
  // message that is hidden from assistive technology while a dialog is open.
  const isAtTop = () => !!screen.getByRole('alert', { hidden: true }).closest('[style*="margin-top"]')
  DialogUtils.showInfoDialog({ message: 'Info' })
  act(() => MessageUtils.success('Tersimpan'))
  await waitFor(() => expect(isAtTop()).toBe(true))
  await tap('Tutup')
  await waitFor(() => expect(isAtTop()).toBe(false))
})

it('leaves with the back key the loading overlay alone, and the next one stays until its own end', async () => {
  DialogUtils.showInfoDialog({ message: 'Info' })
  // Starts a loading overlay whose work ends when the test says so. The returned function resolves
  // the inner promise, then waits inside act until `during` is through as well.
  const work = () => {
    let end = () => {}
    const done = LoadingUtils.during(
      () =>
        new Promise<void>((resolve) => {
          end = resolve
        }),
    )
    return () =>
      act(() => {
        end()
        return done
      })
  }
  const endFirst = work()
  await screen.findByLabelText('Memuat')
  await pressBack()
  await waitFor(() => expect(screen.queryByLabelText('Memuat')).toBeNull())
  const endSecond = work()
  // The first work was still running when the back key hid its overlay. Its late end must not take
  // away the overlay of the second.
  await endFirst()
  await screen.findByLabelText('Memuat')
  await endSecond()
  await waitFor(() => expect(screen.queryByLabelText('Memuat')).toBeNull())
  // The info dialog is still there to be closed, so the back key has reached the loading overlay
  // alone.
  await tap('Tutup')
  await waitFor(() => expect(dialog()).toBeNull())
})

// Each row gives a way to leave and the answer expected from it: undefined unless something in the
// sheet was chosen.
it.each([
  ['a tap beside it', undefined, tapBeside],
  ['the back key', undefined, pressBack],
  ['its handle', undefined, () => tap('Tutup')],
  ['its content', 'dipilih', () => tap('Pilih')],
])('closes a bottom sheet by %s', async (_, chosen, leave) => {
  let answer: Promise<string | undefined> | undefined
  const open = () => {
    answer = showCustomBottomSheet<string>((close) => (
      <CustomOnPress onTap={() => close('dipilih')}>
        <Text>Pilih</Text>
      </CustomOnPress>
    ))
  }
  show(
    <CustomOnPress onTap={open}>
      <Text>Buka</Text>
    </CustomOnPress>,
  )
  // The fixed time 1000 is what `tapBeside` counts from.
  touch(await screen.findByRole('button', { name: 'Buka' }), 1000)
  await leave()
  expect(await answer).toBe(chosen)
  await waitFor(() => expect(dialog()).toBeNull())
})

it('keeps a forced update and the maintenance notice in place', async () => {
  const update = { needUpdate: true, storeVersion: '2.0.0' }
  UpdateDialog.show({ ...update, forceUpdate: true })
  await pressBack()
  // Update is the only button even after the back key, so the dialog offers no other way out.
  expect((await screen.findAllByRole('button')).map(({ textContent }) => textContent)).toEqual(['Update'])

  show()
  const remote = vi.spyOn(cloud, 'remoteValues').mockResolvedValue({ is_maintenance: 'true' })
  // Exiting does nothing here, so the test can go on and see that the notice still stands after
  // Tutup.
  const exit = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {})
  MaintenanceDialog.show()
  await pressBack()
  await tap('Tutup')
  await waitFor(() => expect(exit).toHaveBeenCalled())
  await screen.findByText('Dalam Pemeliharaan')
  remote.mockRestore()
})

it('runs a guarded tap only for accounts that hold the key', async () => {
  // The getter answers with an empty account, which is enough to count as signed in.
  vi.spyOn(cloud, 'user', 'get').mockReturnValue({} as CloudAccount)
  const onTap = vi.fn()
  const page = (
    <CustomOnPress accessName="get-video-id" onTap={onTap}>
      <Text>Buka</Text>
    </CustomOnPress>
  )
  show(page)
  Preferences.addUserType('parent')
  await tap('Buka')
  await screen.findByText('Fitur ini tidak tersedia di akun pengawasan orang tua')
  await tap('Tutup')
  expect(onTap).not.toHaveBeenCalled()
  // The key arrives while the same page stays up, so the guard has to look at the time of the tap.
  // The refused tap is not made up for: one call in all.
  Preferences.addAccessPermissions(['get-video-id'])
  await tap('Buka')
  expect(onTap).toHaveBeenCalledOnce()
})

it('offers editing only where it is possible', async () => {
  const onDelete = vi.fn()
  show(<EditDeleteOption onDelete={onDelete} />)
  await tap('Pilihan lain')
  expect((await screen.findAllByRole('menuitem')).map(({ textContent }) => textContent)).toEqual(['Hapus'])
  await tap('Hapus', 'menuitem')
  await waitFor(() => expect(onDelete).toHaveBeenCalled())
})

// The last number is the longest gap in milliseconds at which a tap is still refused; one more and
// it is taken. For a dialog 600 fails and 601 passes.
it.each([
  ['what a tap has opened', 'page', 'dialog', false, 600],
  ['the page below, on the way back', 'page', 'below', true, 300],
  ['the next step', 'page/1', 'page/2', false, 300],
  ['the first entry of a menu', 'page', 'menu', false, 300],
])('takes taps on %s only from who has seen it', (_, from, to, isWay, soon) => {
  overlay.dialogs = to === 'menu' ? [{ id: 1, place: 'free', content: <Text>Kota</Text> }] : []
  // The same limits hold for a plain tap and for a mouse click that the browser counts as the
  // second of a double one.
  for (const how of [{}, { pointerType: 'mouse', detail: 2 }]) {
    const tapAt = (timestamp: number) =>
      ({ nativeEvent: { pageX: 9, pageY: 9, timestamp, ...how } }) as unknown as GestureResponderEvent
    const taken = [soon, soon + 1].map((after) => {
      // Keeps the pairs of taps apart. With 600 the first pair falls 600000 and 600600 after now,
      // the second 601000 and 601601.
      const at = performance.now() + after * 1000
      isMeant(from, tapAt(at), isWay)
      return isMeant(to, tapAt(at + after), isWay)
    })
    expect(taken).toEqual([false, true])
  }
})

it('holds what changes a form while it is being sent, and lets people go on', async () => {
  const [open, remove] = [vi.fn(), vi.fn()]
  show(
    <>
      <CustomOnTap onTap={open}>
        <Text>Buka</Text>
      </CustomOnTap>
      <FormField field={new Field('Foto', '')}>
        <CustomOnTap onTap={remove}>
          <Text>Hapus</Text>
        </CustomOnTap>
      </FormField>
    </>,
  )
  // Stands for a form being sent. The hold is shared and not tied to this page, so it has to be
  // let go at the end or later tests would meet it.
  const letGo = hold()
  for (const name of [/^Buka/, /^Hapus/]) fireEvent.click(await screen.findByRole('button', { name }))
  // Buka stands outside the form field and runs; Hapus inside it is held back and gets the notice
  // instead.
  expect([open.mock.calls.length, remove.mock.calls.length]).toEqual([1, 0])
  await screen.findByText('Masih dikirim. Mohon tunggu sebentar')
  letGo()
})

/**
 * SwitchRow shows the value it is given, so something has to keep the state for a tap to become
 * visible.
 */
function Switch() {
  const [isOn, setOn] = useState(false)
  return <SwitchRow title="Kunci" isOn={isOn} onChanged={setOn} />
}

it('turns a switch once for a double tap, and back for another one', async () => {
  show(<Switch />)
  // The tap at 1200 is the second of a double one and changes nothing. The one at 1700 comes late
  // enough to turn the switch back.
  const isOn = [1000, 1200, 1700].map((at) => {
    touch(screen.getByRole('switch'), at)
    return screen.getByRole('switch').ariaChecked
  })
  expect(isOn).toEqual(['true', 'true', 'false'])
})

it('stays open when a busy browser is late on its way back to the page below', async () => {
  history.pushState(null, '')
  DialogUtils.showInfoDialog({ message: 'Tersimpan' })
  await screen.findByRole('dialog')
  // Listens before going back, so that the event cannot be missed.
  const isBack = new Promise((done) => window.addEventListener('popstate', done, { once: true }))
  history.go(-1)
  // Blocks the thread for 1100 ms, which holds up the popstate event. Awaiting a timer would not
  // do, as it would let the event through.
  for (const start = Date.now(); Date.now() - start < 1100; );
  await isBack
  expect(dialog()).not.toBeNull()
})

it.each(['back', 'forward'] as const)('is over once the %s button has led back to the page', async (way) => {
  // Ends up on "open" with one entry on either side, so that both back and forward have somewhere
  // to lead.
  for (const name of ['below', 'open', 'above']) history.pushState({ name }, '')
  history.go(-1)
  await waitFor(() => expect(history.state.name).toBe('open'))
  const answer = DialogUtils.showInfoDialog({ message: 'Presensi Berhasil' })
  await screen.findByRole('dialog')
  history[way]()
  await answer
  // Whichever button was used, the history has to end at the entry that the dialog was opened on.
  expect(history.state.name).toBe('open')
})
