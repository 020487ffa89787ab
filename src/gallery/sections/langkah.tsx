/*
 * Builds a wizard of five steps: four with a form of one field each, then a confirmation without a
 * form. Its final action just waits half a second and sends nothing.
 */
import { useState } from 'react'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { WizardPage } from '@/components/pages/wizard_page'
import { Field, Form } from '@/state/form'
import { Wizard } from '@/state/wizard'
import { pause } from '@/utils/utility'

const titles = ['Data Wilayah', 'Data Anggota', 'Pendidikan', 'Riwayat Penghargaan']

function makeWizard() {
  const steps = titles.map((title) => {
    const field = new Field('Nama', '')
    return { title, form: new Form({ field }), view: () => <CustomTextField field={field} /> }
  })
  const last = { title: 'Konfirmasi', view: () => <AppText>Periksa kembali isian Anda.</AppText> }
  return new Wizard([...steps, last], { confirm: 'Kirim formulir ini?', run: () => pause(500), success: 'Terkirim' })
}

export const isWhole = true

export default {
  WizardPage() {
    // Passing `makeWizard` uncalled lets React build the wizard for the first render and keep it,
    // along with what was typed, afterwards.
    const [wizard] = useState(makeWizard)
    return <WizardPage title="Formulir" wizard={wizard} />
  },
}
