/*
 * Lays badges out three to a row, or shows the given text when there are none.
 */
import { View } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { PencapaianLevelModel } from '../models/pencapaian_level_model'
import { BadgeItem } from './badge_item'

type Props = { badges: PencapaianLevelModel[]; empty: string }

export function BadgeGrid({ badges, empty }: Props) {
  const styles = useStyles()
  if (!badges.length) return <CenteredEmptyList message={empty} />
  // A badge without an id takes its negated position as key, the third one -2, which keeps it
  // apart from positive ids.
  return (
    <View style={styles.grid}>
      {badges.map((pencapaian, index) => (
        <View key={pencapaian.id ?? -index} style={styles.cell}>
          <BadgeItem pencapaian={pencapaian} />
        </View>
      ))}
    </View>
  )
}

/**
 * Three cells fill the row exactly, so the space between them is padding inside the cells; a
 * column gap would push the third to the next row.
 */
const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  cell: { width: `${100 / 3}%`, paddingHorizontal: Sizes.size4 },
}))
