/*
 * Provides the buttons that pages use. The primary and outlined ones, large and small, only choose
 * colours and leave shape and touch to `ButtonFrame`. The text button and the sign-in button have
 * no such frame and build on `CustomOnTap` themselves.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useNamed } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { whenOff } from '@/platform/off_button'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'
import { ButtonFrame, type ButtonProps } from './button_frame'

type PrimaryProps = ButtonProps & { enabled?: boolean; isRed?: boolean; color?: Tint }

/**
 * `onPressed` is taken out of `rest` on purpose: the disabled branch passes none, and the frame
 * then switches itself off. Left in `rest`, the disabled button would still answer.
 */
export function CustomButtonPrimary({ enabled = true, isRed, color, onPressed, ...rest }: PrimaryProps) {
  // A disabled red button keeps its red fill and changes only the label's colour; `color` has no
  // effect here.
  if (!enabled) return <ButtonFrame {...rest} fill={isRed ? 'error' : 'surfaceTint'} color="inverseSurface" />
  // `color` wins over `isRed`, and `isRed` over the primary colour.
  return <ButtonFrame {...rest} fill={color ?? (isRed ? 'error' : 'primary')} color="white" onPressed={onPressed} />
}

/** Looks disabled when it is not `enabled`, but still answers, so that a page can say what is missing. */
export const CustomButtonPrimarySmall = ({ enabled = true, ...rest }: ButtonProps & { enabled?: boolean }) => (
  <ButtonFrame
    {...rest}
    isSmall
    fill={enabled ? 'primary' : 'surfaceTint'}
    color={enabled ? 'white' : 'inverseSurface'}
  />
)

/**
 * No `fill` is passed, so the frame uses the background colour and only edge and label carry the
 * tint.
 */
export const CustomButtonOutline = ({ isRed, ...rest }: ButtonProps & { isRed?: boolean }) => (
  <ButtonFrame {...rest} line={isRed ? 'error' : 'primary'} color={isRed ? 'error' : 'primary'} />
)

/**
 * Without `onPressed` the edge turns to `outline`, while the label keeps the primary colour.
 */
export const CustomButtonOutlineSmall = (props: ButtonProps) => (
  <ButtonFrame {...props} isSmall line={props.onPressed ? 'primary' : 'outline'} color="primary" />
)

/** A text that is a button, such as "Tambah" at the head of a list. */
export function CustomButtonAction({ label, icon, onPressed }: ButtonProps) {
  const styles = useStyles()
  // With no frame around it, the button gets its height for a finger from `minHeight` in `action`.
  return (
    <CustomOnTap
      role="button"
      aria-label={useNamed(label)}
      {...whenOff(!onPressed)}
      onTap={onPressed}
      style={styles.action}
    >
      <AppText variant="labelLarge" color="primary" style={styles.label}>
        {label}
      </AppText>
      {icon && <Icon name={icon} size={Sizes.size20} color="primary" />}
    </CustomOnTap>
  )
}

/** Signs in with an account of somebody else; `icon` is their logo. */
export function SocmedButton({ label, icon, onPressed }: { label: string; icon: ReactNode; onPressed: () => void }) {
  const styles = useStyles()
  // The logo comes as a finished element, not as an icon name, and no tint is applied to it here.
  return (
    <CustomOnTap onTap={onPressed} style={styles.socmed}>
      <AppText variant="headlineMedium" style={styles.label}>
        {label}
      </AppText>
      <View>{icon}</View>
    </CustomOnTap>
  )
}

/**
 * `flexShrink` on the label lets a long text wrap instead of pushing the icon out of the row.
 */
const useStyles = themed((colors) => ({
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Sizes.size6, minHeight: 44 },
  label: { flexShrink: 1 },
  socmed: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: Sizes.size16,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.onSurface,
  },
}))
