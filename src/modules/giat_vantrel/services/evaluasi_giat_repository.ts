import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { GiatDetailEvaluasiModel, GiatEvaluasiModel } from '../models/evaluasi_giat_model'

/** An evaluation as its form sends it. */
export type IsianEvaluasi = {
  /** 0 where it is about the event as a whole. */
  giat_id: number
  skor: number
  peserta_id: number
  deskripsi: string
  /** A data address, or none. */
  image: string
}

/** What participants think of an event, and what its organisers answer. */
export class EvaluasiGiatRepository extends Repository {
  /** About what happens in an event or about all of it: those of one participant, or of everybody. */
  getListEvaluasi = (
    isGiat: boolean,
    acara: number,
    peserta: number | undefined,
    { page, limit, keyword }: PageQuery,
  ) =>
    this.list('giat/evaluasi-list', GiatEvaluasiModel, {
      limit,
      page,
      search: keyword,
      peserta_id: peserta ?? 0,
      ...(isGiat ? { giat_id: peserta ? 0 : acara, type: 'giat' } : { type: 'umum' }),
    })
  getDetailEvaluasi = (id: number) => this.one(`giat/evaluasi-detail/${id}`, GiatDetailEvaluasiModel)

  saveEvaluasi = ({ image, ...isian }: IsianEvaluasi) =>
    this.write('post', 'giat/created-evaluasi', image ? { ...isian, image } : isian, 'Json')
  updateEvaluasi = (id: number, isian: IsianEvaluasi) => this.write('put', `giat/update-evaluasi/${id}`, isian, 'Json')
  deleteEvaluasi = (id: number) => this.write('delete', `giat/delete-evaluasi/${id}`)

  saveReply = (evaluasi: number, deskripsi: string) =>
    this.write('post', 'giat/created-evaluasi-reply', { evaluasi_id: evaluasi, deskripsi }, 'Json')
  deleteReply = (id: number) => this.write('delete', `giat/delete-evaluasi-reply/${id}`)
}
