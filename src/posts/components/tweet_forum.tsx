/*
 * Shows a forum post as a pictured card with an optional title and two lines of its words, turned
 * from HTML into plain text.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { parseHtmlString } from '@/utils/utility'
import { PicturedCard } from './pictured_card'
import type { TweetProps } from './tweet'

export const TweetForum = observer(function TweetForum(props: TweetProps) {
  // The dash stands in only for an undefined description, and an empty descriptionForum still wins
  // over it.
  const { title, descriptionForum, description = '-' } = props.model
  return (
    <PicturedCard {...props}>
      {title && (
        <AppText variant="headlineMedium" numberOfLines={2}>
          {title}
        </AppText>
      )}
      <AppText numberOfLines={2}>{parseHtmlString(descriptionForum ?? description)}</AppText>
    </PicturedCard>
  )
})
