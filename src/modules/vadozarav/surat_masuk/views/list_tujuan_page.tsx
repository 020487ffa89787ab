/*
 * Lets the user tick the positions a letter is addressed to, starting from those already stored,
 * and saves them through the controller that OwnLetter hands over along with the letter.
 */
import { useState } from 'react'
import { Ticks } from '@/state/ticks'
import { PositionPicker } from '../../components/position_picker'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { OwnLetter } from '../components/own_letter'
import type { TujuanController } from '../controllers/tujuan_controller'

const TITLE = 'Tujuan Surat'

/** To which positions a letter is addressed. */
export default function ListTujuanPage({ arg }: { arg: string }) {
  return (
    <OwnLetter title={TITLE} id={arg} right="mayAddress">
      {(surat, c) => <Picker surat={surat} c={c} />}
    </OwnLetter>
  )
}

function Picker({ surat, c }: { surat: SuratMasukModel; c: TujuanController }) {
  // The function runs on the first render alone, so the ticks survive later ones. Made anew each
  // time, they would fall back to the stored positions.
  const [ticks] = useState(() => new Ticks(surat.ditujukan))
  return <PositionPicker title={TITLE} offered={c.ditujukan} ticks={ticks} onSave={() => c.saveDitujukanSurat(ticks)} />
}
