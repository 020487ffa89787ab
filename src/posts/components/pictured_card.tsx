/*
 * Lays out a card with the post's pictures on the left and the caller's `children` on the right.
 * `TitledCard` around it handles the tap, and the category stands above both columns when
 * `showCategory` is set.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CategoryTitle } from './category_title'
import { TitledCard } from './titled_card'
import type { TweetProps } from './tweet'

/** A card with its pictures beside the text. */
export function PicturedCard({ model, showCategory, children }: TweetProps & { children: ReactNode }) {
  const styles = useStyles()
  return (
    <TitledCard model={model}>
      {showCategory && <CategoryTitle model={model} showCategory />}
      <View style={styles.row}>
        <CustomMultipleImage images={model.imagePath} width={Sizes.size100} height={Sizes.size110} />
        <View style={styles.column}>{children}</View>
      </View>
    </TitledCard>
  )
}

/**
 * The pictures have a fixed width; `flex: 1` gives the text the rest and makes long lines wrap
 * inside it.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', gap: Sizes.size12 },
  column: { flex: 1, gap: Sizes.size8 },
}))
