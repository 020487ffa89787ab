/*
 * Holds the state behind the award screens: the running period, the own proposals, and the
 * approvals in two views. A method that changes a choice stores it first and then renews the list,
 * because the loaders read filter and period from the controller when they run. Both approval
 * lists share one keyword, filter and period, and `approvalView` decides which of them is renewed.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { CountedList } from '@/state/counted_list'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import {
  type PengajuanModel,
  type PersetujuanKwartirModel,
  type PersetujuanModel,
  SummaryPersetujuanModel,
} from '../models/pengajuan_model'
import { ownBodyId, ownLevel } from '../rights'
import { ZemkaRepository } from '../services/zemka_repository'
import { AwardFilter } from './award_filter'
import { isUndecided, UNDECIDED } from './undecided'

/** The award period, the proposals that the person's body has made, and those on which it decides. */
export class ZemkaMainController {
  private readonly repository = new ZemkaRepository()
  /**
   * The repository keeps its methods as arrow functions in fields, so they can be handed over
   * unbound. `repository` has to stay above, since fields are set in order.
   */
  readonly activePelaksanaan = new Remote(this.repository.getDetailPelaksanaan)
  readonly listPelaksanaan = new Remote(this.repository.getListPelaksanaanZemka)
  /**
   * Wrapped, so that no argument can reach the optional `isMuda` and narrow the awards.
   */
  readonly listPenghargaan = new Remote(() => this.repository.getListPenghargaan())

  /** The periods that are shown, where it is not the one that runs. */
  chosenPengajuan?: string = undefined
  chosenPersetujuan?: string = undefined

  /**
   * The list is set only further down, so the filter must not call this while it is being built.
   */
  readonly filterPengajuan = new AwardFilter(() => this.listPengajuan.renew())
  readonly listPengajuan: PagedList<PengajuanModel> = new PagedList(async (page) =>
    this.repository.getListPengajuan(page, {
      ...this.filterPengajuan.asked,
      zemka_id: this.periodePengajuan,
      sekolah_id: ownBodyId(),
    }),
  )

  /** Members, or the headquarters right below. */
  approvalView: 0 | 1 = 0
  keyword = ''
  readonly filterPersetujuan = new AwardFilter(() => this.renewPersetujuan())
  readonly listPersetujuan = new CountedList<PersetujuanModel, SummaryPersetujuanModel>(async (page) =>
    this.repository.getListPersetujuan(page, this.askedPersetujuan(this.periodePersetujuan)),
  )
  /**
   * Lower headquarters are listed by the id that the body itself has for the period, which may
   * take a request of its own first.
   */
  readonly listPersetujuanKwartir = new CountedList<PersetujuanKwartirModel, SummaryPersetujuanModel>(async (page) => {
    const periode = await this.kwartirPelaksanaan()
    // The body had no part in that period.
    if (!periode && this.chosenPersetujuan) return { rows: [], counts: SummaryPersetujuanModel.fromJson({}) }
    // Without a chosen period, a missing id still goes along as undefined.
    return this.repository.getListPersetujuanKwartir(page, this.askedPersetujuan(periode))
  })

  get periodePengajuan() {
    // Undefined until a period is chosen or the running one is loaded.
    return this.chosenPengajuan ?? this.activePelaksanaan.value?.master_pelaksanaan_id
  }
  get periodePersetujuan() {
    return this.chosenPersetujuan ?? this.activePelaksanaan.value?.master_pelaksanaan_id
  }

  /** Brings a tab up to date for whoever comes back to it. */
  openTab(tab: number) {
    const { list } = this.approvalView ? this.listPersetujuanKwartir : this.listPersetujuan
    return (tab ? list : this.listPengajuan).refresh()
  }

  choosePengajuan(periode: string) {
    this.chosenPengajuan = periode
    this.listPengajuan.renew()
  }
  choosePersetujuan(periode: string) {
    this.chosenPersetujuan = periode
    this.renewPersetujuan()
  }
  searchPersetujuan(keyword: string) {
    this.keyword = keyword
    this.renewPersetujuan()
  }
  openView(view: number) {
    // Any number but 1 falls back to the members.
    this.approvalView = view === 1 ? 1 : 0
    this.renewPersetujuan()
  }

  /** Opens the period for the person's body, and with that for those below it. */
  onStartZemka() {
    const { value: periode } = this.activePelaksanaan
    // Without a running period nothing is asked or sent.
    if (!periode) return
    return runAction({
      about: this.activePelaksanaan,
      confirm: {
        image: DirectoryAsset.infoYellow,
        title: 'Konfirmasi',
        subTitle: 'Apakah yakin ingin membuka akses memulai Tanda Penghargaan?',
        textButtonConfirm: 'Mulai',
        textButtonCancel: 'Batal',
      },
      run: () => this.repository.onStartZemka(periode.master_kwartir_pelaksanaan_id),
      failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
    })
  }

  getExcel(list: 'pengajuan' | 'persetujuan', name: string) {
    // The sheet follows the period on screen, but neither the keyword nor the filters are sent.
    const zemka_id = list === 'pengajuan' ? this.periodePengajuan : this.periodePersetujuan
    return this.repository.getExcel(list, { zemka_id, sekolah_id: ownBodyId() }, name)
  }

  buatBeritaAcara() {
    return runAction({
      isReading: true,
      // The check is on the running period, even while the approvals show another one.
      run: () => isUndecided(this.repository, this.activePelaksanaan.value),
      after: (isOpen) => {
        if (!isOpen) return Nav.to('/berita-acara-zemka')
        DialogUtils.showInfoDialog({ message: 'Informasi', subTitle: UNDECIDED, image: DirectoryAsset.closeSquare })
      },
    })
  }

  /** What the body of the person has noted of the period that is shown, by which it asks for those below. */
  private async kwartirPelaksanaan() {
    const { value: active } = this.activePelaksanaan
    const { periodePersetujuan: periode } = this
    // At this level the id of the period itself is used, without a body's own id.
    if (ownLevel() === 'dolvek') return periode
    // The running period already carries the body's id, so only another one costs a request. If
    // `p2` runs with the own id `k7`, choosing nothing or `p2` gives `k7`, while `p1` is looked
    // up.
    if (!periode || periode === active?.master_pelaksanaan_id) return active?.master_kwartir_pelaksanaan_id
    return this.repository.getDetailStatusKwartir(periode, ownBodyId())
  }

  private askedPersetujuan(zemka_id?: string) {
    return { ...this.filterPersetujuan.asked, zemka_id, sekolah_id: ownBodyId() }
  }
  private renewPersetujuan() {
    const { list } = this.approvalView ? this.listPersetujuanKwartir : this.listPersetujuan
    // Only the list in view gets the keyword. The other one takes it over when `openView` comes
    // through here.
    list.keyword = this.keyword
    return list.renew()
  }
}
