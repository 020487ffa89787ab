/*
 * Holds the state behind the pages of a meeting, a task and an exam. Each controller is made for
 * fixed numbers, wraps single answers in Remote and lists in PagedList or CountedList, and gets
 * its data through EdiklatRepository. The loaders are arrow functions that read those numbers when
 * they run, not while the fields are being set up.
 */
import { session } from '@/controllers/user_controller'
import { CountedList } from '@/state/counted_list'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import type { EvaluasiAdminModel, PengumpulanTugasModel, PresensiModel, Total } from '../models/pelatihan_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** A meeting of a training. */
export class PertemuanController {
  private readonly repository = new EdiklatRepository()
  readonly detailPertemuan = new Remote(() => this.repository.detailPertemuan(this.id))
  /**
   * The attendance list is asked for by training as well as by meeting, and the training is known
   * only from detailPertemuan. That detail must therefore have loaded before this list does.
   */
  readonly listPresensi = new CountedList<PresensiModel, Total>((query) =>
    this.repository.getListPresensi(this.detailPertemuan.value?.materi?.pelatihan_id ?? 0, this.id, query),
  )
  readonly listEvaluasi = new CountedList<EvaluasiAdminModel, Total>((query) =>
    this.repository.getEvaluasiByAdmin(this.id, query),
  )

  constructor(private readonly id: number) {}
}

/** What somebody who takes part has said of a meeting, if anything. */
export class EvaluasiController {
  readonly isEvaluasiDone: Remote<boolean>

  constructor(pertemuan: number, peserta: number) {
    const repository = new EdiklatRepository()
    this.isEvaluasiDone = new Remote(() => repository.checkEvaluasiByPeserta(pertemuan, peserta))
  }
}

/** A task of a training, with what the signed-in person has handed in. */
export class TugasController {
  private readonly repository = new EdiklatRepository()
  readonly detailTugas = new Remote(() => this.load())
  readonly listPengumpulanTugas = new CountedList<PengumpulanTugasModel, Total>((query) =>
    this.repository.getPengumpulanTugas(this.id, query),
  )

  constructor(private readonly id: number) {}

  /** The answer holds what everybody has handed in. */
  private async load() {
    // Takes the hand-ins of everybody off the task, so that detailTugas keeps only the person's
    // own.
    const { pengumpulan, ...tugas } = await this.repository.detailTugas(this.id)
    // The session's id is turned into a number for the strict comparison: "42" matches an
    // anggota_id of 42. Without a user it becomes NaN, which equals nothing, so no hand-in is
    // found.
    const own = pengumpulan.find(({ anggota }) => anggota && anggota.anggota_id === Number(session().user?.id))
    // Undefined means that no hand-in was found, while one without pictures gives an empty array.
    return { ...tugas, pengumpulanSaya: own?.images }
  }
}

/** An exam of a training. */
export class UjianController {
  private readonly repository = new EdiklatRepository()
  readonly detailUjian = new Remote(() => this.repository.detailUjian(this.id))
  readonly listPengumpulUjian = new PagedList((query) => this.repository.getPengumpulUjian(this.id, query))

  constructor(private readonly id: number) {}
}

/** How somebody who takes part did in an exam. */
export class HasilUjianController {
  private readonly repository = new EdiklatRepository()
  readonly isUjianSelesai = new Remote(async () => {
    // No state, or a status other than 1, counts as not finished.
    const state = await this.repository.getStatusUjianModel(this.peserta, this.ujian)
    return state?.status === 1
  })
  readonly listRekapUjian = new PagedList((query) =>
    this.repository.getRekapDetailUjian(this.peserta, this.ujian, query),
  )

  constructor(
    private readonly ujian: number,
    private readonly peserta: number,
  ) {}
}
