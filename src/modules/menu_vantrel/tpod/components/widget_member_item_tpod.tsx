/*
 * Draws one application as a row in a list and opens its detail page on a tap. The tab decides
 * what the route is given, while the record alone decides which label Decision puts at the end of
 * the row. Missing names fall back to '-', so that the lines of text keep their place.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { TabTpod } from '../controllers/tpod_controller'
import type { UserTpodModel } from '../models/user_tpod_model'
import { isApprover } from '../rights'

type Props = { data: UserTpodModel; tab: TabTpod }

export const WidgetMemberItemTpod = observer(function WidgetMemberItemTpod({ data, tab }: Props) {
  const styles = useStyles()
  const { id, nama, lencana, provinsi } = data
  // The route takes two shapes of argument: an object with id and tab from 'pengajuan', the bare
  // id from elsewhere. A change to either has to be matched where the route reads it.
  const open = () => Nav.to('/detail-tpod-page', tab === 'pengajuan' ? { id, tab } : id)
  return (
    <CustomOnTap onTap={open} style={styles.row}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.regisOption} />
      </View>
      <View style={styles.texts}>
        <AppText variant="headlineMedium" numberOfLines={2}>
          {nama || '-'}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={1}>
          {lencana?.name || '-'}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={1}>
          {`Kwarda : ${provinsi?.name || '-'}`}
        </AppText>
        <View style={styles.end}>
          <AppText variant="headlineMedium" color="primary">
            Lihat Detail
          </AppText>
          <Decision data={data} />
        </View>
      </View>
    </CustomOnTap>
  )
})

/** How it was decided last, unless it waits for whoever looks at it. */
function Decision({ data }: { data: UserTpodModel }) {
  const { status, status_complete } = data
  // Only an exact 0 counts as not yet filed; an absent status_complete gives no label.
  if (!status)
    return status_complete === 0 ? <StatusLabel text="Belum diajukan" color="tertiary" fill="tertiaryFill" /> : null
  // This has to come before the test for approval: a status that contains both 'Pengajuan' and
  // 'Disetujui' shows nothing. An approver likewise gets no label, whatever the status says.
  if (status.includes('Pengajuan') || isApprover(data)) return null
  // Every other status that gets this far without 'Disetujui' in it is shown as 'Ditolak', so a
  // new kind of status would land there too.
  return status.includes('Disetujui') ? (
    <StatusLabel text="Disetujui" color="secondary" fill="secondaryFill" />
  ) : (
    <StatusLabel text="Ditolak" color="error" fill="errorFill" />
  )
}

const useStyles = themed(() => ({
  row: { width: '100%', flexDirection: 'row', gap: Sizes.size12 },
  picture: { width: Sizes.size75, height: Sizes.size75, overflow: 'hidden', borderRadius: Sizes.radiusMedium },
  texts: { flex: 1, gap: Sizes.size2 },
  end: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
}))
