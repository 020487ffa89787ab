import { type ComponentProps, type ReactNode, useContext } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { rememberTapped } from '@/platform/focus'
import { answerKeys } from '@/platform/space_key'
import { TouchArea } from '@/platform/touch_area'
import { overlay } from '@/utils/overlay'
import { InField, isHeld, isMeant, Place } from '@/utils/place'

type Props = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style' | 'children' | 'hitSlop'> & {
  onTap?: () => void
  /** It only leads on or away, and may do so while something is being sent. */
  isWay?: boolean
  style?: StyleProp<ViewStyle>
  /** How far beside it a finger still meets it. */
  hitSlop?: number
  children: ReactNode
}

const choices = ['aria-checked', 'aria-selected', 'aria-pressed']
/** May change what is being sent. All else leads on, or waits by itself before it sends. */
const isInput = (props: Record<string, unknown>, isInField: boolean) =>
  !['tab', 'link'].includes(`${props.role}`) && (isInField || choices.some((name) => props[name] !== undefined))

/** What is on by now is no longer what was tapped: the second tap of a double one does not turn it off again. */
const stateIn = ({ 'aria-checked': isChecked, 'aria-pressed': isPressed = isChecked }: Record<string, unknown>) =>
  isPressed === undefined ? '' : `/${isPressed}`

/** What the kit's buttons, tiles and rows are made of: it dims while a finger is on it. */
export function CustomOnTap({ onTap, isWay, style, hitSlop, children, ...rest }: Props) {
  const place = useContext(Place) + stateIn(rest)
  const isInField = useContext(InField)
  return (
    <Pressable
      role={onTap && 'button'}
      disabled={!onTap}
      onPress={(event) => {
        rememberTapped(event.currentTarget)
        if (!isMeant(place, event, isWay) || (!isWay && isInput(rest, isInField) && isHeld(place))) return
        // What the last tap was told would seem to be the answer to this one.
        if (overlay.message?.kind === 'success') overlay.message = undefined
        onTap?.()
      }}
      hitSlop={hitSlop}
      {...{ onKeyDown: answerKeys }}
      style={({ pressed }) => [style, pressed && onTap && { opacity: 0.75 }]}
      {...rest}
    >
      {!!hitSlop && <TouchArea hitSlop={hitSlop} />}
      {children}
    </Pressable>
  )
}
