/*
 * Lists the participants of an activity with a search and a total, for organisers and for others.
 * The rows and the total both come from the controller's one loaded answer: peserta holds what the
 * search leaves of it, semua the whole. Organisers also get the way to the questions and the
 * download.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { PesertaKegiatanController } from '../controllers/peserta_kegiatan_controller'

/** `isRekap`: for those who run the activity. They change what the participants are asked, and what they answered. */
type Props = { arg: string; isRekap: boolean }

/**
 * Either variant opens the detail page of its own kind, so isRekap carries on from the list to the
 * detail.
 */
export default observer(function PesertaKegiatanPage({ arg: feedKey, isRekap }: Props) {
  const styles = useStyles()
  // Pulling down calls the controller's reload and not that of the list alone: the list filters
  // what semua holds, so semua has to be fetched first.
  const { peserta, semua, reload, unduh } = useController(PesertaKegiatanController, feedKey)
  // Counts everybody, whatever is searched: with 40 participants and 3 matches it stays 40. It is
  // undefined until the answer has come, which hides the total and the organisers' buttons.
  const jumlah = semua.value?.length
  const detail = isRekap ? '/detail-rekap-peserta' : '/detail-peserta-kegiatan'
  // With no participants the questions can still be edited, but there is no download. The longer
  // empty text is for the plain list when no participants are counted; if jumlah is 12 and a
  // search finds nobody, the short one shows.
  return (
    <Page
      title={isRekap ? 'Mengikuti Kegiatan' : 'Daftar Peserta'}
      action={
        isRekap &&
        jumlah !== undefined && (
          <View style={styles.actions}>
            <CustomButtonAction label="Formulir" onPressed={() => Nav.to('/add-kegiatan-formulir', feedKey)} />
            {jumlah > 0 && <IconButton icon="download" color="primary" label="Unduh" onTap={unduh} isAtEnd />}
          </View>
        )
      }
    >
      <View style={styles.head}>
        <CustomSearch showSearchButton onSubmitted={peserta.search} />
        {jumlah !== undefined && (
          <View style={styles.jumlah}>
            <AppText variant="headlineMedium">Jumlah Peserta</AppText>
            <AppText variant="headlineMedium">{jumlah} Peserta</AppText>
          </View>
        )}
      </View>
      <PagedListView
        isDivided
        list={peserta}
        onRefresh={reload}
        empty={isRekap || jumlah ? 'Tidak Ada Data' : 'Tidak Ada Data Peserta Kegiatan'}
        row={({ id, user }) => (
          <MemberRow
            name={user.displayName}
            text={user.golVantrel ?? '-'}
            photo={user.profilePic}
            end={<CustomButtonAction label="Lihat Detail" onPressed={() => Nav.to(detail, { feedKey, userId: id })} />}
          />
        )}
      />
    </Page>
  )
})

const useStyles = themed(() => ({
  head: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size8 },
  actions: { flexDirection: 'row', alignItems: 'center' },
  jumlah: { flexDirection: 'row', justifyContent: 'space-between' },
}))
