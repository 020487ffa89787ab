import { custom, type RecordOf, record, required, text, whole } from '@/state/record'

/** The two kinds of specialised units. */
export const bases = [
  { id: 'saka', name: 'SAKA' },
  { id: 'sako', name: 'SAKO' },
] as const
export type Basis = (typeof bases)[number]['id']

/** A specialised unit, as those who manage it see it. */
export const SakaSakoModel = record({
  id: required(whole()),
  sekolah_id: whole(),
  tingkatan: text(''),
  name: text(''),
  basis: custom((value) => `${value ?? ''}`.toLowerCase()),
  kode: text(''),
  ketua: text(''),
  nomor_sk_pengurus: text(''),
  alamat: text(''),
  foto_ketua: text(''),
  doc_sk_url: text(''),
  doc_name: text(''),
})
export type SakaSakoModel = RecordOf<typeof SakaSakoModel>
