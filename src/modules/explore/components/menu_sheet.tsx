/*
 * Shows a list of menu entries in a bottom sheet and runs the one that is tapped. Entries are
 * filtered first, the sheet then answers with the chosen entry, and its handler is called only
 * after that answer. The rows themselves just close the sheet with their entry.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { isOffered, type MenuData } from '@/components/submenu/menu_data'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DialogUtils } from '@/utils/dialog_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Lists in a sheet what this person may open, and opens what is chosen. */
export async function showMenu(menu: MenuData[]) {
  // Filtered once, before the sheet opens, so the rows do not change while it is open. If nothing
  // remains, the permission dialog takes the place of an empty sheet.
  const offered = menu.filter(isOffered)
  if (!offered.length) return DialogUtils.showAlertPermisions()
  const chosen = await showCustomBottomSheet<MenuData>((close) => (
    <View>
      {offered.map((item, index) => (
        <MenuBottomSheetItem key={item.title} item={item} isFirst={index === 0} onTap={() => close(item)} />
      ))}
    </View>
  ))
  // Nothing runs when the sheet ends without a choice. The handler is not awaited, so showMenu may
  // finish before a slow one such as openAtas does.
  chosen?.onTap()
}

type Props = { item: MenuData; isFirst: boolean; onTap: () => void }

/**
 * The onTap received here closes the sheet with the entry; it is not the handler of the entry
 * itself. The first row goes without a line above it, so three rows have two dividing lines.
 */
function MenuBottomSheetItem({ item: { title, subtitle, icon }, isFirst, onTap }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={[styles.row, !isFirst && styles.divided]}>
      <CustomSvgAsset assetPath={icon} width={Sizes.size48} />
      <View style={styles.texts}>
        <AppText variant="bodyLarge" style={styles.title}>
          {title}
        </AppText>
        <AppText color="inverseSurface">{subtitle}</AppText>
      </View>
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size16, paddingVertical: Sizes.size12 },
  divided: { borderTopWidth: 1, borderColor: colors.surfaceTint },
  texts: { flex: 1, gap: Sizes.size2 },
  title: { fontWeight: '600' },
}))
