/*
 * Draws the row below a post: comment, like, repost, share and the number of likes. The signed-in
 * user and the locks set by the post's author decide which signs are grey and whether the number
 * shows. Grey is only a colour here: the taps are still handed on to the posts controller, the
 * given callback or RepostOption.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'
import { RepostOption } from './repost_option'

/**
 * Without onComment, a tap on the comment sign opens the comments through the posts controller.
 */
type Props = { model: FeedModel; onComment?: () => void }

/** What can be done with a post, and how many people like it. What its author has closed stands in grey. */
export const TweetIconsRowHome = observer(function TweetIconsRowHome({ model, onComment }: Props) {
  // What is read from the session, the post and the controller while rendering is what the
  // observer follows, so a changed like or lock redraws the row if it is observable.
  const styles = useStyles()
  const c = posts()
  const { isParent, user: me } = session()
  const { is_komentar_locked, is_repost_locked, is_total_like_locked } = model.user ?? {}
  // A lock that is missing counts as open, and an admin passes each of them. With
  // is_komentar_locked true, the comment sign is grey for a member and normal for an admin;
  // isParent greys it for both.
  const isClosed = (lock = false) => lock && !me?.is_admin
  const isLiked = c.isLiked(model)
  return (
    <View style={styles.row}>
      <CustomOnPress
        aria-label="Komentar"
        accessName="create-feed-comment"
        onTap={onComment ?? (() => c.openComments(model))}
        style={styles.action}
      >
        <Sign asset={DirectoryAsset.commentSvg} isLocked={isParent || isClosed(is_komentar_locked)} />
      </CustomOnPress>
      <CustomOnTap aria-label="Suka" aria-pressed={isLiked} onTap={() => c.like(model)} style={styles.action}>
        {isLiked ? (
          <CustomSvgAsset assetPath={DirectoryAsset.likeSolidSvg} width={Sizes.size20} />
        ) : (
          <Sign asset={DirectoryAsset.likeSvg} isLocked={isParent} />
        )}
      </CustomOnTap>
      <RepostOption
        model={model}
        style={styles.action}
        trigger={<Sign asset={DirectoryAsset.repostSvg} isLocked={isParent || isClosed(is_repost_locked)} />}
      />
      <CustomOnTap aria-label="Bagikan" onTap={() => c.share(model)} style={styles.action}>
        <Sign asset={DirectoryAsset.shareSvg} isLocked={isParent} />
      </CustomOnTap>
      {!isClosed(is_total_like_locked) && <AppText style={styles.likes}>{`${model.likeList.length} Suka`}</AppText>}
    </View>
  )
})

/**
 * A liked post does not use this sign but the solid one without a colour given, so it isn't greyed
 * for isParent.
 */
const Sign = ({ asset, isLocked }: { asset: string; isLocked: boolean }) => (
  <CustomSvgAsset assetPath={asset} width={Sizes.size20} color={isLocked ? 'outline' : 'onSurface'} />
)

/**
 * The number takes the rest of the row and so stands at its right end; the negative margin takes
 * back some of the height that the touch areas add.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: -Sizes.size4 },
  // The first sign stands under the text, its touch area reaches further.
  action: { width: 44, height: 44, justifyContent: 'center' },
  likes: { flex: 1, textAlign: 'right', fontWeight: '600', color: colors.liked },
}))
