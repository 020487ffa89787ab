// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { View } from 'react-native'
import { expect, it, vi } from 'vitest'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { RequestError } from '@/services/repository/request'
import { Field, Form } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { Controllers, useController } from '@/state/registry'
import { Remote } from '@/state/remote'
import { show } from './show'

/**
 * Both mocks are shared by the tests below. An answer set with a Once call serves the next load
 * alone, after which these come back.
 */
const load = vi.fn(async () => 'Perkemahan')
const loadRows = vi.fn(async () => [{ id: 1, name: 'Budi' }])

class KegiatanController {
  readonly detail = new Remote(load)
  readonly peserta = new PagedList(loadRows)
}
/**
 * Loads the same text as the other controller but also holds a form, which is what must keep old
 * data away.
 */
class UbahController {
  readonly detail = new Remote(load)
  readonly form = new Form({ nama: new Field('Nama', '') })
}

function Kegiatan() {
  const c = useController(KegiatanController)
  return (
    <>
      <RemoteView data={c.detail}>{(nama) => nama}</RemoteView>
      <PagedListView list={c.peserta} row={({ name }) => <>{name}</>} />
    </>
  )
}
const Ubah = () => <RemoteView data={useController(UbahController).detail}>{(nama) => nama}</RemoteView>

const never = () => new Promise<never>(() => {})

async function closeAfter(page: React.ReactElement) {
  show(page)
  await screen.findByText(/Perkemahan/)
  // Both loads have to be finished before the page closes, or there would be nothing complete to
  // begin with next time.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  show(<View />)
}

it('begins with what was seen before, and brings it up to date', async () => {
  await closeAfter(<Kegiatan />)
  load.mockImplementationOnce(async () => 'Perkemahan Akbar')
  // The rows are never answered this time, so a Budi on the screen can only come from the earlier
  // visit.
  loadRows.mockImplementationOnce(never)
  show(<Kegiatan />)
  // Asked without waiting, before the new answer can arrive. The anchors keep the pattern from
  // matching Perkemahan Akbar.
  screen.getByText(/^Perkemahan$/)
  screen.getByText('Budi')
  await screen.findByText('Perkemahan Akbar')
})

it('shows no longer what the back end has taken away, but keeps it without a connection', async () => {
  await closeAfter(<Kegiatan />)
  // Without a status the error means no connection, and the old text stays. The 403 for the rows
  // is an answer, and takes them away.
  load.mockRejectedValueOnce(new RequestError('Tidak ada jaringan'))
  loadRows.mockRejectedValueOnce(new RequestError('Bukan untuk Anda', 403))
  show(<Kegiatan />)
  screen.getByText('Budi')
  await screen.findByText('Bukan untuk Anda')
  expect(screen.queryByText('Budi')).toBeNull()
  screen.getByText('Perkemahan')
})

it('has nothing old for a form, or for the next person', async () => {
  await closeAfter(<Ubah />)
  // With a load that never ends, a text on the screen could only be an old one.
  load.mockImplementationOnce(never)
  show(<Ubah />)
  expect(screen.queryByText('Perkemahan')).toBeNull()

  await closeAfter(<Kegiatan />)
  // The same page would otherwise begin with its earlier content, as the first test shows. The end
  // of the session has to drop it.
  Controllers.endSession()
  load.mockImplementationOnce(never)
  show(<Kegiatan />)
  expect(screen.queryByText('Perkemahan')).toBeNull()
})
