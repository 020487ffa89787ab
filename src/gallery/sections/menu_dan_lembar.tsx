import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Icon } from '@/components/icon'
import { CustomSpeedDial } from '@/components/submenu/custom_speed_dial'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { OptionItemBottomSheetWidget } from '@/components/submenu/option_item_bottom_sheet_widget'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { showCustomBottomSheet, showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { MessageUtils } from '@/utils/message_utils'
import { themed } from '@/utils/theme'

const long = Array.from({ length: 40 }, (_, index) => `Gugus depan ${index + 1}`)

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

const ask = () =>
  showCustomBottomSheet((close) => <CustomButtonPrimary label="Selesai" onPressed={close} />, { isDismissible: false })

const say = (text: string) => () => MessageUtils.general(text)

export default function MenuDanLembar() {
  const styles = useStyles()
  return (
    <>
      <CustomButtonOutline label="Lembar pilihan" onPressed={choose} />
      <CustomButtonOutline label="Lembar panjang" onPressed={showLong} />
      <CustomButtonOutline label="Lembar yang menunggu jawaban" onPressed={ask} />
      <View style={styles.row}>
        <SubmenuWidget label="Ruang Diklat" iconData="bank" onPressed={say('Ruang Diklat')} />
        <SubmenuWidget label="Transkrip" iconData="post" onPressed={say('Transkrip')} />
        <SubmenuWidget label="Rekap Peserta Kegiatan" iconData="presensi" onPressed={say('Rekap')} />
      </View>
      <View style={styles.row}>
        <EditDeleteOption onEdit={say('Ubah')} onDelete={say('Hapus')} />
        <EditDeleteOption onDelete={say('Hapus')} />
      </View>
      <View style={styles.dial}>
        <CustomSpeedDial
          useEmblem
          items={[
            { label: 'Profil Kwartir', icon: <Icon name="building" color="#FAFAFA" />, onTap: say('Profil') },
            { label: 'Kelola Berita', icon: <Icon name="post" color="#FAFAFA" />, onTap: say('Berita') },
          ]}
        />
      </View>
    </>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  dial: { alignSelf: 'flex-end' },
}))
