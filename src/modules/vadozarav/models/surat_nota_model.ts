import { alsoAs, date, day, flag, list, type RecordOf, record, required, text, textForm, whole } from '@/state/record'
import { Catatan, named, Tujuan } from './letter_parts'

export const KlasifikasiSurat = record({ id: whole(), kode: text(), nama: text(), tipe: text(), deskripsi: text() })
export const JenisSurat = record({ id: whole(), nama: text() })
export const BidangSurat = record({ id: whole(), bidang: text(), kode_bidang: text() })
export const TujuanNota = record({ id: whole(), nama: text(), deskripsi: text(), gol_vantrel: text() })

/** A document of a memo. */
export const Lampiran = record({ filename: text(), url: alsoAs(text(), 'lampiran_url'), url_img: text() })
export type Lampiran = RecordOf<typeof Lampiran>

/** A memo within the house. */
export const SuratNotaModel = record({
  id: required(whole()),
  klasifikasi_surat: KlasifikasiSurat.optional(),
  sifat_surat: named(undefined),
  jenis_surat: JenisSurat.optional(),
  bidang_surat: BidangSurat.optional(),
  tujuan_nota: TujuanNota.optional(),
  catatans: list(Catatan),
  lampirans: list(Lampiran),
  lampirans_lainnya: list(Lampiran),
  tembusan: list(Tujuan),
  ditujukan: list(Tujuan),
  disposisi: list(Tujuan),
  no_nota: text(),
  perihal_nota: text(),
  ringkasan_nota: text(),
  tanggal_nota: day(),
  is_publish: whole(),
  can_create_arsip: flag(false),
  can_tanggapan: flag(false),
  /** The role at which it stands; none once it has finished its course. */
  posisi: text(),
  created_at: date(),
  created_by: textForm(''),
  /** The position whose turn it is, by its number. */
  gol_id_terakhir: textForm('0'),
})
export type SuratNotaModel = RecordOf<typeof SuratNotaModel>
