/*
 * Draws a post that stands in the name of an organisation, with its pictures above the text. A tap
 * on the name leads to the organisation's page, which `openPage` works out from its id and name.
 */
import { observer } from 'mobx-react-lite'
import { ConfigApps } from '@/config/config_apps'
import type { KwartirModel } from '@/models/kwartir_model'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { posts } from '../controllers/posts_controller'
import { TweetImage } from './image_tweet'
import { TrailingOptionTweet } from './trailing_option_tweet'
import type { TweetProps } from './tweet'
import { TweetFrame } from './tweet_frame'
import { TweetIconsRowHome } from './tweet_icons_row_home'
import { TweetText } from './tweet_text'

const levels = ['kwarda', 'kwarcab', 'kwarran'] as const

/**
 * The id is compared first, as text, and that page opens without asking for a permission. For the
 * rest the name decides: "Kwarcab 12" holds 'kwarcab', so it asks for `get-explore-kwarcab` and
 * goes to `/page-kwarcab`. A name with none of the `levels` counts as 'gudep'.
 */
function openPage({ name, id }: KwartirModel) {
  if (`${id}` === ConfigApps.dolvekId) return Nav.to('/page-nasional')
  const called = name.toLowerCase()
  const level = levels.find((level) => called.includes(level)) ?? 'gudep'
  PermissionsMenuUtils.definePermissions(`get-explore-${level}`, () => Nav.to(`/page-${level}`, `${id}`))
}

/** A post in the name of a headquarters or unit. */
export const TweetBodyKwartir = observer(function TweetBodyKwartir({ model, isDetail, onComment }: TweetProps) {
  // The menu depends on `isOfOwnBoard`, not on the author, so `isOwnPost` is simply set once that
  // holds.
  const { kwartir } = model
  return (
    <TweetFrame
      isOrganisation
      name={kwartir.name}
      photo={kwartir.image_url}
      createdAt={model.createdAt}
      text={model.description}
      onTapAuthor={() => openPage(kwartir)}
      onTap={isDetail ? undefined : () => posts().open(model)}
      menu={posts().isOfOwnBoard(model) && <TrailingOptionTweet model={model} isOwnPost />}
    >
      <TweetImage images={model.imagePath} />
      <TweetText text={model.description} maxLines={isDetail ? undefined : 6} />
      <TweetIconsRowHome model={model} onComment={onComment} />
    </TweetFrame>
  )
})
