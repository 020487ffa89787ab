import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Icon } from '@/components/icon'
import { RemoteView } from '@/components/remote_view'
import { Skeleton } from '@/components/skeleton'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { MemberSection } from '@/modules/menu_vantrel/components/member_section'
import { Nav } from '@/utils/navigation'
import { useController } from '@/utils/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { MultiPangkalanController } from '../controllers/multi_pangkalan_controller'
import type { MultiPangkalanModel } from '../models/multi_pangkalan_model'

type Props = { id: number; isMe: boolean; isOpen: boolean }

/** The further units that a member belongs to, or has asked to join. */
export const MultiPangkalanSection = observer(function MultiPangkalanSection({ id, isMe, isOpen }: Props) {
  const c = useController(MultiPangkalanController, id)
  const add = isMe && (
    <CustomPermissionWidget accessName="post-multi-pangkalan">
      <CustomButtonAction label="Tambah" icon="plus" onPressed={() => Nav.to('/multi-pangkalan-form-page')} />
    </CustomPermissionWidget>
  )
  return (
    <MemberSection title="Aktivitas Keanggotaan" action={add} isOpen={isOpen}>
      <RemoteView data={c.listKeanggotaan} skeleton={<Skeleton count={1} block={{ height: Sizes.size56 }} />}>
        {(units) =>
          units.length ? (
            units.map((unit) => <MultiPangkalanItem key={unit.multi_pangkalan_id} unit={unit} />)
          ) : (
            <AppText color="inverseSurface">Data tidak ditemukan</AppText>
          )
        }
      </RemoteView>
    </MemberSection>
  )
})

const signs = {
  pending: { icon: 'clock', color: 'tertiary', label: 'Menunggu persetujuan' },
  approved: { icon: 'done', color: 'secondary', label: 'Disetujui' },
  rejected: { icon: 'close-square', color: 'error', label: 'Ditolak' },
} as const

function MultiPangkalanItem({ unit }: { unit: MultiPangkalanModel }) {
  const styles = useStyles()
  const sign = signs[unit.status.toLowerCase() as keyof typeof signs]
  return (
    <View style={styles.unit}>
      {sign && (
        <View role="img" aria-label={sign.label}>
          <Icon name={sign.icon} color={sign.color} />
        </View>
      )}
      <View style={styles.names}>
        <AppText variant="headlineMedium">{unit.pangkalan?.name}</AppText>
        <AppText color="inverseSurface">{unit.jabatan?.name}</AppText>
      </View>
    </View>
  )
}

const useStyles = themed(() => ({
  unit: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  names: { flex: 1, gap: Sizes.size2 },
}))
