/*
 * Lays out the menu tiles of the explore tab in a wrapping row. Each entry of the tile list
 * becomes a pressable icon with its title, and a tap runs the entry's own handler together with
 * its permission name, so this code decides neither access nor destination.
 */
import { View } from 'react-native'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { AppText } from '@/components/label/app_text'
import type { MenuData } from '@/components/submenu/menu_data'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { tiles } from './menu_list'

/** The way to nearly every feature. */
export function MenuComponent() {
  const styles = useStyles()
  return (
    <View style={styles.menu}>
      {tiles.map((item) => (
        <WidgetMenuItem key={item.title} item={item} />
      ))}
    </View>
  )
}

/**
 * The coachmark target wraps the pressable from outside, so the highlighted place is the whole
 * cell. The subtitle of an entry is not read here; it serves the sheet.
 */
function WidgetMenuItem({ item: { title, icon, permission, onTap, targetKey } }: { item: MenuData }) {
  const styles = useStyles()
  return (
    <SowcaseWidgetFunc targetKey={targetKey} style={styles.place}>
      <CustomOnPress accessName={permission} onTap={onTap} style={styles.tile}>
        <CustomSvgAsset assetPath={icon} width={Sizes.size56} />
        <AppText numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      </CustomOnPress>
    </SowcaseWidgetFunc>
  )
}

/**
 * Four places of 25% fill one row, so the eight tiles make two rows. Only a row gap is set, since
 * a column gap would push the fourth tile onto the next row.
 */
const useStyles = themed(() => ({
  menu: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size20, paddingHorizontal: Sizes.size12 },
  place: { width: '25%' },
  tile: { alignItems: 'center', gap: Sizes.size8 },
  title: { fontWeight: '600', textAlign: 'center' },
}))
