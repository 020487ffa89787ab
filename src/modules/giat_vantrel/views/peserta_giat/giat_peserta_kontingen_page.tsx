/*
 * Lists the participants of a contingent inside an event, with a search field above and a tap on a
 * row leading to the detail page. The page first goes through DalamAcara, and the inner component
 * then asks for the controller by event id and contingent id. Search and list share one paged list
 * object: the field submits to its search method and the rows are drawn from it. The whole
 * participant record travels on to the detail route.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { NumberDisc } from '@/components/label/number_disc'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { PesertaKontingenController } from '../../controllers/peserta_giat_controller'
import type { PesertaGiatByKontingen } from '../../models/peserta_giat_model'

/** The participants of one contingent. */
export default function PesertaKontingenPage({ arg }: PageProps<'/giat-peserta-kontingen'>) {
  // Peserta is created inside the function child, so its controller hook does not run before
  // DalamAcara renders that child.
  return (
    <DalamAcara onlyAdmin acara={arg.acara} title={arg.kontingen.kontingen}>
      {() => <Peserta arg={arg} />}
    </DalamAcara>
  )
}

const Peserta = observer(function Peserta({ arg }: PageProps<'/giat-peserta-kontingen'>) {
  const { kontingen, acara } = arg
  // Both ids go into the lookup because the list belongs to the pair: the same contingent in
  // another event is a different list. The keyword lives on the list, which is why the search
  // field starts from list.keyword.
  const { pesertaKontingenList: list } = useController(PesertaKontingenController, acara.id, kontingen.id)
  return (
    <Page isPersonal title={kontingen.kontingen}>
      <ListSearch isInstant hint="Cari peserta" initial={list.keyword} onSubmitted={list.search} />
      <PagedListView isDivided list={list} row={(peserta) => <SectionPesertaByKontingen peserta={peserta} />} />
    </Page>
  )
})

/**
 * The number disc appears when nomor_urut has a name; a participant without nomor_urut yields
 * undefined and gets none. The check is against undefined, so a name that is merely falsy still
 * counts.
 */
function SectionPesertaByKontingen({ peserta }: { peserta: PesertaGiatByKontingen }) {
  const styles = useStyles()
  const { nama, nta, kategori_peserta, nomor_urut, jenis_kelamin } = peserta
  // Lower-casing first lets "Putra" and "PUTRA" match alike. The value is used without a null
  // check, so jenis_kelamin has to be a string.
  const isPutra = jenis_kelamin.toLowerCase().includes('putra')
  return (
    <CustomOnTap onTap={() => Nav.to('/giat-peserta-detail', peserta)} style={styles.row}>
      <View style={styles.texts}>
        <AppText variant="headlineMedium">{nama}</AppText>
        <AppText color="inverseSurface">{`${nta} • ${kategori_peserta}`}</AppText>
      </View>
      {nomor_urut?.name !== undefined && (
        <NumberDisc color="onPrimary" size={Sizes.size30}>
          <AppText aria-label={`Nomor urut ${nomor_urut.name}`} variant="headlineMedium">
            {nomor_urut.name}
          </AppText>
        </NumberDisc>
      )}
      <View style={styles.end}>
        <AppText variant="labelLarge" color="primary">
          Detail
        </AppText>
        <View accessible aria-label={jenis_kelamin}>
          <Icon name="person" color={isPutra ? 'putra' : 'putri'} />
        </View>
      </View>
    </CustomOnTap>
  )
}

/**
 * The flex on texts takes the width left over, which pushes the disc and the detail column to the
 * end of the row. The minimum height keeps a row with little text easy to tap.
 */
const useStyles = themed(() => ({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  texts: { flex: 1, gap: Sizes.size4 },
  end: { alignItems: 'center', gap: Sizes.size4 },
}))
