/*
 * Shows the bars that sit at the top of a page, stacked for comparison. They are drawn inside the
 * padded body of the gallery, so a shared style pulls them outwards by the page's side padding.
 * The sample of the home bar depends on `cloud.user` and shows a sentence when there is none.
 */
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { HomeAppbar } from '@/components/appbars/home_appbar'
import { RoundedAppbarLeading } from '@/components/appbars/rounded_appbar_leading'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { SearchAppBar } from '@/components/forms/search_app_bar'
import { AppText } from '@/components/label/app_text'
import { cloud } from '@/platform/cloud/cloud'
import { MessageUtils } from '@/utils/message_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Gives the action button a handler that does nothing.
 */
const press = () => {}

export default {
  // The gallery renders this arrow function as a component, so the hook may be called inline.
  BottomlessAppBar: () => (
    <View style={useStyles().bars}>
      <BottomlessAppBar title="Kegiatan" />
      <BottomlessAppBar isFilled title="Permainan" />
      <BottomlessAppBar
        title="Riwayat Aktivitas Gugus Depan"
        actions={<CustomButtonAction label="Tambah" icon="add" onPressed={press} />}
      />
    </View>
  ),
  SearchAppBar: () => (
    <View style={useStyles().bars}>
      <SearchAppBar onSubmitted={MessageUtils.general} />
    </View>
  ),
  // The styles are fetched before the early return to keep the order of hooks the same with and
  // without a user. The counts are also the keys, so they must differ.
  HomeAppbar() {
    const styles = useStyles()
    if (!cloud.user) return <AppText>Masuk dahulu untuk melihatnya.</AppText>
    return (
      <View style={styles.bars}>
        {[0, 7, 150].map((count) => (
          <HomeAppbar key={count} title="Beranda" badgeCount={count} search={<AppText>Kolom pencarian</AppText>} />
        ))}
      </View>
    )
  },
  RoundedAppbarLeading: () => (
    <View style={useStyles().cover}>
      <RoundedAppbarLeading />
    </View>
  ),
}

/**
 * The negative margin offsets the page's padding on both sides. `cover` puts the primary colour
 * behind the leading button.
 */
const useStyles = themed((colors) => ({
  bars: { gap: Sizes.size8, marginHorizontal: -Sizes.paddingHorizontalPage },
  cover: { height: Sizes.size140, backgroundColor: colors.primary },
}))
