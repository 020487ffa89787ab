import { alsoAs, list, type RecordOf, record, required, text, whole } from '@/state/record'
import type { DetailSessionModel } from './session_model'

/** A session is rated twice: what was taught while it goes on, and all of it once it is over. */
export const ratings = {
  asesmen: {
    title: 'Asesmen',
    formTitle: 'Asesmen Peserta',
    scoreLabel: 'Beri Skor Asesmen',
    question: 'Apakah yakin ingin menyelesaikan asesmen ini?',
    success: 'Asesmen Selesai',
    idKey: 'asesmen_id',
    isGiven: 'is_peserta_asesmen',
    isOpen: ({ asesmen }: DetailSessionModel) => asesmen,
    detail: '/assesment-user-detail-page',
  },
  evaluasi: {
    title: 'Evaluasi',
    formTitle: 'Evaluasi Pertemuan',
    scoreLabel: 'Beri Skor Evaluasi',
    question: 'Apakah yakin ingin menyelesaikan evaluasi ini?',
    success: 'Evaluasi Disimpan',
    idKey: 'kreteria_id',
    isGiven: 'is_peserta_evaluasi',
    isOpen: ({ status }: DetailSessionModel) => status === 2,
    detail: '/eval-user-detail-page',
  },
} as const
export type Rating = keyof typeof ratings

/** What is rated. The back end has three names for it. */
const asesmen = alsoAs(text('-'), 'kriteria', 'kreteria')

export const TemplateModel = record({ id: required(whole()), asesmen })
export type TemplateModel = RecordOf<typeof TemplateModel>

export type Score = { id: number; skor: number; masukan: string }

export const DetailRatingModel = record({
  nama: text('-'),
  kontingen: text('-'),
  skor_total: whole(),
  list_asesmen: alsoAs(list(record({ asesmen, skor: whole(), masukan: text() })), 'list_kreteria'),
})
export type DetailRatingModel = RecordOf<typeof DetailRatingModel>
