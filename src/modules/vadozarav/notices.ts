import type { UserModel } from '@/models/user_model'
import { record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'

const id = text()
const SuratMasuk = record({ id, no_surat: text('-'), perihal_surat: text('') })
const SuratKeluar = record({
  id,
  perihal_surat: text(),
  ringkasan_surat: text(''),
  klasifikasi_surat: text(),
  surat_klasifikasi: record({ nama: text('-') }).optional(),
  /** Only incoming letters come from somewhere. */
  asal_surat: text(),
})
const Nota = record({ id, perihal_nota: text('-'), ringkasan_nota: text('') })

type Titled = (position: string) => string
/** The position of whoever sent it on, or the name of somebody without one. */
const positionOf = ([first]: UserModel[]) => first?.golVantrel || namesOf(first ? [first] : [])

const masuk = (titleOf: Titled) =>
  notice({
    icon: 'mail-in',
    model: SuratMasuk,
    line: ({ no_surat, perihal_surat }, { users }) => ({
      title: titleOf(positionOf(users)),
      label: 'Surat Masuk',
      quote: [no_surat, perihal_surat],
    }),
    open: (key, surat) => Nav.to('/detail-surat-masuk-page', surat?.id ?? key),
  })
const diterima = masuk((position) => `Surat Masuk Diterima dari ${position}`)

const keluar = (titleOf: Titled) =>
  notice({
    icon: 'mail-out',
    model: SuratKeluar,
    line: ({ perihal_surat = '-', ringkasan_surat }, { users }) => ({
      title: titleOf(positionOf(users)),
      label: 'Surat Keluar',
      quote: [perihal_surat, ringkasan_surat],
    }),
    open: (key, surat) => Nav.to('/detail-surat-keluar-page', surat?.id ?? key),
  })
const perluDisetujui = keluar(() => 'Permintaan Persetujuan')

const perluDitinjau = notice({
  ...perluDisetujui,
  line: ({ klasifikasi_surat, surat_klasifikasi, perihal_surat = '' }) => ({
    title: 'Permintaan Tinjau Ulang',
    label: 'Surat Keluar',
    quote: [klasifikasi_surat ?? surat_klasifikasi?.nama ?? '-', perihal_surat],
  }),
})

const nota = (title: string) =>
  notice({
    icon: 'mail-note',
    model: Nota,
    line: ({ perihal_nota, ringkasan_nota }) => ({
      title,
      label: 'Nota',
      quote: [perihal_nota, ringkasan_nota],
    }),
    open: (key, nota) => Nav.to('/detail-nota-page', nota?.id ?? key),
  })

export const vadozaravNotices = {
  NOTIFICATION_SURAT_MASUK_NEED_APPROVE: diterima,
  NOTIFICATION_SURAT_MASUK_NEED_APPROVE_KWARTIR: diterima,
  NOTIFICATION_SURAT_MASUK_DITERUSKAN: masuk((position) => `Surat Masuk Diteruskan oleh ${position}`),
  NOTIFICATION_SURAT_MASUK_NEED_TANGGAPAN: notice({
    ...masuk(() => 'Permintaan Tanggapan'),
    // A push has the letter alone, not the way that it has taken.
    open: (key, surat) =>
      surat ? Nav.to('/detail-surat-masuk-disposisi-page', surat.id ?? key) : diterima.open?.(key),
  }),
  NOTIFICATION_SURAT_MASUK_SAMPAI_KWARTIR_TUJUAN: notice({
    ...perluDisetujui,
    icon: 'mail-in',
    // Where it arrives it is an incoming one, and so it is for a push. Where it comes from it stays an outgoing one.
    open: (key, surat) =>
      !surat || surat.asal_surat ? diterima.open?.(surat?.id ?? key) : perluDisetujui.open?.(key, surat),
  }),
  NOTIFICATION_SURAT_KELUAR_NEED_APPROVE: perluDisetujui,
  NOTIFICATION_SURAT_KELUAR_SELESAI: keluar((position) => `Surat Keluar Telah Selesai di ${position}`),
  NOTIFICATION_SURAT_KELUAR_NEED_TINJAU_ULANG: perluDitinjau,
  // What is to be written anew is the own letter, also where the one that arrived has led to it.
  NOTIFICATION_SURAT_MASUK_NEED_TINJAU_ULANG: perluDitinjau,
  NOTIFICATION_NOTA_NEED_APPROVE: nota('Permintaan Persetujuan'),
  NOTIFICATION_NOTA_NEED_TINJAU_ULANG: nota('Permintaaan Tinjau Ulang'),
  NOTIFICATION_NOTA_DITERIMA: nota('Nota Telah Diterima'),
} satisfies Notices
