/*
 * Shows one memo with its recipients, notes and archive, and the deeds the person may carry out.
 * The detail controller supplies the memo and the deeds, while a second controller holds the note
 * being written; its form goes both to the text field and to the approval. The parts below decide
 * by the rights over the memo what can be seen, ordered or edited. Reordering goes through a
 * TargetOrder, whose waiting rows are shown ahead of the stored ones.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { OrderedRows } from '@/components/forms/ordered_rows'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { FailedNotice } from '@/components/loading/failed_notice'
import { useLoaded } from '@/components/loading/use_loaded'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Documents } from '../../components/documents'
import { LetterPage } from '../../components/letter_page'
import { Notes } from '../../components/note_card'
import { Targets, TargetsHeading } from '../../components/targets'
import { Titled } from '../../components/titled'
import { CatatanController } from '../../controllers/catatan_controller'
import type { Tujuan } from '../../models/letter_parts'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { office, ownRoles } from '../../office'
import { seesTargets } from '../../rights'
import { ArsipCard } from '../components/arsip_card'
import { TrailingNotaItem } from '../components/trailing_nota_item'
import { DetailNotaController, rightsTo } from '../controllers/detail_nota_controller'
import type { TargetOrder } from '../controllers/target_order'

const TITLE = 'Nota'

export default function DetailNotaPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Detail id={arg} />}</PageFor>
}

const Detail = observer(function Detail({ id }: { id: string }) {
  const c = useController(DetailNotaController, id)
  // The note belongs to this id and to the kind 'nota', and its form is the one that `deeds` reads
  // and clears on approval.
  const { form, follow } = useController(CatatanController, id, 'nota')
  const { value } = c.nota
  // Runs again for each new memo object, also after a reload or a changed order, and does nothing
  // before the first one. React takes the returned value as the cleanup, so `follow` may return
  // only a function or nothing.
  useEffect(() => value && follow(value), [follow, value])
  return (
    <LetterPage
      title={TITLE}
      letter={c.nota}
      deeds={c.deeds(form)}
      history={{ permission: 'api.vadozarav.list-riwayat-nota', open: () => Nav.to('/riwayat-nota-page', id) }}
    >
      {(nota) => (
        <>
          <Head nota={nota} c={c} />
          <Letter nota={nota} />
          <Recipients nota={nota} c={c} />
          {rightsTo(nota).mayNote && (
            <CustomTextField field={form.fields.catatan} hint="Beri catatan disini" multiline />
          )}
          <Notes notes={nota.catatans} isKwartir={office().isKwartir} />
          <Archive c={c} />
        </>
      )}
    </LetterPage>
  )
})

type Props = { nota: SuratNotaModel; c: DetailNotaController }

/**
 * There are two ways to the number, and never both at once. The clerk gets a menu that leads to a
 * separate page, whatever `mayChangeNumber` says here; anyone else needs that right and gets a
 * button that opens a sheet on this page.
 */
function Head({ nota, c }: Props) {
  const styles = useStyles()
  // An empty subject or number shows as a dash as well as a missing one, because `||` is used for
  // them.
  const { perihal_nota, no_nota, sifat_surat, klasifikasi_surat } = nota
  // The national clerk changes the number wherever the memo stands.
  const isClerk = ownRoles().includes('Tata Usaha Dolvek')
  return (
    <Card>
      <View style={styles.row}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          {perihal_nota || '-'}
        </AppText>
        {isClerk && <TrailingNotaItem id={`${nota.id}`} />}
      </View>
      <View style={styles.row}>
        <AppText style={styles.text}>{`Nomor Nota : ${no_nota || '-'}`}</AppText>
        {!isClerk && rightsTo(nota).mayChangeNumber && (
          <View style={styles.action}>
            <CustomButtonAction label="Ubah" icon="edit" onPressed={() => c.openEditNoNota(nota)} />
          </View>
        )}
      </View>
      <View style={styles.facts}>
        <AppText>{`Sifat : ${sifat_surat ?? '-'}`}</AppText>
        <AppText>{`Klasifikasi : ${klasifikasi_surat?.nama ?? '-'}`}</AppText>
      </View>
    </Card>
  )
}

/**
 * The documents of the memo are handed over even when there are none, while the further
 * attachments get a heading only if at least one exists.
 */
