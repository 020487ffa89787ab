/*
 * Offers the two ways to repeat a post in a dropdown and passes the choice to the posts
 * controller.
 */
import type { ComponentProps } from 'react'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { DirectoryAsset } from '@/constants/directory_asset'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'

/**
 * `as const` keeps the codes as literal types but makes the list read-only, hence the copy for
 * `items`. Any code other than 'repost' leads to `repostWithText`, so a third entry needs its own
 * branch.
 */
const reposts = [
  { code: 'repost', text: 'Repost', svgAsset: DirectoryAsset.repostSvg },
  { code: 'reposttext', text: 'Repost Dengan Komentar', icon: 'edit' },
] as const

type Props = Pick<ComponentProps<typeof CustomDropdownOption>, 'trigger' | 'style'> & { model: FeedModel }

/** Repeats a post, with or without words. */
export const RepostOption = ({ model, ...look }: Props) => (
  <CustomDropdownOption
    label="Repost"
    items={[...reposts]}
    onChanged={({ code }) => (code === 'repost' ? posts().repost(model) : posts().repostWithText(model))}
    {...look}
  />
)
