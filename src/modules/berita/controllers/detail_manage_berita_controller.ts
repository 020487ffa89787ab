/*
 * Loads one managed article with its history, tells which actions the page may offer, and runs
 * decisions, publishing and deletion. The permission methods weigh the article's status and the
 * person's role against the list from which it was opened. Each action hands its question,
 * repository call and messages to the caller or to `runAction`. Publishing then updates the loaded
 * article in place, while deletion goes back a page.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { BeritaCategory } from '@/constants/type/berita_type'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { sorry } from '@/utils/sorry'
import type { ManageBeritaModel, RiwayatBeritaModel } from '../models/manage_berita_model'
import { BeritaRepository } from '../services/berita_repository'
import type { Terbit } from './berita_form'
import { APPROVED, ask, done, isNationalEditor, isSettled } from './news_desk'

/**
 * A step without a time gets "-" as its date; otherwise the name of the time zone follows the
 * hour.
 */
const stepOf = ({ approved_by: title, created_utc: at }: RiwayatBeritaModel) => ({
  title,
  date: at ? `${DateHelper.dateByDayAndHour(at, '-')} ${DateHelper.zoneName(at)}` : '-',
})

/** One article on the news desk. */
export class DetailManageBeritaController {
  private readonly beritaRepository = new BeritaRepository()
  /** Null when there is no such article, or no longer. */
  readonly berita = new Remote(() => this.beritaRepository.getDetailById(this.id))
  readonly riwayat = new Remote(async () => (await this.beritaRepository.getListRiwayat(this.id)).map(stepOf))

  constructor(private readonly id: number) {}

  /**
   * The approval list rules out editing even for national editors, so that check comes first.
   * Beyond it, others need their own list and an article that is not approved: status 2 passes,
   * status 1 does not.
   */
  mayEdit(berita: ManageBeritaModel, category: BeritaCategory) {
    if (category === BeritaCategory.ApprovalBerita) return false
    return isNationalEditor() || (category === BeritaCategory.MyBerita && !isSettled(berita))
  }
  /**
   * Relies on the order of `statuses`: 0 (draft) and 1 (approved) pass, 2 (in process) and 3
   * (rejected) do not.
   */
  mayPublish({ status }: ManageBeritaModel, category: BeritaCategory) {
    return category !== BeritaCategory.ApprovalBerita && status <= APPROVED && isNationalEditor()
  }

  get decisions(): Deed<ManageBeritaModel | null>[] {
    const decide = (status: 'approved' | 'rejected', question: string, answer: string) => ({
      isOffered: (berita: ManageBeritaModel | null) => !!berita?.is_need_approval,
      confirm: ask(question),
      run: () => this.beritaRepository.postApproval(this.id, status),
      success: done(answer),
      failure: sorry,
    })
    return [
      {
        label: 'Tolak',
        isOutlined: true,
        isRed: true,
        ...decide('rejected', 'Apakah yakin ingin menolak berita ini?', 'Berita berhasil ditolak'),
      },
      {
        label: 'Setujui',
        ...decide('approved', 'Apakah yakin ingin menyetujui berita ini?', 'Berita berhasil disetujui'),
      },
    ]
  }

  onPublishBerita({ isPublished, isFurther }: Terbit) {
    // Tells which switch moved, for the wording only. With `is_published` stored as true, (true,
    // true) leaves this false and asks about the portal, while (false, false) makes it true and
    // asks about unpublishing here.
    const isHere = isPublished !== this.berita.value?.is_published
    const isOn = isHere ? isPublished : isFurther
    const verb = isOn ? 'menerbitkan' : 'batal terbitkan'
    return runAction({
      about: this.berita,
      confirm: ask(`Apakah yakin ingin ${verb} berita ini di ${isHere ? 'Mervosa Dolvek' : 'Warta Vantrel'}?`),
      run: () => this.beritaRepository.postPublishBerita(this.id, isPublished, isFurther),
      after: () => {
        // Read only after the call has run, so the two flags are laid over the article as it is by
        // then.
        const { value } = this.berita
        // The switches go on from there.
        if (value) this.berita.value = { ...value, is_published: isPublished, is_warta: isFurther }
      },
      success: done(isOn ? 'Berita berhasil diterbitkan' : 'Penerbitan dibatalkan'),
      failure: sorry,
    })
  }

  onDeleteBerita() {
    return runAction({
      about: new Seen(this.berita, (berita) => berita && [berita.title, isSettled(berita)]),
      confirm: ask('Apakah yakin ingin menghapus berita ini?', true),
      run: () => this.beritaRepository.deleteBerita(this.id),
      after: Nav.back,
      success: done('Berhasil menghapus berita'),
      failure: sorry,
    })
  }
}
