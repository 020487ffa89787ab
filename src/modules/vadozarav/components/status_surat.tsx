/*
 * Turns the state of a letter or memo into a small sign: the state picks text, icon and colour
 * from one table. The text is not drawn but given as the label for screen readers, and a glow is
 * added for 'own'.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/media/icon'
import { Endless } from '@/platform/motion'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { LetterState } from '../rights'

/**
 * Two states share the clock, so on the screen only colour and glow tell them apart.
 */
const states = {
  done: { text: 'Selesai', icon: 'done', color: 'secondary' },
  own: { text: 'Menunggu Anda', icon: 'clock', color: 'error' },
  elsewhere: { text: 'Sedang diproses', icon: 'clock', color: 'tertiary' },
} as const

/** Whether a letter or memo has finished its course. One that waits for whoever looks glows. */
export function StatusSurat({ state }: { state: LetterState }) {
  const styles = useStyles()
  const { text, icon, color } = states[state]
  return (
    <View role="img" aria-label={text} style={styles.sign}>
      {state === 'own' && (
        <View style={StyleSheet.absoluteFill}>
          <Endless motion="glow">
            <View style={styles.glow} />
          </Endless>
        </View>
      )}
      <Icon name={icon} size={Sizes.size24} color={color} />
    </View>
  )
}

const useStyles = themed((colors) => ({
  sign: { marginLeft: Sizes.size8 },
  glow: { width: Sizes.size24, height: Sizes.size24, borderRadius: 12, opacity: 0.3, backgroundColor: colors.error },
}))
