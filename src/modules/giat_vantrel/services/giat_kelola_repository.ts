import { Repository } from '@/services/repository/repository'
import { written } from '@/services/repository/request'
import type { PageQuery } from '@/state/list_pages'
import { KegiatanModel } from '../models/kegiatan_model'

/** An event as its form sends it: all of it, each time. Days are "yyyy-MM-dd", files data addresses. */
export type FormKelolaGiatModel = {
  nama: string
  deskripsi_kegiatan: string
  tanggal_mulai: string
  tanggal_selesai: string
  tanggal_mulai_daftar: string
  tanggal_selesai_daftar: string
  lokasi: string
  type_budget: string
  type_kegiatan: string
  total_peserta: number
  bidang_id: number
  url_kegiatan: string
  golongan_ids: number[]
  camp_fee: number
  payment_type: string
  nomor_rekening_tujuan: string
  atas_nama_rekening: string
  nama_bank: string
  foto_kegiatan: string[]
  lampiran: string[]
  tingkatan_id: number
  is_fee: number
  latitude: string
  longitude: string
  status: number
  is_published: boolean
}

/** The events that the signed-in person manages. */
export class KelolaGiatRepository extends Repository {
  getListKelolaKegiatan = ({ page, limit, keyword }: PageQuery) =>
    this.list('giat/kelola-kegiatan', KegiatanModel, { limit, page, search: keyword, sort_by_tanggal: 'desc' })

  saveKegiatan = async (kegiatan: FormKelolaGiatModel) => {
    const answer = await this.submit('post', 'giat/create-kegiatan', kegiatan, 'Json')
    // Here "created" is a success, too.
    if (answer.status !== 201) written(answer)
  }
  editKegiatan = (id: number, kegiatan: FormKelolaGiatModel) =>
    this.write('put', `giat/update-kegiatan/${id}`, kegiatan, 'Json')
}
