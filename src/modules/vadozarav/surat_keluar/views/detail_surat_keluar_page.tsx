/*
 * Shows one outgoing letter in full: subject and number, facts, receivers, copies, summary and
 * documents. LetterFrame gets the number from the route and calls back with the letter and its
 * controller, so the parts below are drawn from a loaded letter and fetch nothing themselves. Head
 * needs the controller as well, to change the number; Letter only reads. The history is a page of
 * its own, opened with the same number.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { PageFor } from '@/components/pages/page_for'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Documents } from '../../components/documents'
import { Notes } from '../../components/note_card'
import { Titled } from '../../components/titled'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { office } from '../../office'
import { LetterFrame } from '../components/letter_frame'
import { Receivers } from '../components/receivers'
import { type DetailSuratKeluarController, rightsTo } from '../controllers/detail_surat_keluar_controller'

const TITLE = 'Surat Keluar'

export default function DetailSuratKeluarPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Detail id={arg} />}</PageFor>
}

function Detail({ id }: { id: string }) {
  // The notes are given as a function because they are part of the letter, which LetterFrame hands
  // over. The history brings its permission along with the way to open it.
  return (
    <LetterFrame
      id={id}
      title={TITLE}
      history={{
        permission: 'get-api-vadozarav-get-list-riwayat-surat-keluar',
        // The history route requires the number as its argument, so it has to be passed on here.
        open: () => Nav.to('/riwayat-surat-keluar-page', id),
      }}
      notes={(surat) => <Notes notes={surat.catatan} isKwartir={office().isKwartir} />}
    >
      {(surat, c) => (
        <>
          <Head surat={surat} c={c} />
          <Letter surat={surat} />
        </>
      )}
    </LetterFrame>
  )
}

type Props = { surat: SuratKeluarModel; c: DetailSuratKeluarController }

/**
 * The button for the number depends on the rights to this very letter, so it is worked out anew
 * from the letter at each drawing. Subject and number show '-' when they are missing or empty.
 */
function Head({ surat, c }: Props) {
  const { no_surat, perihal_surat, created_at } = surat
  // The negative margin around the button takes 12 off above and below, so that the row with the
  // number does not grow by the button's full height.
  return (
    <Card>
      <AppText role="heading" variant="headlineLarge">
        {perihal_surat || '-'}
      </AppText>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 }}>
        <AppText style={{ flexShrink: 1 }}>{`Nomor Surat : ${no_surat || '-'}`}</AppText>
        {rightsTo(surat).mayChangeNumber && (
          <View style={{ marginVertical: -Sizes.size12 }}>
            <CustomButtonAction label="Ubah" icon="edit" onPressed={() => c.editNoSurat(surat)} />
          </View>
        )}
      </View>
      <AppText color="surface">{`Dibuat : ${DateHelper.dateByDay(created_at)}`}</AppText>
    </Card>
  )
}

function Letter({ surat }: { surat: SuratKeluarModel }) {
  const styles = useStyles()
  // The default steps in for undefined alone: without a kind the title below becomes 'Dokumen
  // Surat Keluar'. The further attachments must be a list, even an empty one, as their length is
  // read without a check.
  const { jenis_surat = 'Surat Keluar', klasifikasi_surat, sifat_surat, lampirans, lampirans_lainnya } = surat
  // Shared by both groups of files, so the further attachments carry the same title and
  // classification as the main documents.
  const documents = { title: `Dokumen ${jenis_surat}`, classification: klasifikasi_surat }
  return (
    <>
      <View>
        <TextRow label="Surat Keluar" value={surat.no_surat} />
        <TextRow label="Tanggal Surat Keluar" value={DateHelper.longDate(surat.tanggal_surat_keluar)} />
        <TextRow label="Dibuat Oleh" value={surat.created_by} />
        <TextRow label="Klasifikasi" value={klasifikasi_surat} />
        <TextRow label="Sifat Surat" value={sifat_surat} />
        <TextRow label="Bidang" value={surat.bidang_konseptor} />
      </View>
      <Receivers surat={surat} />
      <Titled title="Tembusan">
        <AppText>{surat.tembusan || '-'}</AppText>
      </Titled>
      <AppText variant="bodyLarge">{surat.ringkasan_surat || '-'}</AppText>
      <View style={styles.line} />
      <Documents {...documents} files={lampirans} />
      {lampirans_lainnya.length > 0 && (
        <Titled title="Lampiran">
          <Documents {...documents} files={lampirans_lainnya} />
        </Titled>
      )}
    </>
  )
}

/**
 * A hook, since the colours come from the theme: call it inside a component.
 */
const useStyles = themed((colors) => ({ line: { height: 1, backgroundColor: colors.surfaceTint } }))
