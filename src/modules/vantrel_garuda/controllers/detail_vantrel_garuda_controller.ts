/*
 * Loads one member's application and the history of its states, and describes the two decisions
 * that can be taken on it. The detail page reads the application and the decisions, while the
 * status page reads the history. Both loads run through Remote and use the member's id; the
 * application's own id serves to pick the right one.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { stepOf } from '@/modules/menu_vantrel/vantrel_garuda_muda/models/status_pengajuan_garuda_model'
import { VantrelGarudaRepository as ApplicantRepository } from '@/modules/menu_vantrel/vantrel_garuda_muda/services/vantrel_garuda_service'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import type { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'
import { VantrelGarudaRepository } from '../services/vantrel_garuda_repository'

/** The roles that speak for the bodies that decide. */
const approvers = [
  'admin gudep',
  'admin kwarran',
  'admin kwarcab',
  'ka dewan kehormatan kwarran',
  'ka dewan kehormatan kwarcab',
]

/** The application of one member. */
export class DetailVantrelGarudaController {
  private readonly vantrelGarudaRepository = new VantrelGarudaRepository()
  readonly pengajuan = new Remote(() => this.load())
  readonly status = new Remote(async () =>
    (await new ApplicantRepository().getRiwayatPengajuan(this.anggotaId)).map(stepOf),
  )

  constructor(
    private readonly anggotaId: number,
    private readonly id?: number,
  ) {}

  decisions(): Deed<VantrelGarudaListModel>[] {
    // Taking the methods off the object works because the repository defines them as arrow
    // functions, which keep their this.
    const { approvePengajuan, rejectPengajuan } = this.vantrelGarudaRepository
    return [
      {
        ...decision('Tolak', 'menolak', 'Ditolak', rejectPengajuan),
        permission: 'reject-vantrel-garuda',
        isOutlined: true,
      },
      { ...decision('Setujui', 'menyetujui', 'Disetujui', approvePengajuan), permission: 'approve-vantrel-garuda' },
    ]
  }

  /** Of each member the back end gives one, which may be that of another section. The lists have them all. */
  private async load() {
    const { getDetailPengajuanByIdAnggota, getListPengajuan } = this.vantrelGarudaRepository
    const given = await getDetailPengajuanByIdAnggota(this.anggotaId)
    // Without an id, whatever the back end gives is accepted. With id 7 and a given application 5,
    // the search below goes on.
    if (!this.id || given.id === this.id) return given
    // Looks through all three states at once, as the wanted application's state is unknown. The
    // member's name narrows the search, and the id makes the match exact.
    const listed = (['diterima', 'ditolak', 'disetujui'] as const).map((status) =>
      allPages(async (query) => (await getListPengajuan(status, query)).rows, given.nama),
    )
    const asked = (await Promise.all(listed)).flat().find(({ id }) => id === this.id)
    if (!asked) throw new Error('Data tidak ditemukan')
    return asked
  }
}

const decision = (label: string, verb: string, state: string, send: (id: number) => Promise<unknown>) => ({
  label,
  // A decision needs a deciding role, an undecided application, a body whose turn it is and a
  // number to send. If one is lacking, it is not offered.
  isOffered: ({ status_param, posisi, id_pengajuan }: VantrelGarudaListModel) =>
    session().roleNames.some((role) => approvers.includes(role)) &&
    status_param === 'diterima' &&
    !!posisi &&
    id_pengajuan !== undefined,
  confirm: {
    title: `Apakah yakin ingin ${verb} Vantrel Garuda ini?`,
    textButtonConfirm: label,
    textButtonCancel: 'Batal',
    isRed: label === 'Tolak',
  },
  // The default 0 only satisfies the type, as isOffered demands a defined number.
  run: ({ id_pengajuan = 0 }: VantrelGarudaListModel) => send(id_pengajuan),
  after: Nav.back,
  success: { message: `Vantrel Garuda Berhasil ${state}`, image: DirectoryAsset.infoSuccess },
  failure: `Gagal ${verb} Vantrel Garuda. Silakan coba lagi`,
})
