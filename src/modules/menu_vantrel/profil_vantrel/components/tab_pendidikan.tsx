import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RecordRows } from '@/components/forms/record_rows'
import { known, type Pendidikans } from '@/models/profile_vantrel_model'
import { DateHelper } from '@/utils/date_helper'

export function TabPendidikan({ pendidikans }: { pendidikans: Pendidikans[] }) {
  if (!pendidikans.length) return <CenteredEmptyList message="Data tidak ditemukan" />
  const year = DateHelper.getYearFromString
  return (
    <RecordRows
      rows={pendidikans.map(({ tingkatan_name = '', tahun_mulai, tahun_selesai, nama_sekolah }) => [
        `${tingkatan_name} (${year(tahun_mulai)} - ${year(tahun_selesai)})`,
        known(nama_sekolah),
      ])}
    />
  )
}
