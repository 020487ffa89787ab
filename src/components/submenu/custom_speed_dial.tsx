/*
 * Opens a menu over the screen from a floating button and runs the chosen item once the menu has
 * closed. CustomSpeedDial measures its button, gives SpeedDialMenu the position and awaits the
 * dialog; the menu itself only reports the choice through onClose and never calls an item's onTap.
 */
import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { openDialog, rectOf } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export type SpeedDialModel = { label: string; icon: ReactNode; onTap: () => void }
type Props = { items: SpeedDialModel[]; useEmblem?: boolean }

/** A floating button whose menu opens upwards from it. */
export function CustomSpeedDial({ items, useEmblem = false }: Props) {
  const button = useRef<View>(null)
  const open = async () => {
    // Measured at each tap, since the button may have moved since the last one. With y 700 and
    // height 56 the menu gets a height of 756, so it ends at the button's lower edge.
    const { y, height } = await rectOf(button.current)
    const chosen = await openDialog<SpeedDialModel>(
      (close) => <SpeedDialMenu items={items} bottom={y + height} onClose={close} />,
      { place: 'free' },
    )
    // Runs after the dialog has resolved, so an action that opens a page or another dialog does
    // not compete with the menu. Without a choice nothing runs.
    chosen?.onTap()
  }
  const icon = useEmblem ? { assetPath: DirectoryAsset.scout } : 'bank'
  return <FloatingButton ref={button} label="Menu" icon={icon} onPressed={open} />
}

type MenuProps = { items: SpeedDialModel[]; bottom: number; onClose: (chosen?: SpeedDialModel) => void }

/**
 * Labels serve as keys, so they have to differ within one menu.
 */
function SpeedDialMenu({ items, bottom, onClose }: MenuProps) {
  const styles = useStyles()
  return (
    <>
      <View style={styles.veil} />
      <View style={[styles.menu, { height: bottom }]}>
        <FloatingButton label="Tutup" icon="close" onPressed={onClose} />
        {items.map((item) => (
          <CustomOnTap key={item.label} onTap={() => onClose(item)} style={styles.item}>
            <View style={styles.plate}>
              <AppText variant="headlineMedium">{item.label}</AppText>
            </View>
            <View style={styles.circle}>{item.icon}</View>
          </CustomOnTap>
        ))}
      </View>
    </>
  )
}

/**
 * The reversed column puts the first child, the close button, at the bottom where the floating
 * button is, and stacks the items upwards in their given order. The veil takes no touches and the
 * menu takes them only on its children, so a tap beside them goes through to what lies behind.
 */
const useStyles = themed((colors) => ({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.night}99`, pointerEvents: 'none' },
  menu: {
    flexDirection: 'column-reverse',
    alignItems: 'flex-end',
    gap: Sizes.size14,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    pointerEvents: 'box-none',
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size10, paddingRight: Sizes.size4 },
  plate: {
    flexShrink: 1,
    paddingVertical: Sizes.size6,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.background,
  },
  circle: {
    width: Sizes.size48,
    height: Sizes.size48,
    borderRadius: Sizes.size24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
}))
