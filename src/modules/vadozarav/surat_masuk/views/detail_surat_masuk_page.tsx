/*
 * Shows one incoming letter with its data, recipients, documents and notes, and offers what the
 * user may do with it. Two controllers work together: one loads the letter and acts on it, the
 * other holds the note written along with it. Whether there is a note depends on the list the
 * letter was opened from and on the rights. The same condition decides whether recipients can be
 * edited, and the note is handed to the buttons and the agenda sheet so that it is sent with the
 * letter.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { PageFor } from '@/components/pages/page_for'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { themed } from '@/utils/theme'
import { Documents } from '../../components/documents'
import { LetterPage } from '../../components/letter_page'
import { MailCard } from '../../components/mail_card'
import { Notes } from '../../components/note_card'
import { Targets } from '../../components/targets'
import { CatatanController } from '../../controllers/catatan_controller'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { isTataUsaha, office } from '../../office'
import { nomorAgendaSheet, tanggapanSheet } from '../components/sheets'
import { DetailSuratMasukController, rightsTo } from '../controllers/detail_surat_masuk_controller'

const TITLE = 'Surat Masuk'

/** From which list a letter was opened. Only the list of all letters leads to the note and the choice of recipients. */
export type TypeDetailSuratMasuk = 'SuratMasuk' | 'Disposisi' | 'Tanggapan'
type Props = { arg: string; type: TypeDetailSuratMasuk }

export default function DetailSuratMasukPage(props: Props) {
  // The hooks sit in a component of their own, so they start when PageFor renders its content and
  // not before.
  return <PageFor title={TITLE}>{() => <Detail {...props} />}</PageFor>
}

const Detail = observer(function Detail({ arg, type }: Props) {
  const c = useController(DetailSuratMasukController, arg)
  // The note belongs to this letter, as its controller is asked for with the letter's id.
  const { form, follow } = useController(CatatanController, arg, 'surat')
  const { surat } = c
  const { value } = surat
  // Passes each newly loaded letter on to the note and does nothing while there is none. What
  // follow returns becomes the effect's cleanup, so it has to be a function or nothing.
  useEffect(() => value && follow(value), [follow, value])
  // All three have to hold: opened from the list of all letters, loaded, and the user's turn to
  // act. Opened as "Tanggapan", a letter has no note field even for somebody who acts.
  const hasNote = type === 'SuratMasuk' && !!value && rightsTo(value).acts
  // Without a note the controller gets undefined and sends an empty text, so nothing written
  // elsewhere slips in with the letter.
  const note = hasNote ? form : undefined
  // The parts inside get the loaded letter and work out the rights from it themselves, so buttons,
  // edit menu and forwarding change together when the letter is loaded again.
  return (
    <LetterPage
      title={TITLE}
      letter={surat}
      deeds={c.deeds(note, { agenda: () => nomorAgendaSheet(c, note), tanggapan: () => tanggapanSheet(c) })}
      actions={(letter) =>
        rightsTo(letter).mayChange && (
          <EditDeleteOption onEdit={() => Nav.to('/add-surat-masuk-page', arg)} onDelete={c.deleteSurat} />
        )
      }
      history={{
        permission: 'get-api-vadozarav-get-list-riwayat-surat-masuk',
        open: () => Nav.to('/riwayat-surat-masuk-page', arg),
      }}
    >
      {(letter) => (
        <>
          <Letter surat={letter} />
          <Recipients surat={letter} canEdit={hasNote} open={(page) => Nav.to(page, arg)} />
          {rightsTo(letter).mayForward && (
            <CustomButtonPrimary label="Teruskan Surat" onPressed={() => Nav.to('/teruskan-surat-masuk-page', arg)} />
          )}
          {hasNote && <CustomTextField field={form.fields.catatan} hint="Beri catatan disini" multiline />}
          <Notes notes={letter.catatan} isKwartir={office().isKwartir} />
        </>
      )}
    </LetterPage>
  )
})

/**
 * Displays the letter without offering any change. The subject appears both as a row and as a
 * headline; an empty subject or summary shows a dash there, so the layout keeps its place.
 */
function Letter({ surat }: { surat: SuratMasukModel }) {
  const styles = useStyles()
  return (
    <>
      <MailCard surat={surat} />
      <View>
        <TextRow label="Asal Surat" value={surat.asal_surat} />
        <TextRow label="Perihal" value={surat.perihal_surat} />
        <TextRow label="Tanggal Surat Masuk" value={DateHelper.longDate(surat.tanggal_surat_masuk)} />
        <TextRow label="Nomor Surat" value={surat.no_surat} />
        <TextRow label="Nomor Agenda" value={surat.no_agenda} />
        <TextRow label="Klasifikasi Surat" value={surat.surat_klasifikasi} />
        <TextRow label="Sifat Surat" value={surat.surat_sifat} />
        <TextRow label="Tanggal Surat" value={DateHelper.longDate(surat.tanggal_surat)} />
      </View>
      <AppText variant="headlineLarge" color="primary">
        {surat.perihal_surat || '-'}
      </AppText>
      <AppText variant="bodyLarge" style={styles.summary}>
        {surat.ringkasan_surat || '-'}
      </AppText>
      <View style={styles.line} />
      <Documents title="Dokumen" files={surat.lampiran} classification={surat.surat_klasifikasi} />
    </>
  )
}

/**
 * The open callback is limited to the two pages where recipients are chosen, so another path is
 * refused by the type check.
 */
type RecipientsProps = {
  surat: SuratMasukModel
  canEdit: boolean
  open: (page: '/lisr-tujuan-page' | '/lisr-disposisi-page') => void
}
/** A clerk has nothing to do with either of them before somebody has chosen, but may hold the next office, too. */
function Recipients({ surat, canEdit, open }: RecipientsProps) {
  // Being shown and being editable are decided separately: a list can be visible to somebody who
  // may not change it.
  const { mayAddress, mayDispose, acts, isClerk } = rightsTo(surat)
  // A list with entries is shown to everybody who sees the letter. An empty one is hidden from the
  // tata usaha, unless the user acts on this letter in a role other than clerk.
  const isShown = (chosen: unknown[]) => chosen.length > 0 || !isTataUsaha() || (acts && !isClerk)
  // Editing takes both canEdit and the right for that list. Otherwise onEdit is undefined, as when
  // the letter was opened from the list of responses.
  return (
    <>
      {isShown(surat.ditujukan) && (
        <Targets
          title="Ditujukan kepada"
          targets={surat.ditujukan}
          permission="post-api-vadozarav-simpan-ditujukan-kepada"
          onEdit={canEdit && mayAddress ? () => open('/lisr-tujuan-page') : undefined}
        />
      )}
      {isShown(surat.disposisi) && (
        <Targets
          title="Disposisi"
          targets={surat.disposisi}
          permission="post-api-vadozarav-simpan-disposisi"
          onEdit={canEdit && mayDispose ? () => open('/lisr-disposisi-page') : undefined}
        />
      )}
    </>
  )
}

const useStyles = themed((colors) => ({
  summary: { textAlign: 'justify' },
  line: { height: 1, backgroundColor: colors.surfaceTint },
}))
