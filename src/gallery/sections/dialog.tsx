import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { MaintenanceDialog } from '@/components/dialogs/maintenance_dialog'
import { UpdateDialog } from '@/components/dialogs/update_dialog'
import { VantrelDayDialog } from '@/components/dialogs/vantrel_day_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { pause } from '@/utils/utility'

const load = () => LoadingUtils.during(() => pause(2000))

const samples = {
  Info: () =>
    CustomInfoDialog.show('Pengajuan terkirim', {
      image: DirectoryAsset.infoSuccess,
      subTitle: 'Pembina gugus depan akan memeriksanya paling lambat tiga hari lagi.',
      isPrimary: true,
    }),
  Konfirmasi: () => DialogUtils.showConfirmDialog('Hapus kegiatan ini?'),
  'Konfirmasi dengan catatan': () =>
    CustomConfirmDialog.show('Tolak pengajuan ini?', {
      image: DirectoryAsset.infoFailed,
      note: 'Alasan',
      isRed: true,
      textButtonConfirm: 'Tolak',
    }),
  'Akses ditolak': DialogUtils.showAlertPermisions,
  Pemeliharaan: MaintenanceDialog.show,
  'Versi baru': () => UpdateDialog.show({ needUpdate: true, forceUpdate: false, storeVersion: '2.0.0' }),
  'Versi baru yang wajib': () => UpdateDialog.show({ needUpdate: true, forceUpdate: true, storeVersion: '2.0.0' }),
  'Hari gerakan': VantrelDayDialog.show,
  Memuat: load,
  'Pesan berhasil': () => MessageUtils.success('Perubahan disimpan'),
  'Pesan gagal': () => MessageUtils.failed('Koneksi terputus. Periksa jaringan Anda, lalu coba lagi.'),
  'Pesan umum': () => MessageUtils.general('Tautan disalin'),
}

export default function Dialog() {
  return Object.entries(samples).map(([label, open]) => (
    <CustomButtonOutline key={label} label={label} onPressed={open} />
  ))
}
