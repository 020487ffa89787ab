import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { AppearProps, EndlessProps, FillProps } from './motion'
import { delayOf, FILLS_IN, TURN_LASTS } from './pace'

export const APPEARS_IN = 200

/** Whoever asked the browser for less motion gets none. */
export const isStill = !!globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches

export const Appear = ({ isShown = true, isRising, isGrowing, turn, style, ...rest }: AppearProps) => (
  <View
    {...rest}
    style={[
      style,
      !isStill && [styles.moving, isRising ? styles.rising : styles.fading, isGrowing && styles.growing],
      !isStill && turn !== undefined && inTurn(turn),
      !isShown && (isRising ? below : faded),
    ]}
  />
)

export const Fill = ({ percent, style, ...rest }: FillProps) => (
  <View {...rest} style={[style, !isStill && styles.filling, { width: `${percent}%` }]} />
)

export const Endless = ({ motion, children }: EndlessProps) => (
  <View style={!isStill && [styles.endless, styles[motion]]}>{children}</View>
)

/** The browser moves things by styles that React Native's types don't know. */
const css = (style: object) => style as ViewStyle
const faded = css({ opacity: 0 })
const inTurn = (turn: number) =>
  css({
    animationDuration: `${TURN_LASTS}ms`,
    animationDelay: `${delayOf(turn)}ms`,
    animationFillMode: 'backwards',
  })
const small = { transform: 'scale(0.7)' }
const below = css({ opacity: 0, transform: 'translateY(100%)' })

const styles = StyleSheet.create({
  moving: css({
    animationDuration: `${APPEARS_IN}ms`,
    animationTimingFunction: 'ease-out',
    transitionProperty: 'opacity, transform',
    transitionDuration: `${APPEARS_IN}ms`,
  }),
  fading: css({ animationKeyframes: { from: faded } }),
  rising: css({ animationKeyframes: { from: below } }),
  growing: css({ animationDuration: '300ms', animationKeyframes: { from: { opacity: 0, transform: 'scale(0.8)' } } }),

  filling: css({
    animationDuration: `${FILLS_IN}ms`,
    animationKeyframes: { from: { width: 0 } },
    transitionProperty: 'width',
    transitionDuration: `${FILLS_IN}ms`,
  }),

  endless: css({ animationTimingFunction: 'linear', animationIterationCount: 'infinite' }),
  turn: css({ animationDuration: '2s', animationKeyframes: { to: { transform: 'rotate(360deg)' } } }),
  pulse: css({ animationDuration: '6s', animationKeyframes: { '50%': { transform: 'scale(1.08)' } } }),
  glow: css({ animationDuration: '2s', animationKeyframes: { '0%, 100%': small, '50%': { transform: 'scale(1.3)' } } }),
  bounce: css({ animationDuration: '5s', animationKeyframes: { '50%': { transform: 'translateY(-8px)' } } }),
})
