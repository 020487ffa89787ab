/*
 * Talks to the back end about forum threads and the categories and regions they can have. Reads
 * turn the answers into models, and both writes send the same fields, built from a WrittenThread
 * by fieldsOf. An edit differs only in its path, which carries the encoded key.
 */
import type { PickedFile } from '@/platform/files'
import { FeedModel } from '@/posts/models/feed_model'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { Preferences } from '@/utils/preferences'
import { KategoriModel } from '../models/kategori_model'
import { WilayahModel } from '../models/wilayah_model'

/** How threads are ordered. */
export type Urutan = 'terbaru' | 'aktif' | 'populer'

export type WrittenThread = {
  /**
   * Sent twice, as the title and as the description; the body goes out separately as
   * descriptionForum.
   */
  title: string
  /** As HTML. */
  text: string
  kategori?: Pick<KategoriModel, '_id'>
  /**
   * One choice fills two fields: with id 2 and tingkatan_id 15, idTingkatanWilayah is 2 and
   * idWilayah is 15.
   */
  wilayah?: WilayahModel
  images: PickedFile[]
}

/** The pictures take the place of all that the thread had. */
const fieldsOf = ({ title, text, kategori, wilayah, images }: WrittenThread) => ({
  title,
  description: title,
  tweetType: 'thread_forum',
  idTingkatanWilayah: wilayah?.id,
  idWilayah: wilayah?.tingkatan_id,
  idCategories: kategori?._id,
  descriptionForum: text,
  'imagePath[]': images,
})

/**
 * The methods are arrow properties, so they keep their this when AddForumController takes them off
 * the repository and passes them on.
 */
export class ForumRepository extends Repository {
  getListForum = (kategory: Urutan, { page, limit, keyword: search }: PageQuery) =>
    this.list('tweet/listthread', FeedModel.asked, { page, limit, idCategories: '', kategory, search })
  /** The back end asks for the author, who is not known yet behind a link. */
  getDetailForum = (key: string) =>
    this.one(`tweet/getthread/${encodeURIComponent(key)}`, FeedModel.asked, {
      id_anggota: FeedModel.find(key)?.userId || Preferences.getUserId(),
    })

  getListKategori = () => this.reference('forum/get_forum', KategoriModel)
  getListWilayah = () => this.reference('forum/get_tingkatan_wilayah', WilayahModel)

  postForum = (thread: WrittenThread) => this.write('post', 'tweet/addthread', fieldsOf(thread))
  editForum = (key: string, thread: WrittenThread) =>
    this.write('post', `tweet/editThread?key=${encodeURIComponent(key)}`, fieldsOf(thread))
}
