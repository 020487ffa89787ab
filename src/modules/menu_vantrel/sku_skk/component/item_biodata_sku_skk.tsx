/*
 * Lays out the personal details of the member passed in, with the rows about the member's bodies
 * worked out by `kwartirOf`. Below them come the sections on further bodies and transfers, which
 * depend on who is looking and not on the member shown.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { RecordRows } from '@/components/forms/record_rows'
import { PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { PotensiMultiPangkalanSection } from '@/modules/menu_vantrel/multi_pangkalan/components/multi_pangkalan_section'
import { PotensiMutasiSection } from '@/modules/menu_vantrel/mutasi/components/riwayat_mutasi_section'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { UserSkuModel } from '../models/user_sku_model'

/** Who the member is, and for leaders where else the member takes part. */
export const ItemBiodataSkuSkk = observer(function ItemBiodataSkuSkk({ user }: { user: UserSkuModel }) {
  const styles = useStyles()
  const { nama, nta_primer, sekunder } = user
  // `session().user` is the viewer, whereas `user` is the member on the page. An adult viewer gets
  // both sections, and these are given the member's id.
  return (
    <PageBody>
      <View style={styles.heading}>
        <CustomPhotoProfileUrl photoUrl={user.profilePic} size={Sizes.size64} />
        <View style={styles.names}>
          <AppText role="heading" variant="headlineLarge" numberOfLines={2}>
            {nama}
          </AppText>
          <AppText color="surface">{nta_primer}</AppText>
        </View>
      </View>
      <RecordRows
        rows={[
          ['Tanggal Lantik', DateHelper.simpleDateFromString(sekunder?.tanggal_lantik)],
          ['Tempat, Tanggal Lahir', `${user.tempat_lahir},${DateHelper.simpleDateFromString(user.tanggal_lahir)}`],
          ['Golongan', user.gol_vantrel?.name],
          ['NTA', nta_primer],
          ...kwartirOf(user),
          ['Agama', user.agama?.name],
          ['Golongan darah', user.gol_darah?.name],
          ['Kewarganegaraan', sekunder?.warga_negara],
          ['Alamat Lengkap', user.alamat_primer],
        ]}
      />
      {session().user?.jenisAnggota === 'Dewasa' && (
        <>
          <PotensiMultiPangkalanSection id={user.id} />
          <PotensiMutasiSection id={user.id} />
        </>
      )}
    </PageBody>
  )
})

/** The account of a headquarters is named after it, and has none of its own level or below. */
function kwartirOf({ nama, kecamatan }: UserSkuModel): [label: string, name?: string][] {
  // The wider bodies are reached through the narrower ones: district, then regency, then province.
  // Without a district the rows stay, but their names are undefined.
  const { kabupaten } = kecamatan ?? {}
  const kwarda: [string, string?] = ['Kwarda', kabupaten?.propinsi?.name]
  // The checks look for capitals anywhere in the name, and the widest body goes first, so a name
  // with both words counts as a KWARDA. 'KWARCAB BANDUNG' fails here and passes the next check,
  // which gives the rows Kwarcab and Kwarda; an ordinary name passes neither and gets all three.
  if (nama.includes('KWARDA')) return [kwarda]
  if (nama.includes('KWARCAB')) return [['Kwarcab', kabupaten?.name], kwarda]
  return [['Kwarran', kecamatan?.name], ['Kwarcab', kabupaten?.name], kwarda]
}

const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size16 },
  names: { flex: 1, gap: Sizes.size4 },
}))
