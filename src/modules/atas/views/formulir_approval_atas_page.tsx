/*
 * Lays out one filed DEZE application for reading, with the decisions open to the viewer below it.
 * OwnOrReviewed loads the record and settles who may see it, then hands it to Application. The
 * page and that wrapper ask for DetailAtasController with the same id, so the record, the number
 * sheet and the decisions belong together. Rows and attachments differ in part between young
 * members and adults.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction, CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { CustomFormView, CustomFormView2 } from '@/components/forms/custom_form_view'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { camelcaseTitle } from '@/utils/extention_utils'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { themed } from '@/utils/theme'
import { DetailAtasController } from '../controllers/detail_atas_controller'
import { type DetailAtasModel, isNone, orDash } from '../models/atas_model'
import { Heading } from '../widgets/form_6_atas'
import { showNumberSheet } from '../widgets/input_no_atas'
import { downloadForm } from '../widgets/item_user_atas'
import { OwnOrReviewed } from '../widgets/own_or_reviewed'

const TITLE = 'Formulir DEZE'

/**
 * The record comes through the callback, so Application starts with a loaded one and needs no
 * branch for waiting or failure. The controller is passed beside it for what the record does not
 * carry: the decisions and whether a number is awaited.
 */
export default function FormulirApprovalAtasPage({ arg }: PageProps<'/formulir-approval-atas-page'>) {
  const c = useController(DetailAtasController, arg)
  return (
    <OwnOrReviewed title={TITLE} id={arg}>
      {(formulir) => <Application c={c} formulir={formulir} />}
    </OwnOrReviewed>
  )
}

type Props = { c: DetailAtasController; formulir: DetailAtasModel }

/**
 * Absent parts are treated in two ways. Without pendidikan its whole section is left out, heading
 * included, whereas pekerjaan and vantrel_garuda keep their headings and show '-' as the name.
 * That is why the latter two are read with optional chaining throughout. Being an observer, the
 * page follows c.isNumberAwaited and c.decisions when they change.
 */
const Application = observer(function Application({ c, formulir }: Props) {
  // The download address is renamed to form, and the button for it appears only when isNone finds
  // something there. The name is used twice, as a row and as part of the downloaded file's name.
  const { id, nama, jenis_anggota, pendidikan, pekerjaan, vantrel_garuda, url_download_data: form } = formulir
  // Compared in lower case, so 'Muda' and 'MUDA' both match. A kind that is neither of the two
  // leaves both flags false, and the rows, link and attachment that depend on them all drop out.
  const isMuda = jenis_anggota.toLowerCase() === 'muda'
  // One value, gol_vantrel, serves both kinds under different labels: the position of an adult, or
  // the golongan of a young member. Showing its row without checking a flag would put it under the
  // wrong label.
  const isDewasa = jenis_anggota.toLowerCase() === 'dewasa'
  const styles = useStyles()
  // The sheet is reached in two ways: from the edit button beside the number, and through
  // c.decisions, which receives this function so that the controller need not know how the sheet
  // is drawn.
  const askNumber = () => showNumberSheet(c)
  return (
    <Page
      title={TITLE}
      action={<CustomButtonAction label="Riwayat" onPressed={() => Nav.to('/history-atas-page', id)} />}
    >
      <PageBody>
        <View style={styles.number}>
          <CustomFormView label="Nomor DEZE" value={orDash(formulir.no_atas)} />
          {c.isNumberAwaited && (
            <IconButton icon="edit" color="primary" label="Isi Nomor DEZE" onTap={askNumber} isAtEnd />
          )}
        </View>
        <RecordRows
          rows={[
            ['Nama Lengkap', nama],
            ['Tanggal Lahir', DateHelper.longDate(formulir.tanggal_lahir)],
            ['Jenis Kelamin', orDash(formulir.jenis_kelamin)],
            ['Tahun Bergabung Vantrel', formulir.tahun_bergabung],
            ['Kwarda', formulir.kwarda],
            ['Kwarcab', formulir.kwarcab],
            ['Kwarran', formulir.kwarran],
            ['Gudep', formulir.pangkalan],
            ['Nomor Telepon (Whatsapp)', formulir.no_whatsapp],
            ['Kode Pos', formulir.kode_pos],
            ['Alamat', formulir.alamat],
          ]}
        />
        {isMuda && (
          <CustomFormView
            label="Tautan Profil SDG Hub WOSM"
            value={formulir.link_wosm}
            isLink={!isNone(formulir.link_wosm)}
          />
        )}
        <RecordRows
          rows={[
            ['Jenis Anggota', camelcaseTitle(jenis_anggota)],
            isDewasa && ['Jabatan Kevantrelan (saat ini)', formulir.gol_vantrel],
            isMuda && ['Golongan', formulir.gol_vantrel],
            isMuda && ['Tingkatan Kevantrelan', formulir.tku],
          ]}
        />
        <Attachment title="Pas Foto" address={formulir.pas_foto} />
        <Attachment title="Kartu Identitas" address={formulir.kartu_identitas} />
        {isDewasa && <Attachment title="Sertifikat Safe From Harm" address={formulir.lampiran_safe_from_harm} />}
        {pendidikan && (
          <>
            <Heading text="Pendidikan" />
            <CustomFormView
              label={`${pendidikan.pendidikan_name} (${yearOf(pendidikan.tahun_mulai)} - ${yearOf(pendidikan.tahun_selesai)})`}
              value={pendidikan.nama}
            />
          </>
        )}
        <Heading text="Pekerjaan" />
        <CustomFormView label={pekerjaan?.nama_pekerjaan ?? '-'} value={pekerjaan?.instansi} />
        <Heading text="Vantrel Garuda" />
        <CustomFormView2
          label={`${vantrel_garuda?.name ?? '-'} (${DateHelper.longDate(vantrel_garuda?.tanggal_pencapaian)})`}
          value={vantrel_garuda?.no_sk}
        />
        <Attachment address={vantrel_garuda?.lampiran_garuda} />
        {!isNone(form) && (
          <CustomButtonOutline label="Unduh Formulir" icon="download" onPressed={() => downloadForm(form, nama)} />
        )}
      </PageBody>
      <DeedBar data={c.formulir} deeds={c.decisions(askNumber)} />
    </Page>
  )
})

/**
 * A missing date gives '-', so a school begun in 2015 with no end reads '(2015 - -)'. The year is
 * taken in the device's time zone, so a moment close to midnight at New Year can fall in the
 * neighbouring year.
 */
const yearOf = (day?: Date) => day?.getFullYear() ?? '-'
/**
 * The title is optional because the Garuda attachment already stands under a section heading. With
 * no address a '-' takes the place of the card. The fallback inside nameOf is there because
 * address is optional in the type; the card is drawn only after isNone has answered false.
 */
const Attachment = ({ title, address }: { title?: string; address?: string }) => (
  <>
    {title && <AppText variant="headlineMedium">{title}</AppText>}
    {isNone(address) ? <AppText>-</AppText> : <AttachmentCard file={{ name: nameOf(address ?? ''), file: address }} />}
  </>
)

const useStyles = themed(() => ({
  number: { flexDirection: 'row', justifyContent: 'space-between' },
}))
