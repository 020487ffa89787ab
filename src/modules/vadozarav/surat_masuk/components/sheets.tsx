/*
 * Holds two bottom sheets for an incoming letter: one gives it an agenda number, the other answers
 * it. Each opens through a small function that passes the sheet's close function on to the
 * component. The input lives in the state of the sheet, so it is made anew with each opening,
 * while the saving is left to the letter's controller.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Field, Form, needed } from '@/state/form'
import { Seen } from '@/state/seen'
import { Sizes } from '@/utils/sizes'
import type { CatatanController } from '../../controllers/catatan_controller'
import { office } from '../../office'
import type { DetailSuratMasukController } from '../controllers/detail_surat_masuk_controller'

type SheetProps = { c: DetailSuratMasukController; onClose: () => void }

/**
 * Cancelling closes the sheet at once. Saving does not: the sheets hand their close function to
 * the controller, which decides when to call it.
 */
const Buttons = ({ label, onSave, onClose }: { label: string; onSave: () => unknown; onClose: () => void }) => (
  <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
    <CustomButtonOutline isRed label="Batal" onPressed={onClose} />
    <CustomButtonPrimary label={label} onPressed={onSave} />
  </View>
)

export const nomorAgendaSheet = (c: DetailSuratMasukController, note?: CatatanController['form']) =>
  showCustomBottomSheet((close) => <NomorAgenda c={c} note={note} onClose={close} />)

function NomorAgenda({ c, note, onClose }: SheetProps & { note?: CatatanController['form'] }) {
  // Built in a function given to useState, so it is made once for each opened sheet. Made at each
  // drawing, it would lose what has been typed.
  const [form] = useState(
    () => new Form({ no_agenda: new Field('Nomor Agenda', '', needed('Nomor Agenda harus diisi')) }),
  )
  // Taken when the sheet opens, so that saving works from the letter the person had before them,
  // and not from one loaded meanwhile.
  const [seen] = useState(() => new Seen(c.surat))
  return (
    <>
      <CustomTextField field={form.fields.no_agenda} hint="Nomor" inputMode="numeric" />
      <Buttons label="Simpan" onSave={() => c.saveNoAgenda(form, seen, note, onClose)} onClose={onClose} />
    </>
  )
}

export const tanggapanSheet = (c: DetailSuratMasukController) =>
  showCustomBottomSheet((close) => <BeriTanggapan c={c} onClose={close} />)

function BeriTanggapan({ c, onClose }: SheetProps) {
  // The state keeps the first answer, so drawing the sheet again does not replace what has been
  // entered.
  const [tanggapan] = useState(c.newTanggapan)
  // Renamed to text, because tanggapan already names the whole answer here.
  const { gambar, tanggapan: text, isBack } = tanggapan.form.fields
  // The tick is offered to a Kwartir office alone. For others the field keeps the value it starts
  // with, and is still part of the form that is sent.
  return (
    <>
      <PhotoSlotsField field={gambar} isDocument />
      <CustomTextField field={text} hint="isi disini" multiline />
      {office().isKwartir && <CustomTickField field={isBack} />}
      <Buttons label="Kirim" onSave={() => c.beriTanggapan(tanggapan, onClose)} onClose={onClose} />
    </>
  )
}
