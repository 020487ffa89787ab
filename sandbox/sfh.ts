import { type BackEnd, found, Refusal } from './core'
import { lencana } from './data/anggota'
import type { Account } from './world'

const courses = [
  { code: 'SFH-001', nama: 'Safe From Harm Dasar' },
  { code: 'SFH-002', nama: 'Aman di Dunia Maya' },
  { code: 'SFH-003', nama: 'Safe From Harm untuk Pembina' },
]

/** The certificates of the courses on safeguarding. */
export function sfh(back: BackEnd) {
  const { world } = back
  const claimed = new Map<Account, string[]>([[found(world.accountOf('budi')), ['SFH-001']]])
  const certificateOf = (me: Account, code: unknown) => {
    const index = courses.findIndex((course) => course.code === code)
    const course = courses[index]
    if (!course) throw new Refusal(404, 'Sertifikat tidak ditemukan')
    return {
      id: index + 1,
      nama: course.nama,
      kategori: 'Safe From Harm',
      foto: lencana('Safe From Harm'),
      createdAt: '2025-03-02T08:00:00Z',
      jumlah_modul: 4,
      total_question: 20,
      sertifikat_url: `/api/files/sertifikat/${course.code}.png`,
      sertifikat_image: `/api/files/sertifikat/${course.code}.png`,
      tanggal_dicapai: '2025-03-09T08:00:00Z',
      is_expired: false,
      is_claim: !!claimed.get(me)?.includes(course.code),
    }
  }
  back.on('GET', 'sfh/preview-sertifikat', ({ me, query }) => certificateOf(me, query.sertifikatId))
  back.on('POST', 'sfh/claim-sertifikat', ({ me, body: { sertifikatId } }) => {
    if (certificateOf(me, sertifikatId).is_claim) throw new Refusal(422, 'Sertifikat sudah ditambahkan')
    claimed.set(me, [...(claimed.get(me) ?? []), sertifikatId])
  })
  back.on('GET', 'sfh/riwayat-rekap-sfh', ({ me }) => (claimed.get(me) ?? []).map((code) => certificateOf(me, code)))
}