function Letter({ nota }: { nota: SuratNotaModel }) {
  const styles = useStyles()
  const { lampirans, lampirans_lainnya, klasifikasi_surat } = nota
  // Both groups of files are given the classification of the memo, or undefined where it has none.
  const classification = klasifikasi_surat?.nama
  return (
    <>
      <View>
        <TextRow label="Tanggal Nota" value={DateHelper.longDate(nota.tanggal_nota)} />
        <TextRow label="Dibuat Oleh" value={nota.created_by} />
        <TextRow label="Biro/Pusat" value={nota.bidang_surat?.bidang} />
        <TextRow label="Jenis" value={nota.jenis_surat?.nama} />
      </View>
      <AppText variant="bodyLarge">{nota.ringkasan_nota || '-'}</AppText>
      <View style={styles.line} />
      <Documents title="Dokumen Nota" files={lampirans} classification={classification} />
      {lampirans_lainnya.length > 0 && (
        <Titled title="Lampiran">
          <Documents title="Lampiran" files={lampirans_lainnya} classification={classification} />
        </Titled>
      )}
    </>
  )
}

/**
 * The copies depend on the office alone, whereas recipients and dispositions are shown only if
 * `seesTargets` allows it for that very list. Ordering and editing are separate rights: somebody
 * may put the recipients in order without being able to choose them. The dispositions have no
 * order to change, and the copies cannot be edited from here.
 */
function Recipients({ nota, c }: Props) {
  const { mayAddress, mayDispose, mayOrder, mayOrderCopies } = rightsTo(nota)
  const { id, tembusan, ditujukan, disposisi } = nota
  // Asked once for each list, since the answer may depend on who is in it.
  const sees = (targets: Tujuan[]) => seesTargets(ownRoles(), nota, targets)
  return (
    <>
      {!office().isKwartir && (
        <Ordered title="Tembusan" targets={tembusan} order={mayOrderCopies ? c.tembusan : undefined} />
      )}
      {sees(ditujukan) && (
        <Ordered
          title="Ditujukan kepada"
          targets={ditujukan}
          order={mayOrder ? c.ditujukan : undefined}
          onEdit={mayAddress ? () => Nav.to('/list-tujuan-nota-page', { id: `${id}`, list: 0 }) : undefined}
        />
      )}
      {sees(disposisi) && (
        <Targets
          title="Disposisi"
          targets={disposisi}
          onEdit={mayDispose ? () => Nav.to('/lisr-disposisi-nota-page', `${id}`) : undefined}
        />
      )}
    </>
  )
}

/**
 * Without `order` the rows can only be read, and without `onEdit` no way to edit them is passed
 * on.
 */
type OrderedProps = { title: string; targets: Tujuan[]; order?: TargetOrder; onEdit?: () => void }

/** Positions that those in charge put in order. */
const Ordered = observer(function Ordered({ targets, order, ...rest }: OrderedProps) {
  const styles = useStyles()
  // Both ways of display get the same title, permission and edit action, so the heading stays the
  // same whether or not the rows can be moved.
  const heading = { ...rest, permission: 'post-api-vadozarav-simpan-ditujukan-kepada' } as const
  // An empty list has nothing to move and is left to the plain display.
  if (!order || !targets.length) return <Targets {...heading} targets={targets} />
  // Say A, B, C is dragged to B, A, C: `wanted` shows the new order at once while `targets` still
  // holds the old one. On success the memo is updated before `wanted` is cleared, so the rows do
  // not jump back. After a failure `wanted` is cleared without that update, and A, B, C returns.
  return (
    <View style={styles.part}>
      <TargetsHeading {...heading} />
      <OrderedRows rows={order.wanted ?? targets} title={({ name }) => name} onOrdered={order.put} />
    </View>
  )
})

/**
 * The archive is requested by this part and not along with the memo. If it fails, only a small
 * notice with a retry appears here and the memo stays readable. Until there is a value, nothing is
 * drawn.
 */
const Archive = observer(function Archive({ c: { arsip } }: { c: DetailNotaController }) {
  useLoaded(arsip)
  if (arsip.error) return <FailedNotice isCompact error={arsip.error} onRetry={arsip.reload} />
  return arsip.value?.map((entry) => <ArsipCard key={entry.id} arsip={entry} />)
})

/**
 * The negative margin of `action` takes back the height of the button, so that the row with the
 * number does not grow when it is offered.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  text: { flexShrink: 1 },
  action: { marginVertical: -Sizes.size12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Sizes.size24 },
  part: { gap: Sizes.size8 },
  line: { height: 1, backgroundColor: colors.surfaceTint },
}))
