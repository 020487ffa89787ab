/*
 * Draws the head of a page about a giat or one of its activities: picture, name, group number and
 * colour, description, attendance, and the day, time and place. Number and session are taken from
 * giat in both cases, the rest from isi. The line with the day also says when the session is over,
 * which depends on the clock.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { DateHelper } from '@/utils/date_helper'
import { useNow } from '@/utils/session_time'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { isTerbuka } from '../controllers/aktivitas_giat_controller'
import type { Aktivita, DetailGiatLevelModel, Sesi } from '../models/sesi_giat_model'
import { GroupColour, PrimaryTag1, PrimaryTag2 } from '../widget/primary_tag'
import { WidgetTimeRow } from '../widget/widget_time_row'

/**
 * To show the giat itself, pass the very same object as isi. The two are compared by identity, so
 * a copy would be treated as an activity.
 */
type Props = {
  giat: DetailGiatLevelModel
  /** The giat itself, or one of its activities. */
  isi: Omit<Aktivita, 'is_follow_kegiatan'>
}

/** After a few days in a tent, one day is like another. */
const hariOf = (sesi: Sesi) => `${DateHelper.dateByDay(sesi.tanggal)}${isTerbuka(sesi) ? '' : ' (sudah berakhir)'}`

/** What a giat or an activity is about, when and where it is, and whose turn. */
export function KepalaGiat({ giat, isi }: Props) {
  const styles = useStyles()
  // The result is not used: the call is there for drawing again as time passes. Without it, hariOf
  // could go on showing a session as open after its end.
  useNow()
  // Either can be missing. Without a number a dash is shown, and without a session its tag, day
  // and time are left out.
  const { no_urut, sesi } = giat
  const { image, nama, deskripsi, lokasi, total_mengikuti, total_kouta } = isi
  // The name of the giat gets a line of its own only when it differs from the title, so it stands
  // under an activity but is not repeated under itself.
  return (
    <>
      {!!image && (
        <View style={styles.picture}>
          <CustomImageNetwork imageUrl={image} imageType="Kegiatan" />
        </View>
      )}
      <View style={styles.row}>
        <AppText role="heading" style={styles.title}>
          {nama}
        </AppText>
        <AppText>{`${isi === giat ? 'No' : 'No.'} ${no_urut?.no_urut ?? '-'}`}</AppText>
        <GroupColour color={no_urut?.color} />
      </View>
      {giat.nama !== nama && <AppText color="inverseSurface">{giat.nama}</AppText>}
      {!!deskripsi && <AppText variant="bodyLarge">{deskripsi}</AppText>}
      <View style={styles.row}>
        <PrimaryTag2 count={total_mengikuti} total={total_kouta} />
        {sesi && <PrimaryTag1 isFilled text={sesi.name} />}
      </View>
      {sesi?.tanggal && <IconText icon="calendar" text={hariOf(sesi)} />}
      {sesi && <WidgetTimeRow sesi={sesi} />}
      <IconText icon="place" text={lokasi} />
    </>
  )
}

const useStyles = themed(() => ({
  picture: { height: Sizes.size180, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizes.size8 },
  title: { flex: 1, fontSize: FontSize.size18, fontWeight: '700' },
}))
