/*
 * Renders live samples of decision, tick-list, timeline, counter, record and save components, with
 * short pauses and an in-memory object in place of a server. The loader and the deeds share that
 * one object: a deed writes a new status into it, and the next load copies it out. Samples that
 * need state create it in a useState initialiser, so the same instances serve later renders.
 */
import { useState } from 'react'
import { type Deed, DeedBar, DeedButtons } from '@/components/appbars/deed_bar'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { RecordRows } from '@/components/forms/record_rows'
import { TickAll, TickRow } from '@/components/forms/tick_row'
import { Counters } from '@/components/lists/counters'
import { Timeline } from '@/components/lists/timeline'
import { Remote } from '@/state/remote'
import { Ticks } from '@/state/ticks'
import { pause } from '@/utils/utility'

type Request = { status: string }
const isWaiting = ({ status }: Request) => status === 'Menunggu'
/**
 * The deeds close over the mutable `server` object. As `isWaiting` guards all three, none is on
 * offer for a request loaded as 'Ditolak' or 'Disetujui'.
 */
const deeds = (server: Request): Deed<Request>[] => [
  {
    label: 'Tolak',
    isOutlined: true,
    isRed: true,
    isOffered: isWaiting,
    confirm: { title: 'Tolak pengajuan ini?', note: 'Alasan', isRed: true },
    run: async () => {
      server.status = 'Ditolak'
    },
  },
  {
    label: 'Setujui',
    isOffered: isWaiting,
    confirm: { title: 'Setujui pengajuan ini?', note: 'Catatan', isNoteFree: true },
    run: async () => {
      server.status = 'Disetujui'
    },
    success: 'Pengajuan disetujui',
  },
  {
    label: 'Minta pertimbangan Dewan Kehormatan',
    color: 'tertiary',
    isOffered: isWaiting,
    // Rejects at once, to show a failed deed; the status stays as it was.
    run: () => Promise.reject(new Error('Koneksi terputus')),
  },
]
const members = ['Budi Santoso', 'Siti Rahmawati Kusumaningtyas Wulandari', 'Agus Wijaya'].map((name, id) => ({
  id,
  name,
}))

function useRequest() {
  const [server] = useState({ status: 'Menunggu' })
  const [data] = useState(() => {
    const data = new Remote(async () => {
      await pause(500)
      // Hands out a copy, so a deed that changes `server` leaves the loaded value alone until the
      // loader runs again.
      return { ...server }
    })
    data.start()
    return data
  })
  return { data, deeds: deeds(server) }
}

export default {
  DeedBar() {
    const { data, deeds } = useRequest()
    // The slice keeps the refusing and approving deeds and drops the one that rejects; DeedButtons
    // gets all three.
    return <DeedBar data={data} deeds={deeds.slice(0, 2)} />
  },
  DeedButtons: () => <DeedButtons {...useRequest()} />,
  TickRow() {
    // `slice(1, 2)` holds just the member with id 1, so one of three rows starts ticked.
    const [ticks] = useState(() => new Ticks(members.slice(1, 2)))
    return (
      <>
        <TickAll ticks={ticks} total={members.length} />
        {members.map((member) => (
          <TickRow key={member.id} ticks={ticks} row={member} title={member.name} text="09121400012" photo="" />
        ))}
      </>
    )
  },
  Timeline: () => (
    <Timeline
      steps={[
        { title: 'Menunggu persetujuan Kwarda', date: '12 Agu 2025 10:20' },
        { title: 'Ditolak Kwarcab', text: 'Lampiran belum lengkap', date: '10 Agu 2025 08:05', isRefused: true },
        { title: 'Diajukan', text: 'Budi Santoso', date: '09 Agu 2025 19:41' },
      ]}
    />
  ),
  Counters: () => (
    <Counters
      items={[
        ['Hadir', 128],
        ['Izin', 3],
        ['Sakit', 1],
        ['Tanpa Keterangan', 12],
      ]}
    />
  ),
  RecordRows: () => (
    <RecordRows rows={[['Nama', 'Budi Santoso'], false, ['Gugus Depan', 'SMP Negeri 3 Jakarta Pusat'], ['Alamat']]} />
  ),
  saveAs: () => <CustomButtonOutline label="Simpan sebagai" onPressed={() => saveAs('xlsx', () => pause(500))} />,
}
