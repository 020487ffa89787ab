/*
 * Provides the card that states how far an award period is, and a tinted notice with an info icon.
 * PeriodCard brings its own PageBody, puts the medal, name, status and optional explanation in a
 * centred head, and places its children below that head in the same card. Both components take
 * their styles from the one themed sheet at the end, so a change there can affect either.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  name: string
  status: string
  /** What that means for the person. */
  text?: string
  /**
   * May be left out: the card then consists of the head alone.
   */
  children?: ReactNode
}

/** Says how far the award period is. */
export function PeriodCard({ name, status, text, children }: Props) {
  const styles = useStyles()
  return (
    <PageBody>
      <Card>
        <View style={styles.head}>
          <CustomSvgAsset assetPath={DirectoryAsset.medalIcon} width={Sizes.size92} />
          <AppText role="heading" variant="headlineLarge" style={styles.text}>
            {`Tanda Penghargaan ${name}`}
          </AppText>
          <AppText variant="headlineMedium" color="primary">
            {status}
          </AppText>
          {text && (
            <AppText variant="bodyLarge" color="inverseSurface" style={styles.text}>
              {text}
            </AppText>
          )}
        </View>
        {children}
      </Card>
    </PageBody>
  )
}

/** Worth reading before something is done. */
export function Notice({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.notice}>
      <Icon name="info" color="tertiary" />
      <View style={styles.lines}>{children}</View>
    </View>
  )
}

/**
 * The background of the notice appends 26 to the tertiary colour. That works as opacity only while
 * the colour is a six-digit hex string: hex 26 is 38 of 255, about 15 percent. The flex of lines
 * gives the text the width left beside the icon.
 */
const useStyles = themed((colors) => ({
  head: { alignItems: 'center', gap: Sizes.size12, paddingVertical: Sizes.size12 },
  text: { textAlign: 'center' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    padding: Sizes.size16,
    borderRadius: Sizes.radiusMedium,
    backgroundColor: `${colors.tertiary}26`,
  },
  lines: { flex: 1, gap: Sizes.size8 },
}))
