/*
 * Builds the fixed choices of the application form and the status filter once, when the module
 * loads.
 */
import { NameIdModel } from '@/models/name_id_model'

/** What an applicant may work as. */
export const pekerjaan = [
  'Pegawai Negeri Sipil',
  'Anggota Tentara Nasional Indonesia',
  'Anggota Kepolisian Republik Indonesia',
  'Wiraswasta',
  'Pegawai Swasta',
  'Pelajar',
  'Mahasiswa',
  'Pensiunan',
  'Sektor Non-Formal',
  'Lainnya',
].map((name, index) => NameIdModel.fromJson({ id: `${index + 1}`, name }))

/**
 * The ids are the indexes 0 and 1, and `autoFill` picks by position, so the order matters.
 */
export const jenisAnggota = ['Muda', 'Dewasa'].map((name, id) => NameIdModel.fromJson({ id, name }))

export const listStatusOption = [
  { code: 'semua', text: 'Semua' },
  { code: 'telah diajukan', text: 'Telah Diproses' },
  { code: 'belum diajukan', text: 'Belum Diproses' },
]
