/*
 * Demonstrates bottom sheets, submenu tiles, option menus, a dropdown and a speed dial. Most taps
 * end in a short message naming what was chosen, which proves that the callback of the right item
 * ran. The option lists are module constants built once, and only the dropdown keeps React state,
 * as its trigger has to show the current choice.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { CustomDropdownOption, type DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomSpeedDial } from '@/components/submenu/custom_speed_dial'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { OptionItemBottomSheetWidget } from '@/components/submenu/option_item_bottom_sheet_widget'
import { type Option, OptionMenu } from '@/components/submenu/option_menu'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { showCustomBottomSheet, showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { MessageUtils } from '@/utils/message_utils'
import { themed } from '@/utils/theme'

/**
 * The index starts at 0, so adding 1 gives 'Gugus depan 1' to 'Gugus depan 40'. The number makes
 * each line unique, which lets `showLong` use the text as the key.
 */
const long = Array.from({ length: 40 }, (_, index) => `Gugus depan ${index + 1}`)

/**
 * The sheet returns its result through `close`: tapping the first row calls `close('Galeri')`, the
 * promise resolves with that string, and the message repeats it. The check on `chosen` skips the
 * message when the promise resolves without a value.
 */
const choose = () =>
  showCustomBottomSheetTitle<string>(
    (close) => (
      <View>
        <OptionItemBottomSheetWidget
          item={{ icon: <Icon name="image" />, label: 'Galeri', onTap: () => close('Galeri') }}
        />
        <OptionItemBottomSheetWidget item={{ icon: <Icon name="post" />, label: 'File', onTap: () => close('File') }} />
      </View>
    ),
    'Pilih Gambar',
  ).then((chosen) => chosen && MessageUtils.general(chosen))

const showLong = () =>
  showCustomBottomSheet(() => (
    <>
      {long.map((line) => (
        <AppText key={line}>{line}</AppText>
      ))}
    </>
  ))

/**
 * Returns a handler instead of showing the message straight away. That is why `say('Ubah')` can
 * stand in the constant lists below: nothing appears until the inner function is called.
 */
const say = (text: string) => () => MessageUtils.general(text)

/**
 * An option names its picture either by `icon`, here with a colour, or by `svgAsset`, as the
 * repost entry does without a colour.
 */
const actions: Option[] = [
  { text: 'Ubah', code: 'ubah', icon: 'edit', color: 'primary', run: say('Ubah') },
  { text: 'Hapus', code: 'delete', icon: 'trash', color: 'error', run: say('Hapus') },
  { text: 'Repost Dengan Komentar', code: 'repost', svgAsset: DirectoryAsset.post, run: say('Repost') },
]
const kinds: DropdownOptionItem[] = [
  { text: 'Semua', code: '' },
  { text: 'Pribadi', code: 'PRIBADI' },
  { text: 'Kwartir', code: 'KWARTIR' },
]

export default {
  'showCustomBottomSheet, OptionItemBottomSheetWidget': () => (
    <>
      <CustomButtonOutline label="Lembar pilihan" onPressed={choose} />
      <CustomButtonOutline label="Lembar panjang" onPressed={showLong} />
    </>
  ),
  SubmenuWidget: () => (
    <View style={useStyles().row}>
      <SubmenuWidget label="Ruang Diklat" iconData="bank" onPressed={say('Ruang Diklat')} />
      <SubmenuWidget label="Transkrip" iconData="post" onPressed={say('Transkrip')} />
      <SubmenuWidget label="Rekap Peserta Kegiatan" iconData="presensi" onPressed={say('Rekap')} />
    </View>
  ),
  OptionMenu: () => (
    <View style={useStyles().row}>
      <AppText>Perkemahan Sabtu Minggu</AppText>
      <OptionMenu items={actions} />
    </View>
  ),
  // The second menu gets no `onEdit`, which is how a caller offers deletion alone.
  EditDeleteOption: () => (
    <View style={useStyles().row}>
      <AppText>Dapat diubah</AppText>
      <EditDeleteOption onEdit={say('Ubah')} onDelete={say('Hapus')} />
      <AppText>Hanya dapat dihapus</AppText>
      <EditDeleteOption onDelete={say('Hapus')} />
    </View>
  ),
  CustomDropdownOption() {
    // Starts at the first of `kinds`. `setKind` is passed directly as `onChanged`, so a choice
    // redraws both the selected value and the text inside the trigger.
    const [kind, setKind] = useState(kinds[0])
    return (
      <View style={useStyles().row}>
        <CustomDropdownOption
          items={kinds}
          value={kind}
          onChanged={setKind}
          trigger={
            <View style={useStyles().trigger}>
              <AppText color="primary">{kind?.text}</AppText>
              <Icon name="down" color="primary" />
            </View>
          }
        />
      </View>
    )
  },
  CustomSpeedDial: () => (
    <View style={useStyles().dial}>
      <CustomSpeedDial
        useEmblem
        items={[
          { label: 'Profil Kwartir', icon: <Icon name="building" color="white" />, onTap: say('Profil') },
          { label: 'Kelola Berita', icon: <Icon name="post" color="white" />, onTap: say('Berita') },
        ]}
      />
    </View>
  ),
}

/**
 * `row` pushes its children to opposite ends, so the dropdown's text and arrow are wrapped in
 * `trigger` to stay together. `dial` moves the speed dial to the end side of its parent.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  trigger: { flexDirection: 'row', alignItems: 'center' },
  dial: { alignSelf: 'flex-end' },
}))
