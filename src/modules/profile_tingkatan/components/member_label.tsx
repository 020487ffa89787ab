import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** What somebody is in an organisation, such as an administrator; a muted one is no longer true. */
export function MemberLabel({ text, isMuted }: { text: string; isMuted?: boolean }) {
  const styles = useStyles()
  return (
    <AppText variant="labelSmall" color={isMuted ? 'inverseSurface' : 'primary'} style={styles.label}>
      {text}
    </AppText>
  )
}

const useStyles = themed((colors) => ({
  label: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: Sizes.size8,
    paddingVertical: Sizes.size2,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: `${colors.primary}1A`,
  },
}))
