import { View } from 'react-native'
import { Icon } from '@/components/media/icon'
import { Endless } from '@/platform/motion'
import type { DetailDataMutasiModel } from '../models/detail_data_mutasi_model'

/** What each state of a request is called, and how it looks. */
export const statusMutasi = [
  { text: 'Menunggu Persetujuan', icon: 'clock', color: 'tertiary' },
  { text: 'Disetujui', icon: 'done', color: 'secondary' },
  { text: 'Ditolak', icon: 'close-square', color: 'error' },
] as const

/** The sign of it in a list. One that waits moves. */
export function StatusMutasi({ status_approve = -1 }: Pick<DetailDataMutasiModel, 'status_approve'>) {
  const status = statusMutasi[status_approve]
  if (!status) return null
  const sign = <Icon name={status.icon} color={status.color} />
  return (
    <View role="img" aria-label={status.text}>
      {status_approve === 0 ? <Endless motion="pulse">{sign}</Endless> : sign}
    </View>
  )
}
