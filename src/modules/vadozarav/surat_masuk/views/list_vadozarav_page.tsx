/*
 * Lets the user tick who has to deal with a letter, starting from the stored choice, and saves it
 * through the controller that comes with the letter.
 */
import { useState } from 'react'
import { Ticks } from '@/state/ticks'
import { TargetPicker } from '../../components/position_picker'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { OwnLetter } from '../components/own_letter'
import type { TujuanController } from '../controllers/tujuan_controller'

const TITLE = 'Disposisi'

/** Who has to deal with a letter. */
export default function ListVadozaravPage({ arg }: { arg: string }) {
  return (
    <OwnLetter title={TITLE} id={arg} right="mayDispose">
      {(surat, c) => <Picker surat={surat} c={c} />}
    </OwnLetter>
  )
}

function Picker({ surat, c }: { surat: SuratMasukModel; c: TujuanController }) {
  // Created once and then kept, so a new render does not undo what was ticked. A letter that
  // changes later does not alter the ticks either.
  const [ticks] = useState(() => new Ticks(surat.disposisi))
  return <TargetPicker title={TITLE} offered={c.disposisi} ticks={ticks} onSave={() => c.saveDisposisiSurat(ticks)} />
}
