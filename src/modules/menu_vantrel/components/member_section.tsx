/*
 * Frames one section of a profile in a card and puts either its content or a lock below the
 * heading, depending on `isOpen`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { Card } from '@/components/card'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  /** Beside the title. */
  action?: ReactNode
  /** Whether the member shows this to the viewer. */
  isOpen: boolean
  children?: ReactNode
}

/** One kind of record on a member's profile. */
export function MemberSection({ title, action, isOpen, children }: Props) {
  // While `isOpen` is false the children are not mounted, so their hooks and effects do not run.
  // `action` does not depend on it: a caller that wants no button beside a locked section must
  // leave it out.
  const styles = useStyles()
  return (
    <Card>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          {title}
        </AppText>
        {action}
      </View>
      {isOpen ? children : <LockWidgetPrivacy />}
    </Card>
  )
}

const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
}))
