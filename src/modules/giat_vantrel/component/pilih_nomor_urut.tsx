/*
 * Names the group whose programme is on view, with its colour, and offers a dropdown when there
 * are several. The current group and the list both come from the controller that the caller passes
 * in. A choice goes back to it through pilih, and the observer draws the new group.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { KelompokGiatController } from '../controllers/kelompok_giat_controller'
import type { NomorUrutModel } from '../models/sesi_giat_model'
import { GroupColour, hexStringToColor } from '../widget/primary_tag'

type Props = {
  c: KelompokGiatController
  /** What stands before the number of a group. */
  word?: string
}

/** Whose programme is shown. Organisers choose among the groups. */
export const PilihNomorUrut = observer(function PilihNomorUrut({ c, word = 'Nomor Urut' }: Props) {
  const styles = useStyles()
  const { nomorUrut, data } = c
  const all = data.value?.listNomorUrut ?? []
  const isChoice = all.length > 1
  // Nothing is shown before a group is known, nor for a lone group without a number. A single
  // group numbered 3 gives the plain label "Nomor Urut 3"; with two groups the dropdown appears
  // even if the current one has no number and reads as a dash.
  if (!nomorUrut || !(isChoice || nomorUrut.no_urut)) return null
  // The id becomes a string to serve as the code of an option, and pilih receives it in that form.
  const optionOf = ({ id, no_urut, color }: NomorUrutModel) => ({
    text: `${word} ${no_urut ?? '-'}`,
    code: `${id}`,
    color: hexStringToColor(color),
  })
  // Serves both as the plain label and as the trigger of the dropdown; the arrow appears only when
  // there is something to choose.
  const shown = (
    <View style={styles.row}>
      <GroupColour color={nomorUrut.color} />
      <AppText variant="headlineMedium">{optionOf(nomorUrut).text}</AppText>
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
