/*
 * Shows a poll as a titled card: the category line, then an outlined box with the poll's title and
 * how many people have taken part, so a count of 12 reads "Diikuti 12 orang".
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CategoryTitle } from './category_title'
import { SignedLine } from './signed_line'
import { TitledCard } from './titled_card'
import type { TweetProps } from './tweet'

/**
 * Takes only the model and showCategory from its props; isDetail and onComment change nothing
 * here.
 */
export const TweetPolling = observer(function TweetPolling({ model, showCategory }: TweetProps) {
  const styles = useStyles()
  return (
    <TitledCard model={model}>
      <CategoryTitle model={model} showCategory={showCategory} />
      {model.description && (
        <View style={styles.box}>
          <AppText variant="headlineMedium" numberOfLines={2}>
            {model.title}
          </AppText>
          <SignedLine icon="person" text={`Diikuti ${model.totalPollingCount} orang`} />
        </View>
      )}
    </TitledCard>
  )
})

/**
 * The outline takes its colour from the theme.
 */
const useStyles = themed((colors) => ({
  box: {
    gap: Sizes.size8,
    padding: Sizes.size16,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.outline,
  },
}))
