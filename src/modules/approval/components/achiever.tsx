/*
 * Shows who sent the achievements: a row with name and photo, then a table of details. The caller
 * supplies one labelled row of that table, as the number differs by kind of request.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { MemberRow } from '@/components/lists/member_row'
import type { UserSkuModel } from '@/modules/menu_vantrel/sku_skk/models/user_sku_model'

type Props = {
  anggota: UserSkuModel
  /** The number by which the member or the unit goes. */
  nomor: [label: string, value?: string]
}

/** The member who has sent the achievements. */
export function Achiever({ anggota, nomor }: Props) {
  const { nama, nta_primer, profilePic, gol_vantrel, agama, alamat_primer, kecamatan } = anggota
  // The three headquarters come from one chain, kecamatan, kabupaten, propinsi: where a link is
  // missing, the rows after it get undefined.
  return (
    <>
      <MemberRow name={nama} text={nta_primer} photo={profilePic} />
      <RecordRows
        rows={[
          ['Golongan', gol_vantrel?.name],
          nomor,
          ['Kwarran', kecamatan?.name],
          ['Kwarcab', kecamatan?.kabupaten?.name],
          ['Kwarda', kecamatan?.kabupaten?.propinsi?.name],
          ['Agama', agama?.name],
          ['Alamat Lengkap', alamat_primer],
        ]}
      />
    </>
  )
}
