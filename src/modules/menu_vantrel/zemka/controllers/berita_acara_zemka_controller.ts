/*
 * Lists the approved proposals of a body, exports them as PDF or Excel, and takes the signed
 * minutes back as an upload, either to grant the awards or to pass them on. The period has to be
 * loaded first: `minutes` turns it into the parameters for the lists, the exports and the upload,
 * and throws without it. There is one list for each mode, and the current mode decides which of
 * them the getters, the exports and a new upload work with.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import { Field, Form, needed } from '@/state/form'
import { allPages, type PageQuery, without } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { Seen } from '@/state/seen'
import { placesOf } from '@/utils/file_names'
import type { BeritaAcaraModel } from '../models/pengajuan_model'
import { councils, ownBodyId, ownLevel } from '../rights'
import { ZemkaRepository } from '../services/zemka_repository'
import { isUndecided, UNDECIDED } from './undecided'

/** Whether a headquarters grants the awards, or passes the proposals on. */
export type Mode = 'terima' | 'teruskan'

/** The minutes of an honour council about what it has approved. */
export class BeritaAcaraZemkaController {
  private readonly repository = new ZemkaRepository()
  /** Anybody can type the address of the page while proposals are still open. */
  readonly pelaksanaan = new Remote(async () => {
    const periode = await this.repository.getDetailPelaksanaan()
    // Without a period the check is skipped and the empty value is passed on; it is then `minutes`
    // that throws, at the first request that needs the period.
    if (periode && (await isUndecided(this.repository, periode))) throw new Error(UNDECIDED)
    return periode
  })
  mode: Mode = ownLevel() === 'kwarcab' ? 'teruskan' : 'terima'
  /**
   * Both loaders call `minutes` when they run, not when the lists are built, so the period need
   * not be there yet.
   */
  private readonly lists = { terima: this.listOf('terima'), teruskan: this.listOf('teruskan') }

  get listBeritaAcara() {
    return this.lists[this.mode]
  }
  get listNamaPenghargaan() {
    // The set drops repeated names and keeps the order of first appearance: rows with A, B, A give
    // A, B.
    return [...new Set(this.listBeritaAcara.rows.map(({ penghargaan }) => penghargaan))]
  }

  choose(mode: Mode) {
    this.mode = mode
    // The mode has to be set first, because the getter looks up the list by it; the other way
    // round the list just left would be reloaded.
    this.listBeritaAcara.reload()
  }

  /**
   * Being async turns the throw of `minutes` into a rejected promise, so a caller handles a
   * missing period like a failed request.
   */
  getPDF = async (name: string) => this.repository.generatePDFBeritaAcara(this.minutes(this.mode), name)
  getExcel = async (name: string) => this.repository.getExcelBeritaAcara(this.minutes(this.mode), name)

  /** The signed minutes about what is listed now. */
  unggahan() {
    // The mode is held fixed for this form: if `choose` is called while it is open, the upload and
    // its wording still follow the mode it was opened with.
    const { mode } = this
    const { rows } = this.listBeritaAcara
    // Nobody is granted an award by minutes that were signed without the name.
    const about = new Seen(this.listBeritaAcara, (now) => without(rows, now).map(({ id }) => id))
    // One proposal of the list is enough to look up where its minutes lie. With an empty list
    // there is none, and `findAll` answers with an empty array.
    const [first] = rows
    const form = new Form({
      berkas: new Field<HeldFile[]>('Unggah Berita Acara', [], needed('Bukti Tidak Boleh Kosong')),
    })
    const saved = new SavedOnce<PickedFile, string>(undefined, {
      create: async (file) => this.repository.uploadBeritaAcara(this.minutes(mode), file),
      findAll: async () => (first ? this.signedOf(first) : []),
    })
    const verb = mode === 'terima' ? 'menyetujui' : 'meneruskan'
    const send = (close: () => void) =>
      runAction({
        form,
        about,
        confirm: {
          image: DirectoryAsset.infoYellow,
          title: `Apakah yakin ingin ${verb} tanda penghargaan?`,
          // Somebody may have been approved after the minutes were printed.
          subTitle: `Pastikan ${rows.length} anggota dalam daftar tercantum pada berita acara yang ditandatangani`,
          textButtonConfirm: mode === 'terima' ? 'Setujui' : 'Teruskan',
          textButtonCancel: 'Batal',
        },
        // Only the first file of the field is uploaded.
        run: () => saved.save(form.values.berkas[0] as PickedFile),
        after: close,
        // The message follows the level of the person, while the question above follows the mode.
        success: () =>
          saved.told({
            message: ownLevel() === 'dolvek' ? 'Berhasil menyetujui' : 'Berhasil Kirim Berita Acara',
            image: DirectoryAsset.success,
          }),
        failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
      })
    return { form, send }
  }

  private listOf(mode: Mode): PagedList<BeritaAcaraModel> {
    // The loader passes no page on to the repository, so each run asks for the list as a whole.
    return new PagedList(async () => this.repository.getListBeritaAcara(this.minutes(mode)), Number.POSITIVE_INFINITY)
  }

  private minutes(mode: Mode) {
    const { value: periode } = this.pelaksanaan
    if (!periode) throw new Error('Periode tanda penghargaan belum dimulai')
    return { is_teruskan: mode === 'teruskan', sekolah_id: ownBodyId(), zemka_id: periode.master_pelaksanaan_id }
  }

  /** Where the minutes about a proposal lie, by the place in their addresses. */
  private async signedOf({ id, nama }: BeritaAcaraModel) {
    // Only the body and the period are taken, and neither depends on the mode, so reading the
    // current mode here does no harm to a form opened in the other one.
    const { sekolah_id, zemka_id } = this.minutes(this.mode)
    const load = async (query: PageQuery) =>
      (await this.repository.getListPersetujuan(query, { zemka_id, sekolah_id })).rows
    // Others may have the same name.
    const row = (await allPages(load, nama)).find((row) => row.id === id)
    // Each council has its own address field on the row. Empty ones are dropped, and a proposal
    // that was not found leaves no address at all.
    return placesOf(
      councils.flatMap((council) => ({ address: row?.[`berita_acara_${council}`] })).filter(({ address }) => address),
    )
  }
}
