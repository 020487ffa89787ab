/*
 * Shows the past transfers of one member as cards and opens one of them in a bottom sheet. The
 * permission widget stands around Transfers, which gets the controller for the member's id and
 * draws its remote list. A tap loads the fuller record through that controller and hands it to
 * showDetail, which draws the same rows twice, once for each side of the transfer.
 * PotensiMutasiSection puts a heading and a button for a new request above the same section.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RecordRows } from '@/components/forms/record_rows'
import { Card } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useController } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { RiwayatMutasiController } from '../controllers/riwayat_mutasi_controller'
import type { DetailRiwayatMutasiModel, RiwayatMutasiModel } from '../models/riwayat_mutasi_model'

/** The transfers of a member. */
export const RiwayatMutasiSection = ({ id }: { id: number }) => (
  <CustomPermissionWidget accessName="get-riwayat-mutasi" replacement={<CustomDenyAccess />}>
    <Transfers id={id} />
  </CustomPermissionWidget>
)

/**
 * The controller is asked for here and not in RiwayatMutasiSection, so that this hook belongs to
 * what the permission widget wraps.
 */
function Transfers({ id }: { id: number }) {
  const c = useController(RiwayatMutasiController, id)
  // A row of the list lacks the address, the kind of member and the other details, so each tap
  // fetches the detail by the id of the row. What run resolves to is what showDetail takes as its
  // argument.
  const open = (mutasi: RiwayatMutasiModel) =>
    runAction({
      isReading: true,
      run: () => c.getDetailMutasi(mutasi.id),
      after: showDetail,
      failure: 'Tidak dapat menampilkan detail mutasi',
    })
  // An empty array is truthy, so the length decides between the cards and the empty message.
  return (
    <RemoteView isPart data={c.riwayat}>
      {(riwayat) =>
        riwayat.length ? (
          riwayat.map((mutasi) => <WidgetListMutasi key={mutasi.id} mutasi={mutasi} onTap={() => open(mutasi)} />)
        ) : (
          <CenteredEmptyList message="Belum ada Riwayat Mutasi" />
        )
      }
    </RemoteView>
  )
}

/** The same where leaders look at a member, with the way to the next one. */
export function PotensiMutasiSection({ id }: { id: number }) {
  const styles = useStyles()
  // The button is under the same access name as the list, but without a replacement: the section
  // below already has one for whoever is denied.
  return (
    <>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          Riwayat Mutasi
        </AppText>
        <CustomPermissionWidget accessName="get-riwayat-mutasi">
          <About value="Riwayat Mutasi">
            <CustomButtonAction label="Tambah" icon="plus" onPressed={() => Nav.to('/mutasi-formulir', id)} />
          </About>
        </CustomPermissionWidget>
      </View>
      <RiwayatMutasiSection id={id} />
    </>
  )
}

/**
 * The date stays text in the model. If dayOf makes a day of it, it is formatted; other text is
 * shown as it came, and empty text becomes '-'. A transfer without an earlier school reads '- > '
 * and then the name of the new one.
 */
function WidgetListMutasi({ mutasi, onTap }: { mutasi: RiwayatMutasiModel; onTap: () => void }) {
  const styles = useStyles()
  const { tanggal_mutasi, sekolah_before, sekolah_after, nta_primer_before, nta_primer_after } = mutasi
  return (
    <Card>
      <View style={styles.heading}>
        <View style={styles.title}>
          <AppText variant="headlineMedium">Gugus Depan</AppText>
          <AppText color="surface">
            {dayOf(tanggal_mutasi) ? DateHelper.simpleDateFromString(tanggal_mutasi) : tanggal_mutasi || '-'}
          </AppText>
        </View>
        <IconButton icon="more" label="Lihat detail mutasi" onTap={onTap} isAtEnd />
      </View>
      <AppText variant="bodyLarge">{`${sekolah_before?.name ?? '-'} > ${sekolah_after?.name ?? '-'}`}</AppText>
      <AppText variant="bodyLarge">{`${nta_primer_before} > ${nta_primer_after}`}</AppText>
    </Card>
  )
}

/**
 * Both halves read one record, so a single request is enough for the whole sheet.
 */
const showDetail = (detail: DetailRiwayatMutasiModel) =>
  showCustomBottomSheetTitle(
    () => (
      <>
        <AppText variant="headlineLarge">Sebelum</AppText>
        <Side detail={detail} when="before" />
        <AppText variant="headlineLarge">Sesudah</AppText>
        <Side detail={detail} when="after" />
      </>
    ),
    'Detail Mutasi',
  )

/**
 * The key is put together from the side: with 'before', nta_primer_${when} reads
 * nta_primer_before. This needs each field in DetailRiwayatMutasiModel to exist with both endings,
 * and the narrow type of when lets the compiler check it.
 */
const Side = ({ detail, when }: { detail: DetailRiwayatMutasiModel; when: 'before' | 'after' }) => (
  <RecordRows
    rows={[
      ['NTA', detail[`nta_primer_${when}`]],
      ['Golongan Vantrel', detail[`gol_vantrel_${when}`]?.name],
      ['Jenis Anggota', detail[`jenis_anggota_${when}`]?.name],
      ['Pangkalan', detail[`sekolah_${when}`]?.name],
      ['No Gudep', detail[`gudep_${when}`]],
      ['Alamat', detail[`alamat_primer_${when}`]],
    ]}
  />
)

/**
 * The title takes the width that is left, which pushes the button to the end of the row, both in
 * the section heading and on each card.
 */
const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
}))
