/*
 * Draws a card with a heading row, in which an optional action follows the title, and puts the
 * children below it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { Card } from '@/components/card'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** A part of an organisation's profile. */
export function Section({ title, action, children }: { title: string; action?: ReactNode; children?: ReactNode }) {
  const styles = useStyles()
  return (
    <Card>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          {title}
        </AppText>
        {action}
      </View>
      {children}
    </Card>
  )
}

/**
 * The title takes the free width and so pushes the action to the far end. The minimum height keeps
 * headings without an action from being lower.
 */
const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  title: { flex: 1 },
}))
