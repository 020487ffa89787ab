/*
 * Draws the form that creates or edits an event, in sections for the event itself, registration,
 * fees and attachments. GiatFormKelolaController owns the fields, the choices, the date bounds and
 * the saving; the sections receive that one controller as c and bind its fields to inputs. Each
 * section that reads fields is its own observer, so typing in one need not redraw the others. The
 * footer button ends the path by calling saveKegiatan.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownMultiple } from '@/components/forms/custom_dropdown_multiple'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { FormField } from '@/components/forms/form_field'
import { PickerField } from '@/components/forms/picker_field'
import { Tick } from '@/components/forms/tick_row'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { FileSlotsField, PhotoSlotsField } from '@/components/upload/file_slots_field'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { digitsOnly, UpperCaseTextFormatter } from '@/utils/input_formatters'
import { pointText } from '@/utils/map_point'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { feeText, GiatFormKelolaController, jenisPendaftaran } from '../../controllers/giat_form_kelola_controller'

/**
 * The management list opens this route without an id to add an event and with one to edit it, and
 * the id goes straight to the controller. The form is passed to RemotePage as a function, so its
 * sections are not created until RemotePage calls it for c.isi.
 */
export default observer(function GiatFormKelolaPage({ arg: id }: PageProps<'/giat-form-kelola'>) {
  const c = useController(GiatFormKelolaController, id)
  // One text serves three places: the title while c.isi is being fetched, the title of the form
  // and the label of the save button. A change to it in the controller alters all of them.
  const { title } = c
  return (
    <RemotePage title={title} data={c.isi}>
      {() => (
        <Page title={title} footer={<CustomButtonPrimary label={title} onPressed={c.saveKegiatan} />}>
          <PageBody>
            <Kegiatan c={c} />
            <Bagian judul="Pendaftaran" />
            <Pendaftaran c={c} />
            <Bagian judul="Biaya Kegiatan" />
            <Biaya c={c} />
            <Bagian judul="Lampiran" />
            <FileSlotsField
              field={c.form.fields.lampiran}
              max={5}
              extensions={['pdf', 'jpg', 'jpeg', 'png']}
              infoText="Pilih file PDF atau gambar"
            />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})

/**
 * The sections take the whole controller rather than single values, because MobX tracks what an
 * observer reads while it renders. Values read in the parent would tie the redraw to the parent
 * instead.
 */
type Props = { c: GiatFormKelolaController }

const Kegiatan = observer(function Kegiatan({ c }: Props) {
  // The start date takes the bounds called any, while the end date has a set of its own. They are
  // spread before field, so a bound can't replace the field binding.
  const { bounds } = c
  // The remaining fields stay in rest, from which typeBudget, url and isTerlaksana are read below.
  // It also holds the fields that other sections draw, so it must not be looped over to build
  // inputs.
  const { foto, nama, tingkatan, deskripsi, mulai, selesai, peserta, bidang, jumlahPeserta, ...rest } = c.form.fields
  return (
    <>
      <PhotoSlotsField field={foto} max={3} />
      <CustomTextField field={nama} hint="Masukkan Nama Kegiatan" />
      <CustomDropdownSimple field={tingkatan} items={c.tingkatan} />
      <CustomTextField multiline field={deskripsi} hint="Masukkan Uraian Kegiatan" />
      <CustomDateField {...bounds.any} field={mulai} hint="Pilih Tanggal Mulai" />
      <CustomDateField {...bounds.selesai} field={selesai} hint="Pilih Tanggal Selesai" />
      <CustomDropdownMultiple field={peserta} items={c.peserta} />
      <CustomDropdownSimple field={bidang} items={c.bidang} />
      <CustomTextField
        field={jumlahPeserta}
        hint="Masukkan Rencana Jumlah Peserta"
        inputMode="numeric"
        inputFormatters={[digitsOnly]}
      />
      <CustomTextField
        field={rest.typeBudget}
        hint="Tipe Budget"
        infoText="(Mandiri, APBN, APBD, Kerjasama, Sponsorship, dll)"
        inputFormatters={[UpperCaseTextFormatter]}
      />
      <CustomTextField field={rest.url} hint="Url" infoText="Link administrasi atau publikasi" inputMode="url" />
      <Lokasi c={c} />
      <CustomTickField field={rest.isTerlaksana} infoText="Kegiatan lama yang sudah dilaksanakan" />
    </>
  )
})

/** The address stands beside its place on the map, which has to be shown first. */
const Lokasi = observer(function Lokasi({ c }: Props) {
  // Both are read from the same form, but point decides which input appears and lokasi holds the
  // typed address.
  const { point, lokasi } = c.form.fields
  const hint = 'Masukkan Alamat Kegiatan'
  // Without a point there is no address input, just a picker that opens chooseLokasi. Once
  // point.value is set, the observer redraws with the text field, the point is written below it as
  // text, and the icon at its end calls chooseLokasi again to move the place.
  if (!point.value) return <PickerField field={point} icon="place" hint={hint} onTap={c.chooseLokasi} />
  return (
    <CustomTextField
      field={lokasi}
      hint={hint}
      infoText={pointText(point.value)}
      suffixIcon={
        <CustomOnTap aria-label="Pilih di peta" onTap={c.chooseLokasi} hitSlop={12}>
          <Icon name="place" color="primary" />
        </CustomOnTap>
      }
    />
  )
})

/**
 * The value of jenis is a collection of ids, so several kinds can be ticked together. If it holds
 * the ids of the first two entries of jenisPendaftaran, those two rows are ticked, and a tap on
 * either calls toggleJenis with its id. FormField wraps the rows because they share that one
 * field.
 */
const Pendaftaran = observer(function Pendaftaran({ c }: Props) {
  const { jenis, mulaiDaftar, selesaiDaftar } = c.form.fields
  return (
    <>
      <FormField field={jenis}>
        {jenisPendaftaran.map(({ id, name }) => (
          <Tick key={id} title={name} isTicked={jenis.value.includes(id)} onTap={() => c.toggleJenis(id)} />
        ))}
      </FormField>
      <CustomDateField {...c.bounds.any} field={mulaiDaftar} hint="Pilih Pendaftaran Dibuka" />
      <CustomDateField {...c.bounds.any} field={selesaiDaftar} hint="Pilih Pendaftaran Ditutup" />
    </>
  )
})

/**
 * Two conditions stack here. With isFee off just the tick row shows; with it on the amount
 * appears; the three bank fields need isFee and a paymentType of 'manual'. A paid event with
 * another payment type therefore shows the amount and no bank account. Hiding an input here does
 * not clear the value of its field.
 */
const Biaya = observer(function Biaya({ c }: Props) {
  // The paymentType field is read to choose what to show, and this section offers no input for it.
  // The account number is kept as text, limited to digits and 16 characters, so leading zeros can
  // stay.
  const { isFee, paymentType, campFee, namaBank, nomorRekening, atasNama } = c.form.fields
  return (
    <>
      <Tick title={isFee.label} isTicked={isFee.value} onTap={c.toggleFee} />
      {isFee.value && <CustomTextField field={campFee} hint="Rp" inputMode="numeric" inputFormatters={[feeText]} />}
      {isFee.value && paymentType.value === 'manual' && (
        <>
          <CustomTextField field={namaBank} hint="Nama Bank" />
          <CustomTextField
            field={nomorRekening}
            hint="Nomor Rekening"
            inputMode="numeric"
            maxLength={16}
            inputFormatters={[digitsOnly]}
          />
          <CustomTextField field={atasNama} hint="Atas Nama" />
        </>
      )}
    </>
  )
})

/**
 * A heading with a line above it that parts one section from the next. It reads nothing but its
 * prop, so it needs no observer.
 */
function Bagian({ judul }: { judul: string }) {
  return (
    <View style={useStyles().bagian}>
      <AppText role="heading" variant="headlineLarge">
        {judul}
      </AppText>
    </View>
  )
}

const useStyles = themed((colors) => ({
  bagian: { paddingTop: Sizes.size16, borderTopWidth: 1, borderColor: colors.surfaceTint },
}))
