/*
 * Lets a person with the right to it tick who deals with a memo, starting from the present
 * dispositions, and saves the ticks through the controller.
 */
import { useState } from 'react'
import { Ticks } from '@/state/ticks'
import { TargetPicker } from '../../components/position_picker'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { OwnNota } from '../components/own_nota'
import type { TujuanNotaController } from '../controllers/tujuan_nota_controller'

const TITLE = 'Disposisi'

/** Who has to deal with a memo. */
export default function ListDisposisiNotaPage({ arg }: { arg: string }) {
  return (
    <OwnNota title={TITLE} id={arg} right="mayDispose">
      {(nota, c) => <Picker nota={nota} c={c} />}
    </OwnNota>
  )
}

function Picker({ nota, c }: { nota: SuratNotaModel; c: TujuanNotaController }) {
  // Created once, on the first render. Built anew on each render, the ticks would fall back to the
  // stored dispositions and lose the person's choice.
  const [ticks] = useState(() => new Ticks(nota.disposisi))
  return <TargetPicker title={TITLE} offered={c.disposisi} ticks={ticks} onSave={() => c.saveDisposisiSurat(ticks)} />
}
