import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FeedDetailController } from '../controllers/feed_detail_controller'
import { posts } from '../controllers/posts_controller'
import { RepostOption } from './repost_option'

type Props = {
  postKey: string
  showComment?: boolean
  /** The post of the activity, where it is another one. */
  attendeeFeed?: { attendList: string[] }
  polling?: { total_count?: number }
  /** Counts those who take part. */
  onTapAttendees?: () => void
  /** Counts those who have voted. */
  onTapVoters?: () => void
}

/** How many people have done what with the post of an activity, a news item or a poll. */
export const CommentIconsRow = observer(function CommentIconsRow({ postKey, ...props }: Props) {
  const styles = useStyles()
  const c = useController(FeedDetailController, postKey)
  const { post } = c
  if (!post) return null
  const { showComment, attendeeFeed = post, polling, onTapAttendees, onTapVoters } = props
  const isLiked = posts().isLiked(post)
  const like = isLiked ? DirectoryAsset.likeSolidSvg : DirectoryAsset.likeSvg
  return (
    <View style={styles.row}>
      <Counter
        label="Dilihat"
        asset={DirectoryAsset.eye}
        count={post.viewCount}
        accessName="view-feed-user"
        onTap={() => Nav.to('/viewers-list', postKey)}
      />
      {onTapAttendees && (
        <Counter
          label="Peserta"
          asset={DirectoryAsset.person}
          count={attendeeFeed.attendList.length}
          onTap={onTapAttendees}
        />
      )}
      {onTapVoters && (
        <Counter
          label="Pemilih"
          asset={DirectoryAsset.person}
          count={polling?.total_count ?? post.totalPollingCount}
          onTap={onTapVoters}
        />
      )}
      {showComment && (
        <Counter
          label="Komentar"
          asset={DirectoryAsset.commentSvg}
          count={post.commentCount}
          accessName="create-feed-comment"
          onTap={c.commentOnPost}
        />
      )}
      <RepostOption model={post} trigger={<Count asset={DirectoryAsset.repostSvg} count={post.retweetCount} />} />
      <Counter label="Suka" asset={like} isColoured={isLiked} count={post.likeCount} onTap={() => posts().like(post)} />
      <Counter
        label="Bagikan"
        asset={DirectoryAsset.shareSvg}
        count={post.shareLinkCount}
        onTap={() => posts().share(post)}
      />
    </View>
  )
})

type CountProps = { asset: string; count: number; isColoured?: boolean }
type CounterProps = CountProps & { label: string; accessName?: PermissionKey; onTap: () => void }

const Counter = ({ label, accessName, onTap, ...rest }: CounterProps) => (
  <CustomOnPress aria-label={`${label} ${rest.count}`} accessName={accessName} onTap={onTap}>
    <Count {...rest} />
  </CustomOnPress>
)

function Count({ asset, count, isColoured }: CountProps) {
  const styles = useStyles()
  return (
    <View style={styles.count}>
      <CustomSvgAsset assetPath={asset} width={Sizes.size20} color={isColoured ? undefined : 'onSurface'} />
      <AppText>{count}</AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizes.size6,
    minWidth: 44,
    minHeight: 44,
  },
}))
