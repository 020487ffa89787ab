import { useState } from 'react'
import { Ticks } from '@/state/ticks'
import { PositionPicker } from '../../components/position_picker'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { OwnNota } from '../components/own_nota'
import type { TujuanNotaController } from '../controllers/tujuan_nota_controller'

/** `list` is 0 for the recipients, and anything else for the copies. */
type Arg = { id: string; list: number }

/** To which positions a memo is addressed, or who gets a copy of it. */
export default function ListTujuanNotaPage({ arg: { id, list } }: { arg: Arg }) {
  const title = list ? 'Tembusan' : 'Tujuan Nota'
  return (
    <OwnNota title={title} id={id} right="mayAddress">
      {(nota, c) => <Picker title={title} nota={nota} c={c} isCopy={!!list} />}
    </OwnNota>
  )
}

type Props = { title: string; nota: SuratNotaModel; c: TujuanNotaController; isCopy: boolean }

function Picker({ title, nota, c, isCopy }: Props) {
  const [ticks] = useState(() => new Ticks(isCopy ? nota.tembusan : nota.ditujukan))
  const save = () => (isCopy ? c.saveTembusan(ticks) : c.saveDitujukanSurat(ticks))
  return <PositionPicker title={title} offered={c.ditujukan} ticks={ticks} onSave={save} />
}
