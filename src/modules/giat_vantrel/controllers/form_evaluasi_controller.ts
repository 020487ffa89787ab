/*
 * Writes a new evaluation or changes a stored one. Two Remotes prepare the form: giatList offers
 * today's activities, and isi fills in the stored values if there is an id. On saving, kirim turns
 * the fields into what the repository takes and passes them to SavedOnce. The participant comes
 * from the group controller of the same event, which has to be loaded for the id and the number to
 * be known.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { type HeldFile, heldFiles } from '@/models/file_model'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { filetoBase64 } from '@/utils/file_utils'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import type { Acara } from '../models/acara_model'
import { EvaluasiGiatRepository, type IsianEvaluasi } from '../services/evaluasi_giat_repository'
import { JadwalKegiatanRepository } from '../services/giat_beranda_repository'
import { gagalMenyimpan } from './gagal_menyimpan'
import { KelompokGiatController } from './kelompok_giat_controller'

/** One of today's. Several of them may have the same number in the evaluations. */
type Pilihan = { id: number; name: string; giat_id: number }

/** A new evaluation, or with an id the one that is changed. */
export class FormEvaluasiController {
  private readonly repository = new EvaluasiGiatRepository()
  private readonly jadwalRepository = new JadwalKegiatanRepository()
  /** What the participant does today. */
  readonly giatList = new Remote(() => this.getGiatList())
  /** Holds the form back until it has what is stored. */
  readonly isi = new Remote(() => this.load())
  readonly form
  private readonly saved

  /**
   * isGiat makes the choice of a giat compulsory, and also selects the list in which findNew
   * looks.
   */
  constructor(
    private readonly acara: Acara,
    isGiat: boolean,
    private readonly id?: number,
  ) {
    this.form = new Form({
      giat: new Field<Pilihan | undefined>('Giat', undefined, isGiat ? needed('Pilih giat terlebih dahulu') : optional),
      masukan: new Field('Beri Masukan', '', needed('Masukan tidak boleh kosong')),
      foto: new Field<HeldFile[]>('Jika Ada Gambar *', [], optional),
      skor: new Field<number | undefined>('Skor', undefined),
    })
    const { saveEvaluasi: create, updateEvaluasi: edit, getListEvaluasi } = this.repository
    this.saved = new SavedOnce<IsianEvaluasi, number>(id, {
      create,
      edit,
      // Recognises an evaluation by its text, its giat and its time; score and picture are not
      // compared. One without a giat counts as 0, just as kirim sends it, so the two must keep the
      // same convention. With since at 10:00, an equal text from 09:59 is not a match, one from
      // 10:00 is.
      async findNew({ peserta_id, giat_id, deskripsi }, since) {
        const own = await allPages((query) => getListEvaluasi(isGiat, acara.id, peserta_id, query))
        const isIt = ({ created_at, ...one }: (typeof own)[number]) =>
          isAsSent(one, { deskripsi }) && (one.giat?.id ?? 0) === giat_id && !!created_at && created_at >= since
        return own.filter(isIt).map(({ id }) => id)
      },
    })
  }

  simpan() {
    return runAction({
      form: this.form,
      run: () => this.kirim(),
      after() {
        SoundUtils.alertSuccess()
        Nav.back()
        // Also when it was opened from the evaluation itself.
        Nav.backTo('/giat-evaluasi')
      },
      success: this.id ? 'Perubahan disimpan' : { message: 'Evaluasi Ditambahkan', image: DirectoryAsset.infoSuccess },
      failure: gagalMenyimpan,
    })
  }

  /**
   * Read anew at each use, because the group may be loaded only after this controller is made.
   * Until then it is undefined.
   */
  private get peserta() {
    return Controllers.find(KelompokGiatController, this.acara).data.value
  }

  private async kirim() {
    const { giat, masukan, foto, skor } = this.form.values
    // Only the first picture is sent. Without one, the image is an empty text.
    const [picture] = await filesToSend(foto)
    return this.saved.save({
      giat_id: giat?.giat_id ?? 0,
      skor: skor ?? 0,
      peserta_id: this.peserta?.pesertaId ?? 0,
      deskripsi: masukan,
      image: picture ? await filetoBase64(picture) : '',
    })
  }

  private async getGiatList() {
    const today = DateHelper.plainServerDate(DateTimeUtils.getTimeNowGmt7())
    // Only the first of the participant's numbers narrows the schedule; it is undefined if there
    // is none.
    const noUrut = this.peserta?.listNomorUrut[0]?.id
    const all = await allPages((query) => this.jadwalRepository.getGiatLevel(this.acara.id, today, noUrut, query))
    // Drops the entries without a giat number and reshapes the others in one pass. The entry's own
    // id is kept beside giat_id, as two entries with the same giat_id could not be told apart
    // otherwise.
    return all.flatMap(({ id, nama: name, id_giat: giat_id }) => (giat_id ? [{ id, name, giat_id }] : []))
  }

  private async load() {
    // For a new evaluation there is nothing to fetch, so the form is released at once with its
    // empty fields.
    if (!this.id) return true
    // A stored evaluation names its giat but not the entry of the schedule, so the choice gets 0
    // as its id. Saving is not affected, as it reads giat_id alone.
    const { giat, deskripsi, image, skor } = await this.repository.getDetailEvaluasi(this.id)
    this.form.fill({
      // An activity of another day stays, too.
      giat: giat?.id ? { id: 0, name: giat.nama, giat_id: giat.id } : undefined,
      masukan: deskripsi,
      foto: heldFiles(image),
      skor,
    })
    // The data is in the form by now; the value only tells that the form may be shown.
    return true
  }
}
