/*
 * Shows what one participant has handed in and lets a verifier decide about it. The route's
 * argument names the report, the detail controller loads its entries, and the footer offers the
 * verdicts that fit the present status. A press goes through the controller's confirmation, then
 * to a sheet for a note, and only saving there sends the verdict.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { VideoView } from '@/components/media/video_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import type { Field } from '@/state/form'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { extensionOf } from '@/utils/file_names'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { VerifikatorOnly } from '../components/verifikator_only'
import { DetailLaporanKbController, type Putusan } from '../controllers/detail_laporan_kb_controller'
import { LaporanKbController } from '../controllers/laporan_kb_controller'
import type { DetailLaporanAnggotaKbModel } from '../models/laporan_model'

type Props = PageProps<'/detail-laporan-kb'>

/** What somebody has reported, to be judged. */
export default function DetailLaporanKbPage({ arg }: Props) {
  return <VerifikatorOnly>{() => <Laporan arg={arg} />}</VerifikatorOnly>
}

const Laporan = observer(function Laporan({ arg }: Props) {
  // Its list tells what has been decided meanwhile.
  useController(LaporanKbController)
  // This has to come after the line above: the detail controller looks up LaporanKbController
  // while it is being built, so the list's controller must exist by then.
  const c = useController(DetailLaporanKbController, arg)
  // The controller decides when a note is asked for, and the view hands it the sheet. That keeps
  // the components out of the controller.
  const putuskan = (putusan: Putusan) => c.putuskan(putusan, inputNotes)
  // Nobody judges what did not load, and a row without a number cannot be judged.
  const isOpen = !!arg.laporanId && c.laporan.rows.length > 0
  // The status for the buttons comes from c.row, the list's current row, and not from arg, which
  // stays as it was on opening. After a colleague's approval has reached the list, the footer
  // offers to withdraw it instead of the first decision.
  return (
    <Page title="Verifikasi" footer={isOpen && <Buttons status={c.row.status} onPutusan={putuskan} />}>
      <PagedListView
        isDivided
        list={c.laporan}
        row={(entry) => <Entry entry={entry} event={arg.event.name} />}
        empty="Tidak ada data"
      />
    </Page>
  )
})

/**
 * Offers only the steps that lead on from the present status: 0 can go to 2 or 1, 2 can go to 1,
 * and 1 can go back to 0. The number passed on is the new status and the title is the question of
 * the confirmation.
 */
function Buttons({ status, onPutusan }: { status?: number; onPutusan: (putusan: Putusan) => void }) {
  if (status === 0)
    return (
      <>
        <CustomButtonPrimary
          isRed
          label="Tolak"
          onPressed={() => onPutusan({ status: 2, title: 'Apakah Anda yakin untuk menolak laporan ini?' })}
        />
        <CustomButtonPrimary
          color="secondary"
          label="Setujui"
          onPressed={() => onPutusan({ status: 1, title: 'Apakah Anda yakin untuk menyetujui laporan ini?' })}
        />
      </>
    )
  return status === 2 ? (
    <CustomButtonOutline
      label="Verifikasi Ulang"
      onPressed={() => onPutusan({ status: 1, title: 'Apakah Anda yakin untuk memverifikasi laporan ini?' })}
    />
  ) : (
    <CustomButtonOutline
      label="Batal Verifikasi"
      onPressed={() => onPutusan({ status: 0, title: 'Apakah Anda yakin untuk membatalkan laporan ini?' })}
    />
  )
}

/**
 * Called once the confirmation was accepted. The field belongs to the controller, so a note
 * outlives a closed sheet, and simpan reads its text at the moment of the press.
 */
const inputNotes = (catatan: Field<string>, simpan: () => unknown) =>
  showCustomBottomSheetTitle(
    () => (
      <>
        <CustomTextField multiline field={catatan} hint="Isi disini..." />
        <CustomButtonPrimary label="Simpan" onPressed={simpan} />
      </>
    ),
    'Konfirmasi',
  )

/**
 * The extension alone decides: 'a.png' is shown as a picture and 'a.mp4' as a video. Whatever is
 * not in this list goes to the video view, so a new picture format has to be added here.
 */
const isPicture = (address: string) => ['jpg', 'jpeg', 'png'].includes(extensionOf(address))

type EntryProps = { entry: DetailLaporanAnggotaKbModel; event: string }

/**
 * The event's name is handed in from the report's row, as an entry carries none.
 */
const Entry = observer(function Entry({ entry, event }: EntryProps) {
  const styles = useStyles()
  const { attachment, tanggal_laporan, deskripsi, peserta } = entry
  return (
    <View style={styles.entry}>
      <AppText role="heading" variant="headlineLarge">
        {peserta.nama_lengkap || '-'}
      </AppText>
      <AppText variant="labelLarge" color="primary">
        Laporan
      </AppText>
      <View style={styles.attachment}>
        {isPicture(attachment) ? (
          <View style={styles.picture}>
            <CustomImageNetwork imageUrl={attachment} fit="contain" />
          </View>
        ) : (
          <VideoView address={attachment} />
        )}
      </View>
      <AppText color="inverseSurface">{DateHelper.simpleDate(tanggal_laporan)}</AppText>
      <AppText variant="headlineMedium">{event}</AppText>
      <AppText variant="bodyLarge">{deskripsi}</AppText>
    </View>
  )
})

/**
 * overflow clips the attachment to the rounded border. The picture's box is 4 to 3, so 320 wide
 * gives 240 high, and the tint fills what a picture of another shape leaves free.
 */
const useStyles = themed((colors) => ({
  entry: { gap: Sizes.size8 },
  attachment: { overflow: 'hidden', borderWidth: 1, borderRadius: Sizes.radiusLarge, borderColor: colors.outline },
  picture: { aspectRatio: 4 / 3, backgroundColor: colors.surfaceTint },
}))
