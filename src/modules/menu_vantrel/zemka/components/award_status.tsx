import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { listStatus } from '../controllers/award_filter'
import type { PersetujuanModel } from '../models/pengajuan_model'
import { ownCouncil } from '../rights'

const looks = {
  approved: { color: 'secondary', fill: 'secondaryFill', icon: 'tick-square' },
  rejected: { color: 'error', fill: 'errorFill', icon: 'close-square' },
} as const
const open = { color: 'tertiary', fill: 'tertiaryFill', icon: 'info' } as const

/** What a state is called, and how it looks. */
const stateOf = (status: string) => ({
  text: listStatus.find(({ id }) => id && id === status)?.name ?? status,
  ...(looks[status as keyof typeof looks] ?? open),
})

export function StatusCard({ status }: { status: string }) {
  const { icon, ...label } = stateOf(status)
  return (
    <View style={{ maxWidth: Sizes.size100 }}>
      <StatusLabel {...label} />
    </View>
  )
}

/** The same as a sign, once the council of the person has approved, or any other one has found something wrong. */
export function StatusPersetujuanCard({ row }: { row: PersetujuanModel }) {
  const council = ownCouncil()
  const { status } = row
  const isKnown = ['rejected', 'need_pertimbangan'].includes(status) || (council && row[`verified_data_${council}_at`])
  if (!council || !isKnown) return <AppText variant="headlineLarge">-</AppText>
  const { text, icon, color } = stateOf(status)
  return (
    <View role="img" aria-label={text}>
      <Icon name={icon} color={color} />
    </View>
  )
}
