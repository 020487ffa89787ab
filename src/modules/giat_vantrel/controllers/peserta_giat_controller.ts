/*
 * Loads the recap of an event and its contingents page by page, and in a second class the
 * participants of one contingent. The level of the event picks an entry of the table below, which
 * decides what the filter is called, which headquarters it offers and which of their ids it uses.
 * The id that is applied goes with each request for a page of contingents.
 */
import { session } from '@/controllers/user_controller'
import { Filter } from '@/state/filter'
import { Field, Form, optional } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import type { Acara } from '../models/acara_model'
import type { KwardaListModel, PesertaGiat, RekapGiatModel } from '../models/peserta_giat_model'
import { PesertaGiatRepository } from '../services/peserta_giat_repository'

type Kwartir = { id: string; name: string }
type Tingkatan = {
  tingkatanView: string
  /** The name of their list. */
  hostSend: string
  /** Whose list it is. */
  idKwartir: () => string | number
  id: (kwartir: KwardaListModel) => string | undefined
}

/** The headquarters one level below that of an event, by the region of their seat. Smaller events have no such list. */
const tingkatanBawah: Record<string, Tingkatan | undefined> = {
  dolvek: {
    tingkatanView: 'Kwarda',
    hostSend: 'list-kwarda',
    idKwartir: () => '',
    id: ({ kecamatan }) => kecamatan?.kabupaten?.propinsi_id,
  },
  kwarda: {
    tingkatanView: 'Kwarcab',
    hostSend: 'list-kwarcab',
    // A function, so that the user is read when the options load and not when the module does.
    idKwartir: () => session().user?.kabupaten_id ?? '',
    id: ({ kecamatan }) => kecamatan?.kabupaten_id,
  },
}

/** The contingents of an event. */
export class PesertaGiatController {
  private readonly repository = new PesertaGiatRepository()
  readonly rekapGiat: Remote<RekapGiatModel>
  readonly pesertaGiatList: PagedList<PesertaGiat>
  readonly filter: Filter<{ kwartir: Kwartir | undefined }>
  /** What the contingents can be narrowed to. */
  readonly kwartirOptions?: Remote<Kwartir[]>

  constructor({ id, tingkatan }: Acara) {
    const { repository } = this
    // "Kwarda" finds kwarda. A level without an entry leaves kwartirOptions undefined and the
    // filter without a label.
    const bawah = tingkatanBawah[tingkatan.toLowerCase()]
    this.rekapGiat = new Remote(() => repository.getRekapGiat(id))
    // The filter is set further down: the callback may read it only once a page is asked for.
    this.pesertaGiatList = new PagedList((query) =>
      repository.getListPesertaGiat(id, this.filter.applied.kwartir?.id, query),
    )
    const kwartir = new Field<Kwartir | undefined>(bawah?.tingkatanView ?? '', undefined, optional)
    this.filter = new Filter(new Form({ kwartir }), this.pesertaGiatList.renew)
    this.kwartirOptions = bawah && new Remote(() => this.getKwardaList(bawah))
  }

  reload() {
    // Not awaited: the promise that is returned follows the list alone.
    this.rekapGiat.reload()
    return this.pesertaGiatList.reload()
  }

  private async getKwardaList(bawah: Tingkatan) {
    const all = await this.repository.getKwarda(bawah.hostSend, bawah.idKwartir())
    // Whoever has no region for their seat is left out, since choosing them would send no id, as
    // if nothing were filtered.
    return all.flatMap((kwartir) => {
      const id = bawah.id(kwartir)
      return id ? [{ id, name: kwartir.name }] : []
    })
  }
}

export class PesertaKontingenController {
  private readonly repository = new PesertaGiatRepository()
  readonly pesertaKontingenList = new PagedList((query) =>
    this.repository.getPesertaByKontingen(this.acara, this.kontingen, query),
  )

  constructor(
    private readonly acara: number,
    private readonly kontingen: number,
  ) {}
}
