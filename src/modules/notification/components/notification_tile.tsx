/*
 * Draws one row of the notification list: the icon, the people's photos or a quote, title, text,
 * time, and a dot while it is unread. The wording comes from the row's own line(), while
 * NotificationController decides whether the row is still unread and what a tap does. A quote
 * takes the place of the photos, and Faces shortens a long run of photos to a few and a count of
 * the rest.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { NumberDisc } from '@/components/label/number_disc'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { UrlText } from '@/components/widgets/url_text'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { NotificationController, type NotificationRow } from '../controllers/notification_controller'

/** Who did what, and when. */
export const NotificationTile = observer(function NotificationTile({ told }: { told: NotificationRow }) {
  const styles = useStyles()
  const c = useController(NotificationController)
  const { notice, listUser: users, updated_at } = told
  // photos falls back to the pictures of listUser only where line() names none. An empty array
  // from line() stays empty, and then no faces are drawn.
  const { title, label, text, quote, photos = users.map(({ profilePic }) => profilePic) } = told.line()
  // Not is_new alone: a row that still says "1" counts as read when it was asked for before the
  // time that the controller keeps for its type and key.
  const isNew = c.isNew(told)
  return (
    <CustomOnTap onTap={() => c.open(told)} style={[styles.row, isNew && styles.new]}>
      <CustomSvgAsset assetPath={`assets/icons/${notice.icon}.svg`} width={Sizes.size40} />
      <View style={styles.lines}>
        {!quote && photos.length > 0 && <Faces photos={photos} />}
        <AppText variant="headlineMedium">
          {title}
          {label && <AppText variant="headlineMedium" color="primary">{` (${label})`}</AppText>}
        </AppText>
        {quote && (
          <View style={styles.quote}>
            <AppText variant="headlineMedium">{quote[0]}</AppText>
            <AppText numberOfLines={2}>{quote[1]}</AppText>
          </View>
        )}
        <UrlText text={text} maxLines={2} />
        <AppText variant="labelSmall" color="inverseSurface" numberOfLines={1}>
          {updated_at}
        </AppText>
      </View>
      {isNew && <View role="img" aria-label="Belum dibaca" style={styles.dot} />}
    </CustomOnTap>
  )
})

const MOST = 3

function Faces({ photos }: { photos: string[] }) {
  const styles = useStyles()
  // Five photos give three faces and "+2". Three or fewer give zero or less, and no disc.
  const others = photos.length - MOST
  return (
    <View style={styles.faces}>
      {photos.slice(0, MOST).map((photo, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: people without a photo have the same
        <View key={index} style={styles.face}>
          <CustomPhotoProfileUrl photoUrl={photo} size={Sizes.size30} />
        </View>
      ))}
      {others > 0 && (
        <View style={styles.face}>
          <NumberDisc color="surfaceTint" size={Sizes.size30}>
            <AppText variant="labelSmall">+{others}</AppText>
          </NumberDisc>
        </View>
      )}
    </View>
  )
}

/**
 * The padding of faces cancels the negative margin of the first face, so that only the later ones
 * overlap their neighbour. The ring of new is a shadow, which takes no room: a row keeps its size
 * once it is read.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    gap: Sizes.size12,
    width: '100%',
    padding: Sizes.size12,
    borderRadius: Sizes.radiusMedium,
  },
  new: { backgroundColor: colors.onBackground, boxShadow: `0 0 0 1px ${colors.surfaceTint}` },
  lines: { flex: 1, gap: Sizes.size6 },
  quote: {
    gap: Sizes.size4,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.primary,
  },
  dot: { width: 8, height: 8, marginTop: Sizes.size16, borderRadius: 4, backgroundColor: colors.primary },
  faces: { flexDirection: 'row', paddingLeft: Sizes.size8 },
  face: { marginLeft: -Sizes.size8 },
}))
