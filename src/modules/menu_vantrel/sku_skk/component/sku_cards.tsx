/*
 * Draws the cards that stand above the requirements of a level: a request for promotion that is
 * still waiting, the grant of a level, and the way to Garuda. The first two show fixed text or the
 * approval they are given, and their caller decides when they appear. The Garuda card observes the
 * controller and decides for itself, from the state in the member's record.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card, CardRow } from '@/components/frame/card'
import { FoldedCard } from '@/components/frame/folded_card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { Timeline } from '@/components/lists/timeline'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { stepOf } from '@/modules/menu_vantrel/vantrel_garuda_muda/models/status_pengajuan_garuda_model'
import { themed } from '@/utils/theme'
import type { SkuSkkControlller } from '../controllers/sku_skk_controlller'
import type { Approval } from '../models/sku_model'

/** Says that the member has asked for the next level. */
export function SkuPendingAppointmentCard() {
  const styles = useStyles()
  return (
    <CardRow>
      <Icon name="clock" color="tertiary" />
      <AppText variant="headlineMedium" style={styles.text}>
        Mengajukan Kenaikan Tingkatan
      </AppText>
    </CardRow>
  )
}

export function SkuAppointmentCard({ approval }: { approval: Approval }) {
  // The approver is optional in the model, hence each read of it below uses ?. and the card still
  // appears without one.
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

/** That the member has asked for the Garuda level, or reached it, and how it went. */
export const SkuStatusGarudaCard = observer(function SkuStatusGarudaCard({ c }: { c: SkuSkkControlller }) {
  const styles = useStyles()
  // Undefined until the member has been loaded, and '-' where the record has no state.
  const state = c.userSku.value?.is_garuda
  const name = `${c.golongan} Garuda`
  // Any other state, 'ready' included, draws nothing. The return has to stay below useStyles,
  // because hooks must run in the same order on every render.
  if (state !== 'pending' && state !== 'done') return null
  const isPending = state === 'pending'
  // The body is passed as a function, which leaves it to FoldedCard when the history is built.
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
  text: { flex: 1 },
}))
