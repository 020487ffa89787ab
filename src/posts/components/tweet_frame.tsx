import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Author = { name: string; photo?: string; isOrganisation?: boolean }
type Props = Author & {
  createdAt: string
  /** What was written: with the name, it tells the cards apart for those who go from one to the next by keys. */
  text?: string
  onTapAuthor?: () => void
  /** The name opens the author's profile, too; elsewhere it belongs to the card. */
  isNameTapped?: boolean
  onTap?: () => void
  onLongPress?: () => void
  /** At the end of the line with the name. */
  menu?: ReactNode
  children: ReactNode
}

/** Who wrote something and when, and beside the photo what it is. */
export function TweetFrame({ onTap, onLongPress, onTapAuthor, isNameTapped, text, menu, children, ...author }: Props) {
  const styles = useStyles()
  const { name, photo, isOrganisation } = author
  const isTapped = onTap || onLongPress
  // A disabled card would disable its buttons, too.
  const Card = isTapped ? CustomOnTap : View
  const taps = isTapped && { onTap, onLongPress, disabled: false }
  return (
    <Card
      role="article"
      aria-label={[name, text].filter(Boolean).join(': ')}
      accessible={false}
      style={styles.card}
      {...taps}
    >
      <CustomOnTap aria-label={`Profil ${name}`} onTap={onTapAuthor} hitSlop={8} style={styles.photo}>
        <CustomPhotoProfileUrl photoUrl={photo} size={Sizes.size40} isOrganisation={isOrganisation} />
      </CustomOnTap>
      <View style={styles.column}>
        <View style={styles.header}>
          <Byline {...author} onTap={isNameTapped ? onTapAuthor : undefined} />
          {menu}
        </View>
        {children}
      </View>
    </Card>
  )
}

type BylineProps = Author & { createdAt: string; onTap?: () => void }

/** Stands in a row. */
export function Byline({ name, isOrganisation, createdAt, onTap }: BylineProps) {
  const styles = useStyles()
  const written = useAgo(DateTimeUtils.getChatTimeText, createdAt)
  const line = (
    <>
      <AppText variant="headlineMedium" numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      {isOrganisation && <Icon name="verified" size={Sizes.size16} color="verified" />}
      <AppText color="surface" style={styles.time}>
        {written && `· ${written}`}
      </AppText>
    </>
  )
  if (!onTap) return line
  return (
    <CustomOnTap onTap={onTap} style={styles.byline}>
      {line}
    </CustomOnTap>
  )
}

const useStyles = themed(() => ({
  card: { flexDirection: 'row', gap: Sizes.size12 },
  photo: { alignSelf: 'flex-start' },
  column: { flex: 1, gap: Sizes.size8 },
  header: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4, minHeight: Sizes.size20 },
  byline: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
  name: { flexShrink: 1 },
  time: { flexGrow: 1, flexShrink: 0 },
}))
