import { session } from '@/controllers/user_controller'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import type { Materi, PelatihanDetailModel } from '../models/pelatihan_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** What somebody is in a training: the one who runs it, one who takes part, or neither. */
export type Keikutsertaan = {
  pelatihan: PelatihanDetailModel
  isAdmin: boolean
  /** The number of the own place in it. */
  peserta?: number
  kehadiran?: { total_kehadiran: number; total_sesi: number }
}

/** A training of before, with all that belongs to one of its subjects. */
export class EdiklatController {
  private readonly repository = new EdiklatRepository()
  readonly pelatihan = new Remote(() => this.load())
  readonly listPertemuan = new PagedList((query) =>
    this.repository.getPertemuanBySesiId(this.materi.pelatihan_id, query),
  )
  readonly listTugas = new PagedList((query) =>
    this.repository.getTugasBySesiId(this.materi.id, this.pelatihan.value?.peserta, query),
  )
  readonly listUjian = new PagedList((query) => this.repository.getUjianBySesiId(this.materi.id, query))

  constructor(private readonly materi: Materi) {}

  private async load(): Promise<Keikutsertaan> {
    const { repository } = this
    const { pelatihan_id: id } = this.materi
    const pelatihan = await repository.getDetailPelatihanById(id)
    if (runs(pelatihan)) return { pelatihan, isAdmin: true }
    const peserta = await repository.getAnggotaDiklat(`${session().user?.id}`, id)
    if (!peserta) return { pelatihan, isAdmin: false }
    const kehadiran = (await repository.getTotalKehadiran(id)) ?? undefined
    return { pelatihan, isAdmin: false, peserta: peserta.id, kehadiran }
  }
}

/** Whoever belongs to the body that runs a training runs it, too. */
function runs({ id_kwartir }: PelatihanDetailModel) {
  const { user, roleNames } = session()
  const isNational = roleNames.some((name) => /nasional|dolvek/.test(name))
  return isNational || !!user?.is_admin || (!!id_kwartir && user?.sekolah_id === id_kwartir)
}
