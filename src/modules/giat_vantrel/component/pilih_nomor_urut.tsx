import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { Icon } from '@/components/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { KelompokGiatController } from '../controllers/kelompok_giat_controller'
import type { NomorUrutModel } from '../models/sesi_giat_model'
import { GroupColour, hexStringToColor } from '../widget/primary_tag'

const labelOf = ({ no_urut }: NomorUrutModel) => `Nomor Urut ${no_urut ?? '-'}`
const optionOf = (nomorUrut: NomorUrutModel) => ({
  text: labelOf(nomorUrut),
  code: `${nomorUrut.id}`,
  color: hexStringToColor(nomorUrut.color),
})

/** Whose programme is shown. Organisers choose among the groups. */
export const PilihNomorUrut = observer(function PilihNomorUrut({ c }: { c: KelompokGiatController }) {
  const styles = useStyles()
  const { nomorUrut, data } = c
  const all = data.value?.listNomorUrut ?? []
  const isChoice = all.length > 1
  if (!nomorUrut || !(isChoice || nomorUrut.no_urut)) return null
  const shown = (
    <View style={styles.row}>
      <GroupColour color={nomorUrut.color} />
      <AppText variant="headlineMedium">{labelOf(nomorUrut)}</AppText>
      {isChoice && <Icon name="down" size={Sizes.size20} />}
    </View>
  )
  if (!isChoice) return shown
  return (
    <CustomDropdownOption
      items={all.map(optionOf)}
      value={optionOf(nomorUrut)}
      onChanged={({ code }) => c.pilih(code)}
      trigger={shown}
      style={styles.menu}
    />
  )
})

const useStyles = themed(() => ({
  menu: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 44 },
}))
