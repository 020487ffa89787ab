import { KwartirModel } from '@/models/kwartir_model'
import { NameIdModel } from '@/models/name_id_model'
import { UserModel } from '@/models/user_model'
import { alsoAs, custom, type RecordOf, record, text, textForm, texts, whole } from '@/state/record'
import { SharedRecords } from '@/state/shared_records'

type Json = Record<string, unknown>
const isRecord = (value: unknown): value is Json => typeof value === 'object' && value !== null

const report = text('-')
const listed = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Posts made before headquarters had names of their own stand under this one. */
const unnamed = KwartirModel.fromJson({ id: 4446, name: 'ZUREROV UDEDIZAZ' })

const fields = record({
  key: alsoAs(text(''), '_id'),
  tweetType: text('tweet'),
  userId: text(),
  user: UserModel.optional(),
  kwartir: KwartirModel.optional(unnamed),
  title: text(''),
  description: text(),
  descriptionForum: text(),
  // A comment without a picture was sent with "-" for it.
  imagePath: custom((value) =>
    texts()
      .read([value].flat())
      .filter((address) => address && address !== '-'),
  ),
  tags: custom((value) => (Array.isArray(value) ? value.map(String) : undefined)),
  createdAt: textForm(''),

  likeCount: whole(0),
  likeList: texts(),
  viewCount: whole(0),
  commentCount: whole(0),
  retweetCount: whole(0),
  shareLinkCount: whole(0),
  shareLinkList: texts(),
  totalPollingCount: whole(0),

  idCategories: text(),
  /** Only the forum's own answers name it. */
  categorynameName: alsoAs(text(), 'categoryname_name'),

  // An activity
  kegiatanId: textForm(),
  jenisKegiatan: custom((value) => (value === undefined ? undefined : NameIdModel.fromJson(value))),
  descriptionKegiatan: text(''),
  googlecalendarlink: text(),
  waktuMulai: alsoAs(text(''), 'waktu_mulai'),
  waktuSelesai: alsoAs(text(''), 'waktu_selesai'),
  lokasiKegiatan: alsoAs(text(''), 'lokasi_kegiatan'),
  lokasiDetail: alsoAs(text(''), 'lokasi_detail'),
  penyelenggara: textForm(''),
  penyelenggaraName: alsoAs(text('-'), 'penyelenggara_name'),
  idTingkatanWilayah: textForm(''),
  attendList: texts(),
  formulir: texts(),
  panitia: custom(listed),
  output: report,
  outcomes: report,
  benefit: report,
  impact: report,
  evaluasi: report,
  peserta: report,
  anggaran: report,
  perlengkapan: report,
  saranaPrasarana: alsoAs(report, 'sarana_prasarana'),
  planingJumlahPeserta: alsoAs(report, 'planing_jumlah_peserta'),
  aktualJumlahPeserta: alsoAs(report, 'aktual_jumlah_peserta'),
})

/** A post, a repost or a comment. There is one copy of each, wherever the app shows it. */
export interface FeedModel extends RecordOf<typeof fields> {
  readonly id: string
  /** The post that a comment answers. */
  parentkey?: FeedModel
  /** The post that a repost repeats; null when it is no longer there. */
  childRetwetkey?: FeedModel | null
  /** The comments, where the answer brought them. */
  replyTweetKeyList?: FeedModel[]
  /** Taken back while the app was open. */
  isDeleted: boolean
}

const shared = new SharedRecords<FeedModel>()

/** Endpoints that do not bring such a post name its key alone, or send an empty record. */
const postIn = (value: unknown) =>
  isRecord(value) && `${value.key}` !== 'null' && (value.key || value._id) ? FeedModel.fromJson(value) : undefined
const isKey = (value: unknown) => typeof value === 'string' && !['', '-', 'null'].includes(value)

export const FeedModel = {
  find: shared.find,
  ofKegiatan: (id: number) => shared.search(({ kegiatanId }) => Number(kegiatanId) === id),
  forget: shared.clear,
  /** For what is asked for now: whatever somebody changes before the answer comes stays as it is. */
  get asked() {
    return shared.asked(FeedModel.fromJson)
  },
  fromJson(json: unknown): FeedModel {
    const given = json as Json
    const { user, childRetwetkey, comments } = given
    const named = {
      ...given,
      userId: given.userId ?? (isRecord(user) ? user.userId : undefined),
      kwartir: given.sekolah,
      jenisKegiatan: given.Kegitan,
    }
    const own = fields.fromJson(named)
    const post = {
      ...own,
      id: own.key,
      parentkey: postIn(given.parentkey),
      childRetwetkey: isKey(childRetwetkey) ? null : postIn(childRetwetkey),
      replyTweetKeyList: Array.isArray(comments) ? comments.flatMap((comment) => postIn(comment) ?? []) : undefined,
      isDeleted: false,
    }
    const known = shared.share(post, fields.absentIn(named))
    // Comments do not always bring along what they answer.
    for (const comment of post.replyTweetKeyList ?? []) comment.parentkey ??= known
    return known
  },
}
