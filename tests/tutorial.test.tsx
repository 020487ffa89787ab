// @vitest-environment jsdom
import { NavigationContainerRefContext } from '@react-navigation/native'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { type ComponentProps, useState } from 'react'
import { Text } from 'react-native'
import { expect, it, vi } from 'vitest'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { welcome } from '@/controllers/tutorial/welcome'
import { Controllers } from '@/state/registry'
import { DialogUtils } from '@/utils/dialog_utils'
import type { navigation } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { openApp, tap } from './app'
import { openSandbox, quiet } from './sandbox'
import { show } from './show'

// These tests need the real greeting and the real tour, even where a shared setup replaces them.
vi.unmock('@/controllers/tutorial/welcome')
vi.unmock('@/controllers/tutorial/tutorial_controller')

/**
 * Only headings count, since the same words can also stand on the page that is being explained.
 */
const heading = (name: string) => screen.findByText(name, { selector: '[role=heading]' })
/**
 * Takes the last match in the document, as a label may occur more than once.
 */
const press = async (label: string) => fireEvent.click((await screen.findAllByText(label)).at(-1) as HTMLElement)
const noDialog = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

/**
 * Goes through a tour in the given order: every title but the last is left with 'Selanjutnya', the
 * last with 'Tutup'. Four titles thus mean three steps onward and one closing. A missing or
 * misplaced step fails at its heading, and the tour must leave no dialog behind.
 */
async function follow(...titles: string[]) {
  for (const title of titles.slice(0, -1)) {
    await heading(title)
    await press('Selanjutnya')
  }
  await heading(titles.at(-1) ?? '')
  await press('Tutup')
  await noDialog()
}

it('greets a new person with one thing after the other, and shows around once', async () => {
  await openSandbox()
  openApp('/splash-page')
  await screen.findAllByRole('img', { name: 'Pengumuman 1' })
  expect(screen.queryByRole('img', { name: 'Pengumuman 3' })).toBeNull()
  await tap('Tutup')
  await heading('Aktivitas Harian')
  await tap('Tutup')
  await follow('Kwartir', 'Berita', 'Kegiatan', 'E-Diklat', 'Semua Fitur', 'Fitur Eksklusif')

  // A second start after the session has ended: the daily activities come again, but the tour does
  // not. That it was shown must therefore outlast the controllers.
  Controllers.endSession()
  openApp('/splash-page')
  await heading('Aktivitas Harian')
  await tap('Tutup')
  await noDialog()
})

it('greets those who went to the posts first, and leads them to what the tour explains', async () => {
  await openSandbox()
  openApp('/splash-page')
  // Changes the tab before any greeting is there. The announcements, the activities and the first
  // step of the tour must still come, in this order.
  await tap('Beranda', 'tab')
  await screen.findAllByRole('img', { name: 'Pengumuman 1' })
  await tap('Tutup')
  await heading('Aktivitas Harian')
  await tap('Tutup')
  await heading('Kwartir')
})

