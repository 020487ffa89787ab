import type { ReactNode } from 'react'
import { View } from 'react-native'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Card } from './card'

type Props = {
  title: string
  /** Beside the title. */
  action?: ReactNode
  children?: ReactNode
}

/** A part of a profile. */
export function Section({ title, action, children }: Props) {
  const styles = useStyles()
  return (
    <Card>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          {title}
        </AppText>
        <View style={styles.action}>
          <About value={title}>{action}</About>
        </View>
      </View>
      {children}
    </Card>
  )
}

const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  // Its tapped area reaches into the space around, so that nothing moves where it comes late.
  action: { marginVertical: -Sizes.size12 },
}))
