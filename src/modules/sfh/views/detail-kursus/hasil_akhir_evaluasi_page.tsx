/*
 * Shows the result of a course once more and asks for a score and a few words about it. The route
 * argument picks two controllers: one brings the result and the way back, the other holds the form
 * and sends it. The body waits for the result inside `RemoteView`, while the button in the footer
 * looks at the score alone. On submit the page hands `kembali` to `submitEvaluasi`, so the
 * controller decides when the way back is taken.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { FormField } from '@/components/forms/form_field'
import { ScoreRow } from '@/components/forms/score_row'
import { Page, PageBody } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { themed } from '@/utils/theme'
import { BottomlessAppBarTranslate } from '../../components/bottomless_app_bar_translate'
import { Hasil } from '../../components/hasil'
import { useNamaKursus } from '../../components/nama_kursus'
import { EvaluasiController, HasilAkhirController } from '../../controllers/hasil_akhir_controller'

/** What those who have passed think of the course. */
export default observer(function HasilAkhirEvaluasiPage({ arg }: PageProps<'/hasil-akhir-evaluasi'>) {
  const styles = useStyles()
  const nama = useNamaKursus(arg)
  const { hasilAkhir, kembali } = useController(HasilAkhirController, arg)
  const { form, submitEvaluasi } = useController(EvaluasiController, arg)
  // A score of 0 counts as not chosen: the button needs `poin.value > 0`, so 0 keeps it disabled
  // and 1 enables it. `masukan` has no part in that check, so an empty text does not hold the
  // button back.
  const { poin, masukan } = form.fields
  return (
    <Page
      appBar={<BottomlessAppBarTranslate title="Hasil Akhir" subtitle={nama} />}
      footer={
        <CustomButtonPrimary label="Evaluasi" enabled={poin.value > 0} onPressed={() => submitEvaluasi(kembali)} />
      }
    >
      <RemoteView data={hasilAkhir} skeleton={<PageWait />}>
        {({ lulus }) => (
          <PageBody>
            <Hasil lulus={lulus} />
            <AppText variant="bodyLarge" style={styles.centred}>
              Bagaimana pengalaman Anda saat mengerjakan kursus ini
            </AppText>
            <FormField field={poin}>
              <ScoreRow label={poin.label} score={poin.value} onChosen={poin.set} />
            </FormField>
            <CustomTextField multiline field={masukan} hint="isi disini" />
          </PageBody>
        )}
      </RemoteView>
    </Page>
  )
})

const useStyles = themed(() => ({ centred: { textAlign: 'center' } }))
