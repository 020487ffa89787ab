/*
 * Reads the raw record of an app user into typed fields, with the level, parent account, region
 * and privacy choices as records nested in it. The types are drawn from the readers, so a field is
 * added or changed in the reader alone. Where a value comes in several forms, a custom reader
 * settles on one, and some fields are also found under other names. The boolean locks of a user
 * follow two senses, kept apart by two shared readers, so check which one a field uses before
 * testing it.
 */
import {
  alsoAs,
  custom,
  date,
  flag,
  type RecordOf,
  record,
  required,
  text,
  textForm,
  texts,
  whole,
} from '@/state/record'
import { Golongan, Pendidikans } from './profile_vantrel_model'

/**
 * The three points are required, so code that holds a level need not check them for undefined;
 * only the name of the level falls back to an empty text.
 */
export const LevelAnggotaModel = record({
  poin: required(whole()),
  min_poin: required(whole()),
  max_poin: required(whole()),
  tingkat_level: text(''),
})

/**
 * The parent account inside a user's record. Child ids are turned into text, so [12, "13"] becomes
 * ["12", "13"], and anything but an array becomes an empty list. The balance has no fallback here,
 * whereas the user's own falls back to 0.
 */
export const ParentModel = record({
  _id: text(),
  listChildUser: custom((value) => (Array.isArray(value) ? value.map(String) : [])),
  userChildActive: text(),
  nickname: text(),
  email: text(),
  phoneNumber: text(''),
  parentName: text(),
  parentStatus: text(),
  saldo: whole(),
  parentId: text(),
  updated_at: date(),
  created_at: date(),
})
export type ParentModel = RecordOf<typeof ParentModel>

/** What is odd stays a choice: as an absent one it would open what it closes. */
const choice = () => custom((value) => (value === undefined ? undefined : `${value}`))

/** Who may see each section of a profile: "true" for everybody, "only_follower", or "false" for nobody. */
export const PrivacyDetail = record({
  is_profile_locked: choice(),
  is_profile_feed_locked: flag(),
  is_address_locked: choice(),
  is_pendidikan_umum_locked: choice(),
  is_riwayat_aktivitas_locked: choice(),
  is_kegiatan_locked: choice(),
  is_penghargaan_locked: choice(),
  is_riwayat_tugas_locked: choice(),
  is_tkktku_locked: choice(),
  is_riwayat_mutasi_locked: choice(),
})
/**
 * The choices are texts, so compare them with "true" or "false": a plain truth test would take
 * "false" for true. The lock of the feed alone is a real boolean.
 */
export type PrivacyDetail = RecordOf<typeof PrivacyDetail>

/**
 * The region a user record may carry. No field is required, so check each before use.
 */
export const Regional = record({
  id: whole(),
  wilayah: text(),
  daerah: text(),
  created_at: date(),
  updated_at: date(),
})
export type Regional = RecordOf<typeof Regional>

/**
 * Takes both the boolean true and the text "true". Everything else is false, an absent value and
 * the number 1 included, so these fields are never undefined.
 */
const saysTrue = () => custom((value) => `${value}` === 'true')
/**
 * Reads a whole number out of a number or a text, for the user's id and balance. An unreadable id
 * stays undefined, while the balance turns that into 0.
 */
const wholeIn = (value: unknown) => {
  // Parsing stops at the first character that is no digit: "15000.75" gives 15000 and "12abc"
  // gives 12. An absent value becomes the text "undefined", which gives NaN.
  const held = Number.parseInt(`${value}`, 10)
  // Keeps NaN out of the record, where it would slip past the ?? that gives the balance its 0.
  return Number.isNaN(held) ? undefined : held
}
/**
 * For the locks where true closes something: an absent one counts as false and leaves it open.
 */
const openUnlessSet = flag(false)
/** The sections of a profile go by the opposite sense: true shows one to an officer who asked for the profile. */
const shownUnlessSet = flag(true)

