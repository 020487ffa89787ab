/*
 * Lays out one row: the picture, then name and kind, then the date above a status label. It only
 * displays what it is given, so the caller has to pass the date already formatted.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomProgressLabel } from '@/components/label/custom_progress_label'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The picture, name and kind may be missing, and then the row keeps its shape with empty texts;
 * date and status are required.
 */
type Props = { image?: string; name?: string; kind?: string; date: string; status: string }

/** Opens the sheet of something earned: what, when, and whether it has been approved. */
export function BadgeHeading({ image, name, kind, date, status }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <CustomImageNetwork
        imageUrl={image}
        width={Sizes.size64}
        height={Sizes.size64}
        fallbackAsset={DirectoryAsset.scoutSquare}
        fit="contain"
      />
      <View style={styles.names}>
        <AppText role="heading" variant="headlineLarge" numberOfLines={2}>
          {name}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={2}>
          {kind}
        </AppText>
      </View>
      <View style={styles.end}>
        <AppText color="inverseSurface">{date}</AppText>
        <CustomProgressLabel status={status} />
      </View>
    </View>
  )
}

/**
 * `flex: 1` gives the names the width left between the picture and the date, so a long name wraps
 * and is cut after two lines instead of pushing the status out.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  names: { flex: 1, gap: Sizes.size4 },
  end: { alignItems: 'flex-end', gap: Sizes.size8 },
}))
