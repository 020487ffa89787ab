import { alsoAs, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

export const TmDataSyaratPenghargaan = record({ id: required(whole()), description: text('-') })
export type TmDataSyaratPenghargaan = RecordOf<typeof TmDataSyaratPenghargaan>

/** An award, and what somebody has to have done for it. */
export const PenghargaanModel = record({
  id: required(whole()),
  /** 1 are young members, 2 adults. */
  id_jenis_anggota: whole(),
  name: alsoAs(text('-'), 'nama'),
  description: text(''),
  /** A proposal for it takes a certificate. */
  is_syarat_file: flag(false),
  tm_data_syarat_penghargaan: alsoAs(list(TmDataSyaratPenghargaan), 'syarat'),
})
export type PenghargaanModel = RecordOf<typeof PenghargaanModel>
