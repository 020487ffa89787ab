/*
 * Shows the form inputs in their states: untouched, filled, failing and disabled. Each input is
 * given a `Field`, which holds the value along with its label and rule. The fields are created in
 * the initialiser of `useState`, so they survive redraws and start afresh when the sample is
 * mounted again; created in the body, they would be replaced on each redraw and lose what was
 * typed. The suggestion and lookup samples both search the same three people through `findPeople`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomSwitchField } from '@/components/forms/custom_switch_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTextFieldSuggestion } from '@/components/forms/custom_text_field_suggestion'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { WritingBar } from '@/components/forms/writing_bar'
import { AppText } from '@/components/label/app_text'
import { NameIdModel } from '@/models/name_id_model'
import { Field, optional, ticked } from '@/state/form'
import { Lookup } from '@/state/lookup'
import { CurrencyInputFormatter, UpperCaseTextFormatter } from '@/utils/input_formatters'
import { MessageUtils } from '@/utils/message_utils'
import { pause } from '@/utils/utility'
import { Validator } from '@/utils/validator'

/**
 * The index becomes the id, so the ids are 0, 1 and 2.
 */
const people = ['Budi Santoso', 'Bunga Lestari', 'Citra Ayu'].map((nama, id) => NameIdModel.fromJson({ id, nama }))

/**
 * Stands in for a search on a server: it waits first, rejects for exactly 'x' so that the failing
 * state can be called up, and otherwise matches any part of the name regardless of case. 'bu'
 * finds Budi Santoso and Bunga Lestari. A person without a name is treated as having an empty one,
 * so `toLowerCase` has something to work on.
 */
async function findPeople(text: string) {
  await pause(500)
  if (text === 'x') throw new Error('Terjadi kesalahan, silahkan coba lagi')
  return people.filter(({ name = '' }) => name.toLowerCase().includes(text.toLowerCase()))
}

/** As it looks after its form was sent. */
function checked<T>(field: Field<T>) {
  // Validates before the first draw and returns the same field, so the call can wrap a constructor
  // in place.
  field.validate()
  return field
}

/**
 * The id is what the field stores: 'L' stands for the first choice.
 */
const genders = [
  { id: 'L', name: 'Laki-laki' },
  { id: 'P', name: 'Perempuan' },
]

export default {
  CustomTextField() {
    // One state object holds all five, so they are created together. 'budi@' has nothing after the
    // sign and is checked at once, which lets its error be there from the start.
    const [field] = useState(() => ({
      empty: new Field('Nama', ''),
      filled: new Field('Kegiatan', 'Perkemahan Sabtu Minggu Gugus Depan se-Kecamatan Cisarua', optional),
      wrong: checked(new Field('Email', 'budi@', Validator.emailValidation)),
      disabled: new Field('Nomor Anggota', '09.01.0123.456', optional),
      long: new Field('Catatan', '', optional),
    }))
    return (
      <>
        <CustomTextField field={field.empty} hint="Nama lengkap" />
        <CustomTextField field={field.filled} />
        <CustomTextField field={field.wrong} hint="nama@contoh.id" inputMode="email" autoCapitalize="none" />
        <CustomTextField field={field.disabled} enabled={false} />
        <CustomTextField field={field.long} hint="Ceritakan kegiatannya" infoText="Paling banyak 500 huruf" multiline />
      </>
    )
  },
  // The formatter is passed in a list and as the class itself, not as an instance.
  UpperCaseTextFormatter() {
    const [field] = useState(() => new Field('Kode', '', optional))
    return <CustomTextField field={field} inputFormatters={[UpperCaseTextFormatter]} maxLength={16} />
  },
  // The formatter shapes what is typed, while the rule belongs to the field; `inputMode` only asks
  // for a numeric keyboard and restricts nothing.
  CurrencyInputFormatter() {
    const [field] = useState(() => new Field('Jumlah', '', Validator.topUpValidation))
    return <CustomTextField field={field} inputFormatters={[CurrencyInputFormatter]} inputMode="numeric" />
  },
  CustomPasswordTextField() {
    const [field] = useState(() => new Field('Kata Sandi Baru', '', Validator.passwordRegisterValidation))
    return <CustomPasswordTextField field={field} autoComplete="new-password" />
  },
  CustomTextFieldSuggestion() {
    // The suggestions are models but the field stores text, so choosing one has to write its name
    // back through `onSelected`.
    const [field] = useState(() => new Field('Ketua SAKA / SAKO', '', Validator.emptyValidation))
    return (
      <CustomTextFieldSuggestion
        field={field}
        hint="Nama Ketua"
        suggestionsCallback={findPeople}
        onSelected={({ name = '' }) => field.set(name)}
      />
    )
  },
  CustomRadioField() {
    // The labels are used as keys below, so they must differ. The second field is validated
    // straight away, the first is not.
    const [fields] = useState(() => [new Field('Jenis Kelamin', 'L'), checked(new Field('Jenis Kelamin Wali', ''))])
    return fields.map((field) => <CustomRadioField key={field.label} field={field} choices={genders} />)
  },
  CustomDateField() {
    // Months count from 0, so 7 is August and the filled date is 17 August 2023. The type argument
    // is needed because `undefined` alone would not let the field accept a `Date` later.
    const [field] = useState(() => ({
      empty: new Field<Date | undefined>('Tanggal Lahir', undefined),
      filled: new Field<Date | undefined>('Tanggal Lantik', new Date(2023, 7, 17), optional),
    }))
    return (
      <>
        <CustomDateField field={field.empty} />
        <CustomDateField field={field.filled} />
      </>
    )
  },
  CustomSwitchField() {
    // One field starts on and one off; their labels also serve as keys.
    const [fields] = useState(() => [new Field('Terbuka untuk umum', true), new Field('Kegiatan berbayar', false)])
    return fields.map((field) => (
      <CustomSwitchField key={field.label} field={field} infoText="Dapat diubah sampai kegiatan dimulai" />
    ))
  },
  CustomTickField() {
    // Starts unticked under the `ticked` rule and is checked at once, to show the box as it looks
    // when it was left out.
    const [field] = useState(() => checked(new Field('Saya menyatakan bahwa data ini benar', false, ticked)))
    return <CustomTickField field={field} />
  },
  Lookup: observer(function NomorAnggota() {
    // The first function resolves to the first match, or to undefined if there is none. The second
    // tells whether a text is long enough: 'ci' gives false, 'cit' gives true, and searching that
    // finds Citra Ayu.
    const [person] = useState(
      () =>
        new Lookup(
          async (text) => (await findPeople(text))[0],
          ({ length }) => length > 2,
        ),
    )
    // Shows the name once there is a value and the lookup's state until then. The observer around
    // the component makes the line follow both.
    return (
      <>
        <CustomSearch hint="Paling sedikit tiga huruf" isInstant pause={0} onSubmitted={person.type} />
        <AppText>{person.value?.name ?? person.state}</AppText>
      </>
    )
  }),
  WritingBar: () => (
    <WritingBar button={<CustomButtonPrimary label="Kirim" width="auto" />}>
      <AppInput isGrowing aria-label="Pesan" hint="Ketik di sini..." />
    </WritingBar>
  ),
  // Submitted text is shown as a message. The second bar adds a filter handler, which does
  // nothing, and the search button.
  CustomSearch: () => (
    <>
      <CustomSearch onSubmitted={MessageUtils.general} />
      <CustomSearch onSubmitted={MessageUtils.general} onFilter={() => {}} showSearchButton />
    </>
  ),
}
