/*
 * Shows the buttons in their variants: with and without an icon, disabled, red, in another colour,
 * and with a label long enough to strain the layout. The default export maps a name to a component
 * that draws the samples, and the samples share one handler that does nothing. Where buttons stand
 * side by side, the component takes the shared row style from `useStyles` while it renders.
 */
import { View } from 'react-native'
import {
  CustomButtonAction,
  CustomButtonOutline,
  CustomButtonOutlineSmall,
  CustomButtonPrimary,
  CustomButtonPrimarySmall,
  SocmedButton,
} from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { IconButton } from '@/components/buttons/icon_button'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Handlers are required by most samples, but a tap here has nothing to change.
 */
const press = () => {}
/**
 * Used in both the filled and the outlined button, to show what a label wider than a phone does to
 * each.
 */
const long = 'Kirim pengajuan kepada pembina gugus depan dan kwartir ranting'

export default {
  CustomButtonPrimary: () => (
    <>
      <CustomButtonPrimary label="Simpan" onPressed={press} />
      <CustomButtonPrimary label="Simpan" enabled={false} onPressed={press} />
      <CustomButtonPrimary label={long} icon="next" onPressed={press} />
      <View style={useStyles().row}>
        <CustomButtonPrimary label="Setujui" color="secondary" onPressed={press} />
        <CustomButtonPrimary label="Hapus" icon="trash" isRed onPressed={press} />
      </View>
    </>
  ),
  CustomButtonOutline: () => (
    <>
      <CustomButtonOutline label={long} onPressed={press} />
      <View style={useStyles().row}>
        <CustomButtonOutline label="File" icon="post" onPressed={press} />
        <CustomButtonOutline label="Tolak" isRed onPressed={press} />
      </View>
    </>
  ),
  'CustomButtonPrimarySmall, CustomButtonOutlineSmall': () => (
    <View style={[useStyles().row, { flexWrap: 'wrap' }]}>
      <CustomButtonPrimarySmall label="Ikuti" onPressed={press} />
      <CustomButtonPrimarySmall label="Klaim" enabled={false} onPressed={press} />
      <CustomButtonOutlineSmall label="Ubah" onPressed={press} />
      <CustomButtonOutlineSmall label="Selesai" />
    </View>
  ),
  CustomButtonAction: () => (
    <View style={useStyles().row}>
      <CustomButtonAction label="Tambah" icon="add" onPressed={press} />
      <CustomButtonAction label="Riwayat" onPressed={press} />
    </View>
  ),
  // The second style in the array only adds to the shared row: the buttons keep its gap and move
  // to the right edge.
  IconButton: () => (
    <View style={[useStyles().row, { justifyContent: 'flex-end' }]}>
      <IconButton icon="edit" label="Ubah" color="primary" onTap={press} />
      <IconButton icon="trash" label="Hapus" color="error" size={Sizes.size20} isAtEnd onTap={press} />
    </View>
  ),
  SocmedButton: () => (
    <SocmedButton
      label="Masuk dengan Google"
      icon={<CustomSvgAsset assetPath={DirectoryAsset.googleIcon} />}
      onPressed={press}
    />
  ),
  FloatingButton: () => <FloatingButton label="Tulis postingan" icon="add" onPressed={press} />,
}

/**
 * Defined after the export that uses it, which works because the components read it when they
 * render, and by then the module has run to its end.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
}))
