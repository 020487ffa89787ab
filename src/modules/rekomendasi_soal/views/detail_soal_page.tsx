/*
 * Shows one proposal of questions, read-only. The id from the route picks the controller, whose
 * remote `item` goes to RemoteView; its value then fills three labelled rows and one card for each
 * question.
 */
import { CustomFormView } from '@/components/forms/custom_form_view'
import { RecordRows } from '@/components/forms/record_rows'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { DetailSoalController } from '../controllers/detail_soal_controller'

/** Proposed questions, to be read. */
export default function DetailSoalPage({ arg: id }: { arg: string }) {
  // The remote value is passed on unread, so the page itself needs no case for a proposal that has
  // not arrived.
  const { item } = useController(DetailSoalController, id)
  // The three relations may be absent, so their rows can get undefined as a value.
  // `rekomendasi_soal` is mapped without such a guard and must be a list whenever `item` has a
  // value. Places count from 0 and titles from 1: index 0 gives "Soal nomor 1".
  return (
    <Page title="Detail Rekomendasi Soal">
      <PageBody>
        <RemoteView data={item}>
          {({ kategori, game_header, golongan, rekomendasi_soal }) => (
            <>
              <RecordRows
                rows={[
                  ['Kategori Pelajaran', kategori?.description],
                  ['Kategori Soal', game_header?.title],
                  ['Tingkatan', golongan?.name],
                ]}
              />
              {rekomendasi_soal.map(({ pernyataan_soal, jawaban_soal }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the questions are known by their place
                <Card key={index}>
                  <AppText role="heading" variant="headlineMedium">
                    {`Soal nomor ${index + 1}`}
                  </AppText>
                  <CustomFormView label="Pertanyaan" value={pernyataan_soal} />
                  <CustomFormView label="Jawaban" value={jawaban_soal} />
                </Card>
              ))}
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
