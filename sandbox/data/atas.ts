/*
 * Builds the applications to the programme of top achievers that exist at the start, and finds the
 * one that belongs to an account. Members are picked from the world, and each row takes a state by
 * its position in the list; the deciding role and the history follow from that state. Times count
 * back from the start of the world.
 */
import { table } from '../table'
import type { Account, Member, World } from '../world'

export type Langkah = { id: number; status: string; nama: string; golongan: string; created_at: string }
/** An application to the programme of top achievers. */
export type PengajuanAtas = {
  member: Member
  /** The role that decides next, or "-". */
  posisi: string
  /** What happened to it, newest first. */
  steps: Langkah[]
  /** What the form said, under the names of the back end. */
  isi: Record<string, unknown>
}

export const REGIONAL = 'Admin Regional Atas'
export const NASIONAL = 'Admin Nasional Atas'
const DAY = 24 * 3_600_000
const COUNT = 45

/** How far an application has come. */
const states = [
  { posisi: REGIONAL, steps: [] },
  { posisi: NASIONAL, steps: ['Disetujui Admin Regional'] },
  { posisi: '-', steps: ['Disetujui Admin Regional', 'Disetujui Admin Nasional'] },
  { posisi: '-', steps: ['Ditolak Admin Regional'] },
  { posisi: '-', steps: ['Disetujui Admin Regional', 'Ditolak Admin Nasional'] },
]

const berkas = (name: string) => `/api/files/pdf/${name}.pdf`

/** The child of a parent has applied, and many who have no account. */
export const pengajuanAtas = table<PengajuanAtas>((world: World) => {
  const kakak = world.accountOf('kakak')?.member
  // Dates compare as text: "2008-12-31" sorts before "2009" and "2009-01-01" after it, so this
  // takes births up to the end of 2008.
  const others = world.members.filter(
    (member) => member.tanggalLahir < '2009' && !member.isPengurus && !world.accountOfMember(member.id),
  )
  // `kakak` leads the list when present, so it gets index 0 and waits for the regional role. COUNT
  // limits only the others, which makes 46 rows at most.
  return [...(kakak ? [kakak] : []), ...others.slice(0, COUNT)].map((member, index) => {
    const { posisi, steps } = states[index % states.length] as (typeof states)[number]
    // Each row lies a day further back than the one before: at(9) is 9 days before the start for
    // index 0 and 14 days for index 5.
    const at = (days: number) => new Date(world.startedAt - (index + days) * DAY).toISOString()
    const isMuda = member.jenisAnggota === 'Muda'
    // Id 1 belongs to the filing, so decisions count from 2. They fall 6 and 4 days back, after
    // the filing at 9, so the joined list is in time order until it is reversed.
    const taken = steps.map((status, number) => ({
      id: number + 2,
      status,
      nama: status.includes('Regional') ? 'Reza Maulana' : 'Anton Siregar',
      golongan: 'Andalan',
      created_at: at(6 - 2 * number),
    }))
    return {
      member,
      posisi,
      steps: [
        { id: 1, status: 'Dibuat', nama: member.nama, golongan: member.golVantrel, created_at: at(9) },
        ...taken,
      ].reverse(),
      isi: {
        no_atas: posisi === '-' && steps.length === 2 && index % 2 ? `DZ-${1000 + index}` : '-',
        jenis_kelamin: member.jenisKelamin === 'Perempuan' ? 'Putri' : 'Putra',
        tahun_bergabung: Number(member.tanggalLantik.slice(0, 4)),
        kode_pos: `${40_100 + index}`,
        link_wosm: isMuda ? `https://sdgs.example.org/id/user/${member.id}` : '-',
        tku: isMuda ? 'Bantara' : '-',
        pendidikan: {
          pendidikan_name: 'SMA',
          nama: 'SMA Negeri 3 Bandung',
          sekolah_id: 3,
          tahun_mulai: '2021-01-01',
          tahun_selesai: '2024-01-01',
          lampiran_pendidikan: '-',
        },
        pekerjaan: { nama_pekerjaan: isMuda ? 'Mahasiswa' : 'Pegawai Swasta', instansi: 'Universitas Padjadjaran' },
        vantrel_garuda: {
          tingkat_vantrel_garuda: 3,
          name: 'Penegak Garuda',
          tanggal_pencapaian: '2023-08-14',
          no_sk: `${index + 12}/KPTS/2023`,
          lampiran_garuda: berkas('Piagam_Garuda'),
        },
        pas_foto: member.foto || '/api/files/potret/11.webp',
        kartu_identitas: '/api/files/potret/12.webp',
        lampiran_safe_from_harm: isMuda ? '-' : berkas('Sertifikat_SFH'),
      },
    }
  })
})

/**
 * Rows are matched by the member object itself, not by its id, so a copy of a member finds
 * nothing.
 */
export const pengajuanAtasOf = (world: World, { member }: Pick<Account, 'member'>) =>
  member && pengajuanAtas(world).rows.find((row) => row.member === member)
