/*
 * Shows messages, the loader and dialogs, which appear only on demand. Each sample is therefore a
 * set of outlined buttons, one per state, and pressing one runs the call that opens it. `opened`
 * does this for all of them: it turns a map from button label to action into a component that the
 * gallery can render like the samples of other sections.
 */
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { MaintenanceDialog } from '@/components/dialogs/maintenance_dialog'
import { showNoConnectionDialog } from '@/components/dialogs/no_connection_dialog'
import { UpdateDialog } from '@/components/dialogs/update_dialog'
import { VantrelDayDialog } from '@/components/dialogs/vantrel_day_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { pause } from '@/utils/utility'

/**
 * Fixes what both update samples have in common, so that they differ only in whether the update is
 * forced.
 */
const update = (forceUpdate: boolean) => UpdateDialog.show({ needUpdate: true, forceUpdate, storeVersion: '2.0.0' })

/**
 * Works in two stages: the outer call runs once at module load, and the function it returns is the
 * component. That component returns a bare array, so each button needs a key; the label serves,
 * and must be unique within its map. Results are typed `unknown` because nothing here uses them,
 * promises included.
 */
const opened = (samples: Record<string, () => unknown>) => () =>
  Object.entries(samples).map(([label, open]) => <CustomButtonOutline key={label} label={label} onPressed={open} />)

/**
 * The trailing space keeps the copies apart when the sentence is repeated. Thirty copies make
 * 2,010 characters, for a dialog whose text is long.
 */
const rules = 'Setiap regu membawa tenda, tali, tongkat dan bekal untuk dua hari. '

/**
 * Outer keys become headings on the page, inner keys the labels of the buttons. The loader's
 * `pause(2000)` is wrapped in a function, so the wait does not begin before `during` calls it.
 */
export default {
  MessageUtils: opened({
    Berhasil: () => MessageUtils.success('Perubahan disimpan'),
    Gagal: () => MessageUtils.failed('Koneksi terputus. Periksa jaringan Anda, lalu coba lagi.'),
    Umum: () => MessageUtils.general('Tautan disalin'),
    Jawaban: () => MessageUtils.judge(true),
  }),
  LoadingUtils: opened({ Memuat: () => LoadingUtils.during(() => pause(2000)) }),
  CustomInfoDialog: opened({
    Info: () =>
      CustomInfoDialog.show('Pengajuan terkirim', {
        image: DirectoryAsset.infoSuccess,
        subTitle: 'Pembina gugus depan akan memeriksanya paling lambat tiga hari lagi.',
        isPrimary: true,
      }),
    'Teks panjang': () => CustomInfoDialog.show('Syarat perkemahan', { subTitle: rules.repeat(30) }),
  }),
  CustomConfirmDialog: opened({
    'Konfirmasi dengan catatan': () =>
      CustomConfirmDialog.show('Tolak pengajuan ini?', {
        image: DirectoryAsset.infoFailed,
        note: 'Alasan',
        isRed: true,
        textButtonConfirm: 'Tolak',
      }),
  }),
  DialogUtils: opened({
    // This call is wrapped to pass its own text. Actions given as bare references, like the next
    // one, receive whatever the button passes to `onPressed`, so they must not need arguments of
    // their own.
    Konfirmasi: () => DialogUtils.showConfirmDialog('Hapus kegiatan ini?'),
    'Akses ditolak': DialogUtils.showAlertPermisions,
  }),
  showFailureDialog: opened({
    'Gagal, dengan bantuan': () =>
      showFailureDialog('Gagal Masuk', {
        subTitle: 'Email atau kata sandi salah',
        question: 'Butuh bantuan?',
        onHelp: () => MessageUtils.general('Bantuan'),
      }),
  }),
  showNoConnectionDialog: opened({ 'Tanpa koneksi': showNoConnectionDialog }),
  MaintenanceDialog: opened({ Pemeliharaan: MaintenanceDialog.show }),
  UpdateDialog: opened({ 'Versi baru': () => update(false), 'Versi baru yang wajib': () => update(true) }),
  VantrelDayDialog: opened({ 'Hari gerakan': VantrelDayDialog.show }),
}
