/*
 * Shows an event as a titled card with its category line, the pictures and then two lines of its
 * words; the card and its parts all work from the same model.
 */
import { observer } from 'mobx-react-lite'
import { CategoryTitle } from './category_title'
import { TweetImage } from './image_tweet'
import { TitledCard } from './titled_card'
import type { TweetProps } from './tweet'
import { TweetText } from './tweet_text'

export const TweetKegiatanRevamp = observer(function TweetKegiatanRevamp({ model, showCategory }: TweetProps) {
  return (
    <TitledCard model={model}>
      <CategoryTitle model={model} showCategory={showCategory} />
      <TweetImage images={model.imagePath} />
      <TweetText text={model.description} maxLines={2} />
    </TitledCard>
  )
})
