/*
 * Shows one membership transfer: its status, the member's old and new units, a table of biodata
 * and the deeds that may be done on it. The route argument goes to the controller, whose
 * `pengajuan` RemotePage loads and hands to the render function. There the record is split:
 * `data_lama` and `data_baru` are spread into the two Keanggotaan blocks, and what is left feeds
 * the biodata rows. DeedBar gets the same remote, with the list from `c.decisions()`.
 */
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { Keanggotaan } from '../components/keanggotaan'
import { statusMutasi } from '../components/status_mutasi'
import { DetailMutasiController } from '../controllers/detail_mutasi_controller'

const TITLE = 'Detail Mutasi Anggota'

export default function DetailMutasiAnggotaPage({ arg }: PageProps<'/mutasi-detail-anggota'>) {
  // A record without `status_approve` is looked up under -1. If statusMutasi has no entry for a
  // number, the optional chaining leaves the status line without text and colour instead of
  // throwing.
  const c = useController(DetailMutasiController, arg)
  return (
    <RemotePage title={TITLE} data={c.pengajuan}>
      {({ data_lama, data_baru, status_approve = -1, ...anggota }) => (
        <Page title={TITLE}>
          <PageBody>
            <View>
              <AppText color="inverseSurface">Status</AppText>
              <AppText variant="headlineLarge" color={statusMutasi[status_approve]?.color}>
                {statusMutasi[status_approve]?.text}
              </AppText>
            </View>
            <Keanggotaan title="Data Lama" label="Kwartir Cabang" {...data_lama} />
            <Keanggotaan title="Data Baru" label="Kwartir Cabang" {...data_baru} />
            <AppText role="heading" variant="headlineLarge">
              Biodata
            </AppText>
            <RecordRows
              rows={[
                ['Nama', anggota.nama],
                ['Jenis Kelamin', anggota.jenis_kelamin],
                ['Tempat Lahir', anggota.tempat_lahir],
                ['Tanggal Lahir', DateHelper.dateBirth(anggota.tanggal_lahir)],
                ['Agama', anggota.agama],
                ['Golongan Darah', anggota.golongan_darah],
                ['Alamat Primer', anggota.alamat_primer],
                ['Nomor Hp', anggota.phone],
                ['Tanggal Mutasi', DateHelper.dateBirth(anggota.tanggal_mutasi)],
              ]}
            />
          </PageBody>
          <DeedBar data={c.pengajuan} deeds={c.decisions()} />
        </Page>
      )}
    </RemotePage>
  )
}
