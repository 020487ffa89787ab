/*
 * Lists the evaluations of an event, for one giat type or in general. Organisers get the list
 * without a participant and read the rows as Masukan. Participants pass MilikSendiri first, whose
 * pesertaId narrows the list to their own, and get rows they can change and delete. Both kinds of
 * row open the detail page, and the arguments of this page travel on to the next one with an id
 * added.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Card } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { NumberDisc } from '@/components/label/number_disc'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { useController } from '@/state/registry'
import { rowIn } from '@/state/seen'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { TentangEvaluasi, WaktuEvaluasi } from '../../component/tentang_evaluasi'
import { deleteEvaluasi, GiatEvaluasiController } from '../../controllers/giat_evaluasi_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'
import type { GiatEvaluasiModel } from '../../models/evaluasi_giat_model'

type Props = PageProps<'/giat-evaluasi'>

/**
 * A type that is not listed here gives undefined, and the page then has no title; the value type
 * says so openly.
 */
const titles: Record<string, string | undefined> = { 'giat-vantrel': 'Giat Vantrel', umum: 'Umum' }

/** What participants think of an event. */
export default function EvaluasiGiatPage({ arg }: Props) {
  return (
    <DalamAcara acara={arg.acara} title={titles[arg.type]}>
      {(acara) => (acara.isAdmin ? <Daftar arg={{ ...arg, acara }} /> : <MilikSendiri arg={{ ...arg, acara }} />)}
    </DalamAcara>
  )
}

/**
 * The participant's id is known only once the group data is there, so Daftar must mount inside
 * this child. Mounted earlier, it would ask for the list without a participant, as it does for
 * organisers.
 */
function MilikSendiri({ arg }: Props) {
  const { data } = useController(KelompokGiatController, arg.acara)
  return (
    <RemotePage title={titles[arg.type]} data={data}>
      {({ pesertaId }) => <Daftar arg={arg} peserta={pesertaId} />}
    </RemotePage>
  )
}

const Daftar = observer(function Daftar({ arg, peserta }: Props & { peserta?: number }) {
  const { acara, type } = arg
  // Event, kind and participant together choose the list. An undefined peserta means no narrowing
  // to one person.
  const { listEvaluasi: list } = useController(GiatEvaluasiController, acara.id, type === 'giat-vantrel', peserta)
  // Spreading arg keeps type and acara, which the detail page needs to choose its controls and to
  // open the form in turn.
  const open = ({ id }: GiatEvaluasiModel) => Nav.to('/giat-evaluasi-detail', { ...arg, id })
  // Called without an id by the floating button, which gives an empty form; called with the id of
  // a row, it changes that evaluation.
  const openForm = (id?: number) => Nav.to('/giat-add-evaluasi', { ...arg, id })
  // For participants the list reloads once the promise of Nav.to settles, since the detail page
  // lets them change or delete what the row shows. Organisers can do neither there, and their rows
  // do not reload. Deleting from the row hands deleteEvaluasi a callback that takes the row out of
  // this list, without a reload.
  return (
    <Page
      title={titles[type]}
      floating={!acara.isAdmin && <FloatingButton label="Tambah Evaluasi" icon="plus" onPressed={() => openForm()} />}
    >
      <ListSearch isInstant initial={list.keyword} onSubmitted={list.search} />
      <PagedListView
        list={list}
        empty="Belum ada data"
        row={(evaluasi) =>
          acara.isAdmin ? (
            <Masukan evaluasi={evaluasi} onTap={() => open(evaluasi)} />
          ) : (
            <EvaluasiSaya
              evaluasi={evaluasi}
              onTap={() => open(evaluasi).then(list.reload)}
              onEdit={() => openForm(evaluasi.id)}
              onDelete={() =>
                deleteEvaluasi(evaluasi.id, rowIn(list, evaluasi, 'deskripsi', 'skor'), () => list.remove(evaluasi))
              }
            />
          )
        }
      />
    </Page>
  )
})

type ItemProps = { evaluasi: GiatEvaluasiModel; onTap: () => void }

/** As organisers see it. */
function Masukan({ evaluasi, onTap }: ItemProps) {
  const styles = useStyles()
  const { peserta, deskripsi } = evaluasi
  // The participant may be missing from the record. The name then becomes a dash, while photo and
  // kontingen are passed on as undefined.
  return (
    <CustomOnTap onTap={onTap} style={styles.item}>
      <Card>
        <View style={styles.row}>
          <CustomPhotoProfileUrl photoUrl={peserta?.foto} size={Sizes.size44} />
          <View style={styles.texts}>
            <AppText variant="headlineMedium" numberOfLines={2}>
              {camelcaseTitle(peserta?.nama ?? '-')}
            </AppText>
            <AppText color="inverseSurface" numberOfLines={1}>
              {peserta?.kontingen}
            </AppText>
          </View>
        </View>
        <View style={styles.line} />
        <AppText variant="bodyLarge">{deskripsi}</AppText>
        <WaktuEvaluasi evaluasi={evaluasi} />
      </Card>
    </CustomOnTap>
  )
}

/** As its author sees it. */
function EvaluasiSaya({ evaluasi, onTap, onEdit, onDelete }: ItemProps & { onEdit: () => void; onDelete: () => void }) {
  const styles = useStyles()
  // Here replies is a count, unlike in the detail page, where it is the list of replies itself.
  const { deskripsi, replies } = evaluasi
  // The menu is a sibling of the tappable part and lies over it, so a tap on the menu does not
  // open the evaluation as well. The count is compared with 0 because a bare 0 would be drawn as
  // text outside a text element, which React Native refuses.
  return (
    <Card>
      <CustomOnTap onTap={onTap} style={styles.evaluasi}>
        <AppText variant="headlineMedium" numberOfLines={2} style={styles.deskripsi}>
          {deskripsi}
        </AppText>
        <WaktuEvaluasi evaluasi={evaluasi} />
        <View style={styles.line} />
        <View style={styles.row}>
          <TentangEvaluasi isFilled evaluasi={evaluasi} />
          {replies > 0 && (
            <View style={styles.replies}>
              <AppText variant="headlineMedium">Balasan</AppText>
              <NumberDisc color="error">
                <AppText color="white">{replies}</AppText>
              </NumberDisc>
            </View>
          )}
        </View>
      </CustomOnTap>
      <View style={styles.menu}>
        <About value={deskripsi}>
          <EditDeleteOption onEdit={onEdit} onDelete={onDelete} />
        </About>
      </View>
    </Card>
  )
}

/**
 * In a row, replies takes the remaining width and packs its content at the far end, so the count
 * stands at the right edge. The menu is placed absolutely and takes no room, which is why the
 * description needs a margin of its own.
 */
const useStyles = themed((colors) => ({
  item: { width: '100%' },
  evaluasi: { gap: Sizes.size4 },
  // Beside it stands the menu.
  deskripsi: { marginRight: Sizes.size44 },
  menu: { position: 'absolute', top: Sizes.size16, right: Sizes.size16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  texts: { flex: 1, gap: Sizes.size4 },
  line: { height: 1, marginVertical: Sizes.size4, backgroundColor: colors.surfaceTint },
  replies: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: Sizes.size6 },
}))
