/*
 * Wraps the content of a card so that a tap opens the post through `posts().open`. Its label is
 * the title, or the description if there is none; `accessible={false}` leaves the parts inside
 * reachable one by one.
 */
import type { ReactNode } from 'react'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'

/** A post that stands for something with a page of its own. */
export const TitledCard = ({ model, children }: { model: FeedModel; children: ReactNode }) => (
  <CustomOnTap
    role="article"
    aria-label={model.title ?? model.description}
    accessible={false}
    onTap={() => posts().open(model)}
    style={useStyles().card}
  >
    {children}
  </CustomOnTap>
)

const useStyles = themed(() => ({ card: { gap: Sizes.size8 } }))