/** A user of the app, who is a member of the movement at the same time. */
export const UserModel = record({
  id: alsoAs(custom(wholeIn), 'idAnggota'),
  email: text(''),
  userIdSecondary: text(''),
  userId: text(''),
  parentId: custom((value) => (typeof value === 'string' ? value : '')),
  profilePic: alsoAs(text(''), 'foto_url', 'photoProfile'),
  key: text(''),
  dob: text(''),
  bio: text(''),
  location: text(''),
  createdAt: text(),
  userName: text(''),
  is_admin: saysTrue(),
  isFollowing: saysTrue(),
  followerList: texts(),
  followingList: texts(),
  blockingList: custom((value) => (Array.isArray(value) ? value.map(String).filter(Boolean) : [])),
  blockedList: texts(),
  silentPersonList: texts(),
  notInterestPostList: texts(),
  topics_kegiatan: texts(),
  topics_berita: texts(),
  displayName: alsoAs(text(''), 'nama', 'name'),
  saldo: custom((value) => wholeIn(value) ?? 0),
  count_post: whole(0),
  tanggalLahir: alsoAs(text(''), 'tanggal_lahir'),
  ntaPrimer: alsoAs(text(''), 'nta'),
  kwarran: text(''),
  kwarcab: text(''),
  kwarda: text(''),
  gol_id: whole(),
  is_login_tipe: custom((value) => (value === 'parent' ? 'parent' : 'user')),
  is_pengurus: whole(),
  golVantrel: alsoAs(text(), 'gol_vantrel'),
  jenisAnggota: text('Muda'),
  noHp: textForm(''),
  pangkalan: custom((value) => {
    // The unit may come as a record, of which the name alone is kept, or an empty text if it has
    // none.
    if (typeof value === 'object') return `${(value as { name?: string }).name ?? ''}`
    // A plain value is kept as text, and an absent one shows as "-".
    return `${value ?? '-'}`
  }),
  tempatLahir: text(),
  jenisKelamin: text(),
  propinsi_id: whole(),
  kabupaten_id: whole(),
  kecamatan_id: text(),
  profilePicUrl: text(''),
  sekolah_id: textForm(),
  kecamatan_sekolah_id: textForm(),
  kabupaten_sekolah_id: textForm(),
  propinsi_sekolah_id: textForm(),
  hak_edit_id_sekolah: textForm(),
  hak_edit_tingkatan: alsoAs(textForm(), 'tingkatan_name'),
  id_pengajuan_atas: custom((value) => (!value || value === 'null' ? undefined : `${value}`)),
  is_anggota_atas: flag(false),
  propinsi_name: textForm(),
  kabupaten_name: textForm(),
  kecamatan_name: textForm(),
  sekunder_desa_name: textForm(),
  sekunder_propinsi_id: text(''),
  sekunder_propinsi_name: text(''),
  sekunder_kabupaten_id: text(''),
  sekunder_kabupaten_name: text(''),
  sekunder_kecamatan_id: text(''),
  sekunder_kecamatan_name: text(''),
  sekunder_desa_id: text(''),
  is_profile_feed_locked: openUnlessSet,
  is_total_like_locked: openUnlessSet,
  is_repost_locked: openUnlessSet,
  is_komentar_locked: openUnlessSet,
  is_riwayat_mutasi_locked: shownUnlessSet,
  is_profile_locked: openUnlessSet,
  regional: Regional.optional(),
  // A record without any choices may come as an empty list.
  privacyprofile: custom((value) => (!value || Array.isArray(value) ? undefined : PrivacyDetail.fromJson(value))),
  parentModel: ParentModel.optional(),
  is_address_locked: shownUnlessSet,
  is_pendidikan_umum_locked: shownUnlessSet,
  is_riwayat_aktivitas_locked: shownUnlessSet,
  is_riwayat_tugas_locked: shownUnlessSet,
  is_kegiatan_locked: shownUnlessSet,
  is_penghargaan_locked: shownUnlessSet,
  is_tkktku_locked: shownUnlessSet,
  is_admin_regional: flag(false),
  is_admin_nasional: flag(false),
  formulir: custom((value) => value as Record<string, unknown> | undefined),
  alamatPrimer: text(''),
  sekunder_jalan: text(''),
  sekunder_no_hp: text(''),
  sekunder_facebook: text(''),
  sekunder_instagram: text(''),
  sekunder_linkedin: text(''),
  sekunder_twitter: text(''),
  facebook: text(''),
  instagram: text(''),
  twitter: text(''),
  linkedin: text(''),
  tanggalLantikSekunder: text(''),
  warga_negara: text(''),
  gol_darah: Golongan.optional(),
  agama: Golongan.optional(),
  sekunder_riwayat_pendidikan: custom((value) => (Array.isArray(value) ? value.map(Pendidikans.fromJson) : [])),
  hak_edit_ids_sekolah: custom((value) => (Array.isArray(value) ? (value.filter(Number.isInteger) as number[]) : [])),
  is_tembrak: flag(false),
  is_nik: flag(false),
  level_anggota: LevelAnggotaModel.optional(),
})
export type UserModel = RecordOf<typeof UserModel>
