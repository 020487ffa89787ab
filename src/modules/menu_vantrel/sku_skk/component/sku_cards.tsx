import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { FoldedCard } from '@/components/frame/folded_card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { Timeline } from '@/components/lists/timeline'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { session } from '@/controllers/user_controller'
import { stepOf } from '@/modules/menu_vantrel/vantrel_garuda_muda/models/status_pengajuan_garuda_model'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SkuSkkControlller } from '../controllers/sku_skk_controlller'
import { KENAIKAN } from '../controllers/sku_skk_deeds'
import type { Approval } from '../models/sku_model'

/** Says that the member has asked for the next level. */
export function SkuPendingAppointmentCard() {
  const styles = useStyles()
  return (
    <Card>
      <View style={styles.row}>
        <Icon name="clock" color="tertiary" />
        <AppText variant="headlineMedium" style={styles.text}>
          Mengajukan Kenaikan Tingkatan
        </AppText>
      </View>
    </Card>
  )
}

export function SkuAppointmentCard({ approval }: { approval: Approval }) {
  const { user_approval: by, no_surat_hak_bina, date_approve } = approval
  return (
    <Card>
      <AppText variant="headlineMedium">Dilantik Oleh</AppText>
      <View>
        <AppText variant="bodyLarge">{by?.displayName}</AppText>
        <AppText color="surface">{by?.golVantrel}</AppText>
      </View>
      <View>
        <TextRow label="No SHB" value={no_surat_hak_bina} />
        <TextRow label="Tanggal diterima" value={date_approve} />
        <TextRow label="Gudep" value={by?.pangkalan} />
      </View>
    </Card>
  )
}

/** How far the way to the Garuda level is: open to the member, asked for, or at its end. */
export const SkuStatusGarudaCard = observer(function SkuStatusGarudaCard({ c }: { c: SkuSkkControlller }) {
  const styles = useStyles()
  const state = c.userSku.value?.is_garuda
  const name = `${c.golongan} Garuda`
  // The form is for whoever is signed in.
  if (state === 'ready' && c.sku.viewer !== 'leader' && c.anggotaId === session().user?.id)
    return (
      <CustomPermissionWidget accessName={KENAIKAN}>
        <CustomButtonPrimary
          label={`Ajukan ${name}`}
          color="secondary"
          onPressed={() => PermissionsMenuUtils.definePermissions('detail-vantrel garuda', c.ajukanGaruda)}
        />
      </CustomPermissionWidget>
    )
  if (state !== 'pending' && state !== 'done') return null
  const isPending = state === 'pending'
  return (
    <FoldedCard
      heading={
        <>
          <Icon name={isPending ? 'clock' : 'done'} color={isPending ? 'tertiary' : 'secondary'} />
          <AppText variant="headlineMedium" style={styles.text}>
            {isPending ? `Mengajukan ${name}` : name}
          </AppText>
        </>
      }
    >
      {() => (
        <RemoteView isPart data={c.listStatusGaruda}>
          {(steps) => <Timeline steps={steps.map(stepOf)} />}
        </RemoteView>
      )}
    </FoldedCard>
  )
})

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
}))