it('leaves those alone who are typing', async () => {
  await openSandbox()
  // The app greets at once here: somebody who only now looked for a field would come too late.
  const typed = vi.spyOn(document, 'activeElement', 'get').mockReturnValue(document.createElement('input'))
  openApp('/splash-page')
  await screen.findByRole('searchbox')
  // Called directly and awaited, so that the missing dialog below means the greeting gave up, and
  // not that it was still on its way.
  await welcome(vi.fn(), () => 1)
  typed.mockRestore()
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('takes no tap of those who are tapping', async () => {
  await openSandbox()
  // Notes 'Explore' as seen already, so that no tour mixes with the dialogs this test looks at.
  Preferences.addShown('Explore')
  openApp('/index-page')
  const place = await screen.findByText('Berita Terbaru')
  // Only the press is sent, never the release, so the tap is still under way when the greeting
  // begins.
  fireEvent.mouseDown(place)
  // Not awaited, because the greeting is expected to hold back for now. The heading at the end
  // shows that it is only put off and not dropped.
  welcome(vi.fn(), () => 1)
  await quiet()
  expect(screen.queryByRole('dialog')).toBeNull()
  await heading('Aktivitas Harian')
})

it('greets a parent once for each child', async () => {
  await openSandbox({ email: 'ortu@mervosa.test' })
  Preferences.addShown('Explore')
  const isGreeted = async () => {
    openApp('/index-page')
    await screen.findByText('Berita Terbaru')
    Preferences.updatePopUp(true)
    // The promise is kept and awaited only after the dialog has been closed. Awaiting it at once
    // could block, with nobody there to tap 'Tutup'.
    const greeting = welcome(vi.fn(), () => 1)
    await quiet()
    const is = !!screen.queryByText('Aktivitas Harian')
    if (is) await tap('Tutup')
    await greeting
    return is
  }
  // The two calls run one after the other, as the second is evaluated only when the first has
  // ended. The same child must be greeted the first time only.
  expect([await isGreeted(), await isGreeted()]).toEqual([true, false])
})

it('collects points at once, and gives them back if they are refused', async () => {
  const { back } = await openSandbox()
  Preferences.addShown('Explore')
  openApp('/splash-page')
  const claim = 'Klaim: Membuka aplikasi Mervosa Dolvek'
  await screen.findByRole('button', { name: claim })
  // Switched on only when the button is there, so that loading the activities succeeds and just
  // the claim is refused.
  back.switches.failure = 'error'
  await tap(claim)
  // Read without waiting: the activity must be marked as done before the answer arrives.
  screen.getByText('Selesai')
  await screen.findByText('Gagal Klaim Aktivitas')
  back.switches.failure = 'none'
  // That the button can be found again under its old name proves that the refused claim was taken
  // back.
  await tap(claim)
  await screen.findByText('+ 5 Poin diambil')
  screen.getByText('Selesai')
})

it.each([
  ['Mulai: Membagikan postingan', '/index-page', 'Beranda'],
  ['Mulai: Membaca berita', '/berita-page', 'Jelajah'],
])('leads on from "%s"', async (activity, page, tab) => {
  await openSandbox()
  Preferences.addShown('Explore')
  openApp('/splash-page')
  await tap(activity)
  await waitFor(() => expect(window.location.pathname).toBe(page))
  // The option hidden also finds tabs that are kept from assistive technology, as can happen when
  // another page lies on top of them.
  await screen.findByRole('tab', { name: tab, selected: true, hidden: true })
})

/**
 * Has to run after the sandbox is open, since it wraps the fetch that is in place at that moment.
 * Only addresses with 'coachmark' or 'aktivitas' get the 502 with its HTML body; the rest is
 * passed on, so the page itself still loads.
 */
function refuseGreetings() {
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    /coachmark|aktivitas/.test(url) ? new Response('<h1>502</h1>', { status: 502 }) : answer(url, init),
  )
}

it.each([
  ['the guest', 'tamu', () => {}],
  ['somebody whose requests fail', 'budi', refuseGreetings],
  ['somebody who has opened something', 'budi', () => void DialogUtils.showInfoDialog({ message: 'Info' })],
])('leaves %s alone', async (_, uid, begin) => {
  // The state that should prevent a greeting is set up between opening the sandbox and opening the
  // page, so it holds from the first request on.
  await openSandbox({ email: `${uid}@mervosa.test` })
  begin()
  openApp('/index-page')
  await screen.findByText('Berita Terbaru')
  await welcome(vi.fn(), () => 1)
  expect(screen.queryByText('Aktivitas Harian')).toBeNull()
  expect(screen.queryByLabelText('Pengumuman 1')).toBeNull()
})

/**
 * The key is needed because Berita returns its marks as an array.
 */
const mark = (props: ComponentProps<typeof SowcaseWidgetFunc>) => (
  <SowcaseWidgetFunc key={props.targetKey} {...props}>
    <Text>{props.targetKey}</Text>
  </SowcaseWidgetFunc>
)

/**
 * A page in two stages: going on from 'berita/kelola' replaces both marks by two others. The tour
 * therefore has to look for its next targets after the step, not when it starts.
 */
function Berita() {
  const [isManaged, setManaged] = useState(false)
  if (isManaged) return [mark({ targetKey: 'berita/saya' }), mark({ targetKey: 'berita/buat' })]
  return [mark({ targetKey: 'berita/filter' }), mark({ targetKey: 'berita/kelola', onNext: () => setManaged(true) })]
}

it('explains a sign in the bar of a page that can be used meanwhile, once the page is there', async () => {
  await openSandbox({ email: 'tu.kwarda@mervosa.test' })
  Preferences.addShown('Vadozarav')
  openApp('/disposisi-page')
  await screen.findByText('Panduan Penggunaan')
  // The guide must not be a dialog, as that would keep the person from using the page.
  expect(screen.queryByRole('dialog')).toBeNull()
  // Whoever goes on before its end has seen it, too.
  expect(Preferences.isShown('hintSurat')).toBe(true)
  await tap(/^Surat Masuk/)
  await screen.findByRole('tab', { name: 'Belum dibaca' })
  expect(screen.queryByText('Panduan Penggunaan')).toBeNull()
})

it('shows people at a Kwarda around their letters, too', async () => {
  await openSandbox({ email: 'tu.kwarda@mervosa.test' })
  openApp('/disposisi-page')
  // 'Pencarian' and 'Filter Surat' come twice, so this tour has seven steps, six of them left with
  // 'Selanjutnya'.
  await follow('Surat Masuk', 'Surat Keluar', 'Pencarian', 'Filter Surat', 'Pencarian', 'Filter Surat', 'Buat Surat')
})

it('goes on where a step leads to another page, and passes over what a person does not have', async () => {
  await openSandbox()
  // A page that always has the focus and whose listeners never fire. The function returned by
  // addListener stands for the one that unsubscribes.
  const page = { isFocused: () => true, addListener: () => () => {} } as unknown as typeof navigation
  show(
    <NavigationContainerRefContext value={page}>
      <Berita />
    </NavigationContainerRefContext>,
  )
  // Started only after the marks are rendered. Steps whose marks are not there must be skipped,
  // which leaves the four titles below.
  TutorialController.startCoachMark('Berita')
  await follow('Filter', 'Kelola Berita', 'Berita Saya', 'Buat Berita')
  expect(Preferences.isShown('Berita')).toBe(true)
})
