/*
 * Draws the form in which questions are written for a quiz, or changed when the route brings an
 * id. The controller's `isi` gates the whole form, then the category, then `kuis` decides whether
 * the quiz, the level and the question cards appear. Inputs work on the fields of the controller's
 * form, and the footer button hands over to `submit`.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { FormField } from '@/components/forms/form_field'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { InField } from '@/utils/place'
import { themed } from '@/utils/theme'
import { FormSoalController, type Pair } from '../controllers/form_soal_controller'

/** Questions for a quiz, each with its answer. */
export default observer(function FormBuatSoalPage({ arg: id }: { arg?: string }) {
  const c = useController(FormSoalController, id)
  const { kategori } = c.form.fields
  // Saving needs at least one quiz to choose from, so an undefined or empty list disables the
  // button. `isi` is compared with undefined instead of being tested for truth, because its value
  // serves below as a flag and may be falsy although it is there.
  const canSave = !!c.kuis.value?.length && c.isi.value !== undefined
  return (
    <Page
      title={id ? 'Edit Soal' : 'Buat Soal'}
      footer={<CustomButtonPrimary label="Simpan" enabled={canSave} onPressed={c.submit} />}
    >
      <PageBody>
        <RemoteView data={c.isi}>
          {(edited) => (
            <>
              <CustomDropdownSimple field={kategori} items={c.kategori} onChanged={c.chooseKategori} />
              <RemoteView isPart data={c.kuis}>
                {(kuis) => {
                  // A proposal that is being edited keeps its questions in view even when the list
                  // of quizzes is empty; `canSave` is still false then.
                  if (kuis.length || edited) return <Questions c={c} />
                  // An empty list says something only once a category is chosen, so the message
                  // waits for that.
                  return kategori.value && <AppText>Kategori soal tidak ditemukan</AppText>
                }}
              </RemoteView>
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
})

/**
 * An observer of its own, since `kuis.value` and `soal.value` are read in this render and not in
 * that of the page. Without it, a card that is added or removed would not redraw the list.
 */
const Questions = observer(function Questions({ c }: { c: FormSoalController }) {
  const styles = useStyles()
  // Another quiz resets the level, so a level picked under the former quiz does not stay. Cards
  // are keyed by `pair.id` and not by place: when the second of three goes, the third becomes
  // "Soal nomor 2" but keeps its own inputs.
  const { kuis, tingkatan, soal } = c.form.fields
  return (
    <>
      <CustomDropdownSimple
        field={kuis}
        items={c.kuis}
        empty="Kategori soal tidak ditemukan"
        onChanged={() => tingkatan.reset()}
      />
      <CustomDropdownSimple field={tingkatan} items={c.tingkatan} enabled={!!kuis.value} />
      <FormField field={soal}>
        {soal.value.map((pair, index) => (
          <QuestionCard key={pair.id} pair={pair} number={index + 1} onRemove={() => c.removeSoal(pair)} />
        ))}
      </FormField>
      <View style={styles.add}>
        <InField value={true}>
          <CustomButtonAction label="Tambah Soal" icon="plus" onPressed={() => c.addSoal()} />
        </InField>
      </View>
    </>
  )
})

/**
 * Each pair brings its own form, so a card touches just its two fields. `number` is for display,
 * while `onRemove` already knows which pair it removes.
 */
function QuestionCard({ pair: { form }, number, onRemove }: { pair: Pair; number: number; onRemove: () => void }) {
  const styles = useStyles()
  const { pernyataan_soal, jawaban_soal } = form.fields
  return (
    <Card>
      <View style={styles.heading}>
        <AppText variant="headlineMedium" style={styles.title}>{`Soal nomor ${number}`}</AppText>
        <IconButton isAtEnd icon="trash" color="error" label={`Hapus soal nomor ${number}`} onTap={onRemove} />
      </View>
      <CustomTextField multiline field={pernyataan_soal} hint="Masukkan pertanyaan" />
      <CustomTextField field={jawaban_soal} hint="Masukkan jawaban untuk pertanyaan tadi" />
    </Card>
  )
}

const useStyles = themed(() => ({
  add: { alignItems: 'flex-end' },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
}))
