import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomFormView, CustomFormView2 } from '@/components/forms/custom_form_view'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTextFieldSuggestion } from '@/components/forms/custom_text_field_suggestion'
import { SearchAppBar } from '@/components/forms/search_app_bar'
import { NameIdModel } from '@/models/name_id_model'
import { Field, Form, optional } from '@/utils/form'
import { CurrencyInputFormatter, UpperCaseTextFormatter } from '@/utils/input_formatters'
import { MessageUtils } from '@/utils/message_utils'
import { pause } from '@/utils/utility'
import { Validator } from '@/utils/validator'

const people = ['Budi Santoso', 'Bunga Lestari', 'Citra Ayu'].map((nama, id) => NameIdModel.fromJson({ id, nama }))

async function findPeople(text: string) {
  await pause(500)
  if (text === 'x') throw new Error('Terjadi kesalahan, silahkan coba lagi')
  return people.filter(({ name = '' }) => name.toLowerCase().includes(text.toLowerCase()))
}

export default function Formulir() {
  const [form] = useState(makeForm)
  const { fields } = form
  return (
    <>
      <SearchAppBar onSubmitted={MessageUtils.general} />
      <CustomTextField field={fields.name} hint="Nama lengkap" />
      <CustomTextField field={fields.email} hint="nama@contoh.id" inputMode="email" autoCapitalize="none" />
      <CustomPasswordTextField field={fields.password} autoComplete="new-password" />
      <CustomTextField field={fields.code} inputFormatters={[UpperCaseTextFormatter]} maxLength={16} />
      <CustomTextField field={fields.amount} inputFormatters={[CurrencyInputFormatter]} inputMode="numeric" />
      <CustomTextField field={fields.card} enabled={false} />
      <CustomTextField field={fields.note} hint="Ceritakan kegiatannya" infoText="Paling banyak 500 huruf" multiline />
      <CustomTextFieldSuggestion
        field={fields.leader}
        hint="Nama Ketua"
        suggestionsCallback={findPeople}
        onSelected={({ name = '' }) => fields.leader.set(name)}
      />
      <CustomRadioField
        field={fields.gender}
        choices={[
          { id: 'L', name: 'Laki-laki' },
          { id: 'P', name: 'Perempuan' },
        ]}
      />
      <CustomButtonPrimary label="Simpan" onPressed={() => form.isValid() && MessageUtils.success('Tersimpan')} />
      <CustomSearch onSubmitted={MessageUtils.general} />
      <CustomSearch onSubmitted={MessageUtils.general} onFilter={() => {}} showSearchButton />
      <CustomFormView label="Gugus Depan" value="Jakarta Pusat 01.001" />
      <CustomFormView label="Situs" value="contoh.id" isLink />
      <CustomFormView2 label="Alamat" value="Jalan Merdeka Timur 6, Gambir, Jakarta Pusat" />
    </>
  )
}

const makeForm = () =>
  new Form({
    name: new Field('Nama', ''),
    email: new Field('Email', '', Validator.emailValidation),
    password: new Field('Kata Sandi Baru', '', Validator.passwordRegisterValidation),
    code: new Field('Kode', '', optional),
    amount: new Field('Jumlah', '', Validator.topUpValidation),
    card: new Field('Nomor Anggota', '09.01.0123.456', optional),
    note: new Field('Catatan', '', optional),
    leader: new Field('Ketua SAKA / SAKO', '', Validator.emptyValidation),
    gender: new Field('Jenis Kelamin', ''),
  })
