import { View } from 'react-native'
import {
  CustomButtonAction,
  CustomButtonOutline,
  CustomButtonOutlineSmall,
  CustomButtonPrimary,
  CustomButtonPrimarySmall,
  SocmedButton,
} from '@/components/buttons/custom_buttons'
import { CustomLabel, CustomLabelWithImage } from '@/components/label/custom_label'
import { CustomProgressLabel } from '@/components/label/custom_progress_label'
import { HeaderInfo } from '@/components/label/header_info'
import { NotifyText } from '@/components/label/notify_text'
import { TextRow } from '@/components/label/text_row'
import { TitleText } from '@/components/label/title_text'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const press = () => {}

export default function Tombol() {
  const { row } = useStyles()
  return (
    <>
      <CustomButtonPrimary label="Simpan" onPressed={press} />
      <CustomButtonPrimary label="Simpan" enabled={false} onPressed={press} />
      <CustomButtonPrimary label="Selanjutnya" icon="next" onPressed={press} />
      <View style={row}>
        <CustomButtonOutline label="Tolak" isRed onPressed={press} />
        <CustomButtonPrimary label="Setujui" color="secondary" onPressed={press} />
      </View>
      <View style={row}>
        <CustomButtonOutline label="File" icon="post" onPressed={press} />
        <CustomButtonPrimary label="Hapus" icon="trash" isRed onPressed={press} />
      </View>
      <View style={row}>
        <CustomButtonPrimarySmall label="Ikuti" onPressed={press} />
        <CustomButtonPrimarySmall label="Klaim" enabled={false} onPressed={press} />
        <CustomButtonOutlineSmall label="Ubah" onPressed={press} />
        <CustomButtonOutlineSmall label="Selesai" />
      </View>
      <View style={row}>
        <CustomButtonAction label="Tambah" icon="add" onPressed={press} />
        <CustomButtonAction label="Riwayat" onPressed={press} />
      </View>
      <SocmedButton
        label="Masuk dengan Google"
        icon={<CustomSvgAsset assetPath={DirectoryAsset.googleIcon} />}
        onPressed={press}
      />
      <View style={row}>
        <CustomProgressLabel status="Pending" />
        <CustomProgressLabel status="Rejected" />
        <CustomProgressLabel status="Approved" />
      </View>
      <View style={row}>
        <CustomLabel text="Admin Kwarda" />
        <CustomLabel text="Ruang Giat" showArrow />
        <CustomLabelWithImage text="Anggota" assetPath={DirectoryAsset.atas} />
      </View>
      <View style={row}>
        <HeaderInfo value={12} label="Posting" />
        <HeaderInfo value="1,2 rb" label="Pengikut" />
      </View>
      <TitleText />
      <View>
        <TextRow label="Nama" value="Budi Santoso" />
        <TextRow label="Tempat kegiatan" value="Bumi Perkemahan Cibubur, Jakarta Timur, DKI Jakarta" />
        <TextRow label="Sebagai" />
      </View>
      <NotifyText showImage title="Belum ada kegiatan" subtitle="Kegiatan yang Anda ikuti akan muncul di sini" />
      <CustomDenyAccess />
    </>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
}))
