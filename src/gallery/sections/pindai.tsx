/*
 * Mounts a scan page on a ScannedCards store kept in state. A scanned id goes through `find`,
 * whose result supplies the row's name and text, and saving merely waits.
 */
import { useState } from 'react'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { ScannedCards } from '@/components/scanner/scanned_cards'
import { pause } from '@/utils/utility'

export const isWhole = true

/** Every third card belongs to somebody else, and every fifth takes long. */
async function find({ id }: { id: string }) {
  // Id '7' waits 50 ms and '10' waits 1500 ms; '15' waits the long time and then fails.
  await pause(Number(id) % 5 ? 50 : 1500)
  if (Number(id) % 3 === 0) throw new Error('Pengguna belum mengikuti kegiatan')
  return { nama: `Anggota ${Number(id)}`, nta: id }
}

export default {
  ScanListPage() {
    const [cards] = useState(
      () =>
        new ScannedCards({
          name: 'galeri',
          find,
          nameOf: ({ nama }) => nama,
          save: () => pause(500),
          success: 'Absen berhasil',
        }),
    )
    return (
      <ScanListPage
        title="Presensi"
        cards={cards}
        saveLabel="Selesai"
        row={({ nama, nta }) => ({ name: nama, text: nta })}
      />
    )
  },
}
