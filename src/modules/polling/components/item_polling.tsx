/*
 * Draws a poll as a card in two forms: one for the polls of everybody, with author, end, question
 * and first options, and one for the person's own, with images, title and end. Both lead to the
 * detail page by the poll's key, through the same permission check. The option bars get no
 * `onTap`, so here they only show the votes.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { useScreenSize } from '@/platform/screen'
import { getPostTime2 } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { PollingModel } from '../models/polling_model'
import { WidgetForm } from './widget_form'

/**
 * Of five options the first three are drawn. Their shares are still taken of `total_count`, so
 * they need not add up to 100 %.
 */
const MOST = 3

const open = ({ key }: PollingModel) =>
  PermissionsMenuUtils.definePermissions('get-polling-detail', () => Nav.to('/detail-polling', key))

/** A poll with its first options, among those of everybody. */
export function ItemPolling({ polling }: { polling: PollingModel }) {
  // The whole card reacts to a tap but is kept out of the focus order and is no accessible element
  // itself. The question inside has its own tap, so keyboards and screen readers reach one plain
  // target. The card of one's own does the same with its title.
  const styles = useStyles()
  const { user, waktu_selesai, pertanyaan, total_count } = polling
  return (
    <CustomOnTap role="article" accessible={false} tabIndex={-1} onTap={() => open(polling)} style={styles.card}>
      <View style={styles.row}>
        <CustomPhotoProfileUrl photoUrl={user?.profilePic} size={Sizes.size40} />
        <View style={styles.grow}>
          <AppText color="inverseSurface">Dibuat oleh</AppText>
          <AppText variant="headlineMedium" numberOfLines={1}>
            {user?.displayName || '-'}
          </AppText>
        </View>
        <View style={styles.end}>
          <AppText color="inverseSurface">Berakhir</AppText>
          <AppText>{getPostTime2(waktu_selesai)}</AppText>
        </View>
      </View>
      <CustomOnTap onTap={() => open(polling)}>
        <AppText variant="headlineMedium" numberOfLines={1}>
          {pertanyaan}
        </AppText>
      </CustomOnTap>
      {polling.polling.slice(0, MOST).map(({ key, answer, userList }) => (
        <WidgetForm key={key} maxLines={2} text={answer} count={userList.length} total={total_count} />
      ))}
    </CustomOnTap>
  )
}

/** One of the person's own. */
export function MyItemPolling({ polling }: { polling: PollingModel }) {
  const styles = useStyles()
  // The images need a width in numbers: the screen less the page padding and the card padding on
  // both sides. With paddings of 16 and 12 on a screen of 360 that is 360 - 32 - 24 = 304, and
  // half of it, 152, is the height.
  const width = useScreenSize().width - 2 * Sizes.paddingHorizontalPage - 2 * Sizes.size12
  return (
    <CustomOnTap role="article" accessible={false} tabIndex={-1} onTap={() => open(polling)} style={styles.card}>
      <CustomMultipleImage images={polling.imagePath} width={width} height={width / 2} />
      <CustomOnTap onTap={() => open(polling)}>
        <AppText variant="headlineMedium">{polling.title}</AppText>
      </CustomOnTap>
      <AppText color="inverseSurface">{`Berakhir pada  : ${getPostTime2(polling.waktu_selesai) || '-'}`}</AppText>
    </CustomOnTap>
  )
}

/**
 * The `padding` of `card` is also subtracted in `MyItemPolling`, so the two have to change
 * together.
 */
const useStyles = themed((colors) => ({
  card: {
    gap: Sizes.size12,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  grow: { flex: 1 },
  end: { alignItems: 'flex-end' },
}))
