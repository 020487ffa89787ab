/*
 * Lays out the participant handed over in the route argument as label and value rows, without
 * fetching anything itself.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { DateHelper, dayOf } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'

/** A participant of an event, and whether they have paid. */
export default function GiatPesertaDetailPage({ arg: peserta }: PageProps<'/giat-peserta-detail'>) {
  // A missing birthplace becomes a dash before the comma, while the date part is formatted on its
  // own. Further down, a status_bayar of exactly 1 reads "Lunas"; 0 or a missing value reads
  // "Belum Lunas".
  const { tempat_lahir, tanggal_lahir } = peserta
  return (
    <Page title="Detail Peserta">
      <PageBody>
        <RecordRows
          rows={[
            ['Nama', peserta.nama],
            ['Nomor Urut', peserta.nomor_urut?.name],
            ['Kategori Peserta', peserta.kategori_peserta],
            ['NTA', peserta.nta],
            ['Tempat Tanggal Lahir', `${tempat_lahir ?? '-'}, ${DateHelper.dateBirth(dayOf(tanggal_lahir))}`],
            ['Jenis Kelamin', peserta.jenis_kelamin],
            ['Jabatan Golongan', peserta.golongan_vantrel?.name],
            ['Status Pembayaran', peserta.status_bayar === 1 ? 'Lunas' : 'Belum Lunas'],
          ]}
        />
      </PageBody>
    </Page>
  )
}
