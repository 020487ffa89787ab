/*
 * Shows the forms that RealisasiKegiatanController builds from an activity: date, place, budget
 * and report files, then the counts of each participant group. Nothing is drawn until the activity
 * has loaded, as the number of groups is known only then. The inputs write into the controller's
 * fields, and its simpan sends them together.
 */
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { digitsOnly, UpperCaseTextFormatter } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { RealisasiKegiatanController } from '../controllers/realisasi_kegiatan_controller'

const TITLE = 'Realisasi Kegiatan'
/**
 * Months count from 0, so this is 1 January 1971 in local time, given to the date field as its
 * start.
 */
const FIRST = new Date(1971, 0, 1)

/**
 * Takes the number of the activity, unlike its sister pages, which take the key of the post.
 */
export default function RealisasiKegiatanPage({ arg: id }: { arg: number }) {
  const c = useController(RealisasiKegiatanController, id)
  // The group's name serves as the key, so names must differ within an activity. Inside a group
  // the two counts share the width equally, and the field's label makes both key and hint: 'Putra'
  // gives 'Jumlah Putra'. The counts take digits only, while the budget is free text in capitals
  // that may name where the money came from.
  return (
    <RemotePage title={TITLE} data={c.isian}>
      {({ form, golongan }) => (
        <Page title={TITLE} footer={<CustomButtonPrimary label="SIMPAN" onPressed={c.simpan} />}>
          <PageBody>
            <CustomDateField field={form.fields.tanggal} hint="Pilih Tanggal Pelaksanaan" start={FIRST} />
            <CustomTextField field={form.fields.lokasi} hint="Masukkan Lokasi Kegiatan" />
            <CustomTextField
              field={form.fields.budget}
              hint="Aktual Budget"
              infoText="(Mandiri, APBN, APBD, Kerjasama, Sponsorship, dll)"
              inputFormatters={[UpperCaseTextFormatter]}
            />
            <FileSlotsField field={form.fields.laporan} max={3} infoText="Pilih file PDF atau gambar" />
            <AppText role="heading" variant="headlineLarge">
              Aktual Jumlah Peserta
            </AppText>
            {golongan.map(({ nama, form: { fields } }) => (
              <View key={nama} role="group" aria-label={nama} style={{ gap: Sizes.size8 }}>
                <AppText variant="headlineMedium">{nama}</AppText>
                <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
                  {[fields.jumlah_putra, fields.jumlah_putri].map((field) => (
                    <View key={field.label} style={{ flex: 1 }}>
                      <CustomTextField
                        field={field}
                        hint={`Jumlah ${field.label}`}
                        inputMode="numeric"
                        inputFormatters={[digitsOnly]}
                      />
                    </View>
                  ))}
                </View>
              </View>
            ))}
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}
