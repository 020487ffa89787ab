import { type ReactNode, useRef } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { useNamed } from '@/components/label/about'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'
import { MenuRow } from './menu_row'
import { openPopup } from './popup'

export type DropdownOptionItem = {
  text: string
  /** What the caller switches on. */
  code: string
  svgAsset?: string
  icon?: IconName
  color?: Tint
}
type Props = {
  items: DropdownOptionItem[]
  trigger: ReactNode
  /** Gives the trigger the size of a finger, where it has none of its own. */
  style?: ViewStyle
  /** Names a trigger without a text. */
  label?: string
  value?: DropdownOptionItem
  onChanged: (item: DropdownOptionItem) => void
}

/** A small menu of actions or kinds beside what opens it. */
export function CustomDropdownOption({ items, trigger, style, label, value, onChanged }: Props) {
  const anchor = useRef<View>(null)
  const open = async () => {
    const chosen = await openPopup<DropdownOptionItem>(anchor.current, (close) => (
      <ScrollView role="menu" aria-label={label} keyboardShouldPersistTaps="handled">
        {items.map((item) => (
          <MenuRow
            key={item.code}
            role="menuitem"
            text={item.text}
            isCurrent={item.code === value?.code}
            onTap={() => close(item)}
          >
            {item.icon && <Icon name={item.icon} color={item.color} />}
            {item.svgAsset && <CustomSvgAsset assetPath={item.svgAsset} color={item.color} />}
          </MenuRow>
        ))}
      </ScrollView>
    ))
    if (chosen) onChanged(chosen)
  }
  return (
    <CustomOnTap
      ref={anchor}
      aria-label={label}
      aria-haspopup="menu"
      onTap={open}
      hitSlop={style ? undefined : 14}
      style={style}
    >
      {trigger}
    </CustomOnTap>
  )
}

/** Three dots at the end of a line. */
export const CustomDropdownOptionEdit = (props: Pick<Props, 'items' | 'onChanged'>) => (
  <CustomDropdownOption
    {...props}
    label={useNamed('Pilihan lain') ?? 'Pilihan lain'}
    trigger={<Icon name="more" size={Sizes.size20} />}
    style={useStyles().dots}
  />
)

/** At the end of a search, where one choice narrows the list: it looks like the button of a whole filter. */
export function CustomDropdownFilter({
  isFiltered,
  ...props
}: Omit<Props, 'trigger' | 'style'> & { isFiltered: boolean }) {
  const styles = useStyles()
  return (
    <CustomDropdownOption
      {...props}
      trigger={
        <View style={styles.box}>
          <Icon name="filter" size={Sizes.size20} color={isFiltered ? 'primary' : undefined} />
        </View>
      }
      style={styles.filter}
    />
  )
}

const useStyles = themed((colors) => ({
  // As large as a finger, without making the line higher.
  dots: { width: 44, height: 44, marginVertical: -12, alignItems: 'flex-end', justifyContent: 'center' },
  filter: { width: 44, height: 44, marginRight: -Sizes.size12, alignItems: 'center', justifyContent: 'center' },
  box: { padding: Sizes.size8, borderRadius: Sizes.radiusSmall, backgroundColor: colors.background },
}))
