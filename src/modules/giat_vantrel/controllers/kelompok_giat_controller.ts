/*
 * Loads the groups of an event and holds which one counts. Organisers get the whole list to choose
 * from, a participant a list of just their own, with their pesertaId.
 */
import { orUnknown } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'
import type { Acara } from '../models/acara_model'
import type { NomorUrutModel } from '../models/sesi_giat_model'
import { GiatBerandaRepository } from '../services/giat_beranda_repository'

type Data = { listNomorUrut: NomorUrutModel[]; pesertaId?: number }

/** Whose programme somebody sees in an event: organisers choose a group, participants have their own. */
export class KelompokGiatController {
  private readonly repository = new GiatBerandaRepository()
  readonly data = new Remote(() => this.load())
  private dipilih?: NomorUrutModel = undefined

  constructor(private readonly acara: Acara) {}

  get nomorUrut() {
    return this.dipilih ?? this.data.value?.listNomorUrut[0]
  }

  pilih(id: string) {
    // Ids are compared as text, so '7' finds 7. One that is not listed clears the choice, and the
    // first group counts again.
    this.dipilih = this.data.value?.listNomorUrut.find((one) => `${one.id}` === id)
  }

  private async load(): Promise<Data> {
    const { id, isAdmin } = this.acara
    if (isAdmin) return { listNomorUrut: await this.repository.getNomorUrut(id) }
    const peserta = await this.repository.getPesertaId(id).catch(orUnknown('Anda belum terdaftar kegiatan'))
    // The id stands after the spread, so no_urut_id wins over an id inside no_urut.
    const nomorUrut = { no_urut: undefined, color: '', ...peserta.no_urut, id: peserta.no_urut_id }
    return { listNomorUrut: [nomorUrut], pesertaId: peserta.id }
  }
}
