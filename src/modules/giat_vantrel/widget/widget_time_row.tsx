import { IconText } from '@/components/label/icon_text'
import type { Sesi } from '../models/sesi_giat_model'

const hourOf = (time: string) => time.slice(0, 5) || '-'

/** When a session is, by the clocks of western Indonesia, which the whole event goes by. */
export const WidgetTimeRow = ({ sesi: { waktu_mulai, waktu_berakhir } }: { sesi: Sesi }) =>
  !!(waktu_mulai || waktu_berakhir) && (
    <IconText icon="clock" text={`${hourOf(waktu_mulai)} - ${hourOf(waktu_berakhir)} WIB`} />
  )
