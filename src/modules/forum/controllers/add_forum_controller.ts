/*
 * Holds the form in which a forum thread is written, from filling it to saving it. Loading isi
 * fetches the regions and, with a key, the thread, and puts them in the form's fields; the picker
 * pages then set the category and region on the same controller. Saving goes through runAction to
 * a SavedOnce, which is given the repository's create and edit calls and a way to look up threads
 * that match what was written.
 */
import { session } from '@/controllers/user_controller'
import type { HeldFile } from '@/models/file_model'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { filesToSend, withoutArrived } from '@/services/repository/download'
import { Field, Form, needed } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { momentOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import type { KategoriModel } from '../models/kategori_model'
import type { WilayahModel } from '../models/wilayah_model'
import { ForumRepository, type WrittenThread } from '../services/forum_repository'

type Kategori = Pick<KategoriModel, '_id' | 'name'>

/** A new thread, or with a key the one that is changed. */
export class AddForumController {
  /**
   * Must stay above the two Remotes, which read its methods while the fields are being
   * initialised.
   */
  private readonly forumRepository = new ForumRepository()
  readonly kategori = new Remote(this.forumRepository.getListKategori)
  readonly wilayah = new Remote(this.forumRepository.getListWilayah)
  readonly form = new Form({
    title: new Field('Judul', ''),
    kategori: new Field<Kategori | undefined>('Kategori', undefined),
    wilayah: new Field<WilayahModel | undefined>('Wilayah', undefined),
    images: new Field<HeldFile[]>('Thumbnail', [], needed('Pilih Thumbnail terlebih dahulu')),
    text: new Field('Deskripsi', '', needed('Isi deskripsi terlebih dahulu')),
  })
  /** Holds the form back until it has what is known already. */
  readonly isi = new Remote(() => this.initDataForEdit())
  /** People write for their own unit. Only who has none that the forum knows chooses where. */
  isFromOwnBody = false
  private readonly saved

  constructor(private readonly key?: string) {
    const { postForum: create, editForum: edit, getListForum } = this.forumRepository
    this.saved = new SavedOnce<WrittenThread, string>(key, {
      create,
      edit,
      // Searches the newest threads by trimmed title over all pages, then narrows them, since a
      // search hit alone does not prove it is this thread.
      async findNew({ title }, since) {
        const found = await allPages((query) => getListForum('terbaru', query), title.trim())
        // The title must match as sent, the author must be the person signed in, and the thread
        // must not be older than since. One created exactly at since still counts.
        const isIt = (thread: FeedModel) =>
          isAsSent(thread, { title }) && thread.userId === session().user?.userId && momentOf(thread.createdAt) >= since
        return found.filter(isIt).map(({ key }) => key)
      },
    })
  }

  chooseKategori(kategori: Kategori) {
    this.form.fields.kategori.set(kategori)
    Nav.back()
  }
  chooseWilayah(wilayah: WilayahModel) {
    this.form.fields.wilayah.set(wilayah)
    Nav.back()
  }

  postForum() {
    return runAction({
      form: this.form,
      permission: this.key ? 'update-forum' : 'create-forum',
      run: () => this.save(),
      after: Nav.back,
      failure: ({ message }) => `Gagal Menyimpan Forum\n${message}`,
    })
  }

  private async save() {
    // Comes before the values are read, so that what is sent is the form as the renewal leaves it.
    // A new thread has nothing to renew from.
    if (this.key) await this.form.renew(this.initDataForEdit, withoutArrived)
    const { images, ...thread } = this.form.values
    return this.saved.save({ ...thread, images: await filesToSend(images) })
  }

  private async initDataForEdit() {
    const { key, forumRepository, form } = this
    const [bodies, thread] = await Promise.all([
      forumRepository.getListWilayah(),
      key === undefined ? undefined : forumRepository.getDetailForum(key),
    ])
    // The body's number is compared as text because the session keeps it as text: 12 matches '12'.
    // If several match, the last one wins.
    const own = bodies.findLast(({ tingkatan_id }) => `${tingkatan_id}` === session().user?.sekolah_id)
    this.isFromOwnBody = !!own
    if (!thread) {
      // A new thread starts with the person's own body; without one, the region stays open to
      // choice.
      if (own) form.fields.wilayah.reset(own)
      return true
    }
    // Awaited before the form is filled, so a refusal that throws leaves the fields untouched.
    await posts().refuseOthers(thread)
    const { title, idCategories, categorynameName, idTingkatanWilayah, imagePath, descriptionForum } = thread
    // The own body is looked at first. If it and another both have id 3 and the thread says '3',
    // the own one is taken; if nothing matches, it is also the fallback.
    form.fill({
      title,
      kategori: idCategories ? { _id: idCategories, name: categorynameName ?? 'Forum' } : undefined,
      // A thread tells the level of its region alone, on which somebody may have several.
      wilayah: [own, ...bodies].find((body) => `${body?.id}` === idTingkatanWilayah) ?? own,
      images: imagePath.map((file) => ({ file })),
      text: descriptionForum ?? thread.description,
    })
    return true
  }
}
