import type { Option } from '@/components/submenu/option_menu'
import { GugusType } from '@/constants/type/gugus_type'
import { flip } from '@/state/flip'
import { allPages, type PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { MemberModel } from '../models/member_model'
import type { PeriodeModel } from '../models/periode_model'
import { AndalanRepository } from '../services/andalan_repository'
import { HeaderController } from './header_controller'
import { periods } from './periode_controller'

/** Whoever holds two offices has a row for each. */
export type Anggota = Omit<MemberModel, 'id'> & { id: string; anggotaId: number }
const rowOf = (member: MemberModel): Anggota => ({
  ...member,
  id: `${member.id}/${member.jabatan ?? ''}`,
  anggotaId: member.id,
})

/** The people of an organisation, and for its editors what they may do there. */
export class AndalanController {
  private readonly repository = new AndalanRepository()
  readonly listMember = new PagedList(async (query) => (await this.load(query)).map(rowOf))
  /** Chosen in place of the current one. */
  periode?: PeriodeModel = undefined

  constructor(
    private readonly id: string,
    private readonly type: GugusType,
    /** The young members of a unit have a list of their own. */
    readonly isMuda: boolean,
  ) {}

  choosePeriode(periode?: PeriodeModel) {
    this.periode = periode
    this.listMember.renew()
  }

  /** What editors may change about a member. Each change takes a key of its own as well. */
  optionsFor(member: Anggota): Option[] {
    const { id, type, isMuda } = this
    const { accessPermission } = Controllers.find(HeaderController, id)
    if (!accessPermission(isMuda ? 'get-tingkatan-list-muda' : 'get-berita-index', type)) return []
    const options: Option[] = [
      {
        code: 'aktif',
        text: member.is_active ? 'Nonaktifkan Anggota' : 'Aktifkan Anggota',
        run: () =>
          PermissionsMenuUtils.definePermissions('set-active-andalan', () => this.setActiveInactiveUser(member)),
      },
    ]
    if (!isMuda)
      options.push({
        code: 'admin',
        text: member.is_pengurus ? 'Hapus Sebagai Admin' : 'Jadikan Sebagai Admin',
        run: () => this.setAdmin(member),
      })
    return options
  }

  /** Of somebody with two offices it may end one and begin the other: only the list tells. */
  private async setActiveInactiveUser({ id, anggotaId, name = '', is_active }: Anggota) {
    const active = {
      key: `aktif ${this.id}/${id}`,
      isShared: true,
      isOn: () => !!this.listMember.rows.find((row) => row.id === id)?.is_active,
      show: (isOn: boolean) => this.show((row) => row.id === id, { is_active: Number(isOn) }),
      send: () => this.repository.setActiveOrNotActiveAndalan(this.id, anggotaId).catch(explain),
      ask: () => this.askActive(id, name),
    }
    // What the menu said: the list may have changed below it.
    await flip(active, !is_active)
    await this.listMember.refresh()
  }

  /** Only the list tells. Whoever is not on it is not known to be inactive. */
  private async askActive(id: string, name: string) {
    const findIn = async (keyword: string) => {
      const members = await allPages(async (query) => (await this.load(query)).map(rowOf), keyword)
      return members.find((row) => row.id === id)
    }
    // The register, which is searched, may write the name otherwise.
    const member = (await findIn(name)) ?? (await findIn(''))
    if (!member) throw new Error('Data tidak ditemukan')
    return !!member.is_active
  }

  private setAdmin({ anggotaId, name = 'anggota ini', is_pengurus }: Anggota) {
    return runAction({
      permission: 'post-user-ispengurus',
      confirm: `${is_pengurus ? 'Hapus' : 'Jadikan'} ${name} Sebagai Admin?`,
      run: () => this.repository.setAdmin(this.id, anggotaId, !is_pengurus),
      after: () => this.show((row) => row.anggotaId === anggotaId, { is_pengurus: is_pengurus ? 0 : 1 }),
      failure: 'Terjadi Kesalahan, silakan coba lagi',
    })
  }

  private show(isMeant: (row: Anggota) => boolean, change: Partial<Pick<MemberModel, 'is_active' | 'is_pengurus'>>) {
    for (const row of this.listMember.rows) if (isMeant(row)) this.listMember.replace({ ...row, ...change })
  }

  private async load(query: PageQuery) {
    const { id, type, isMuda, repository } = this
    if (type === GugusType.Gudep) return repository[isMuda ? 'getListAndalanMuda' : 'getListAndalanDewasa'](id, query)
    const periode = this.periode ?? (await periods().currentIfKnown())
    const list = type === GugusType.Organisasi ? 'getListAndalanOrganisasi' : 'getListAndalan'
    return repository[list](id, query, periode?.id)
  }
}

const explain = (error: Error) => {
  throw error.message.includes('Bukan list anggota dewasa') ? new Error('Anda bukan anggota dewasa') : error
}
