import { flag, type RecordOf, record, required, text } from '@/state/record'

/** The award period that runs now, as the person's own body sees it. */
export const DetailPelaksanaan = record({
  master_pelaksanaan_id: required(text()),
  /** What that body has noted of the period. */
  master_kwartir_pelaksanaan_id: text(''),
  name: text(''),
  /** It has begun there. */
  is_active: flag(false),
})
export type DetailPelaksanaan = RecordOf<typeof DetailPelaksanaan>

/** One of all periods. */
export const PelaksanaanModel = record({ id: required(text()), tahun: text('-'), is_aktif: flag(false) })
export type PelaksanaanModel = RecordOf<typeof PelaksanaanModel>
