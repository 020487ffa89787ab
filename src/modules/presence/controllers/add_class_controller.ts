import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, Form, needed } from '@/state/form'
import { allPages, PagedList, type PageQuery, sentAs, without } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { refreshShown } from '@/state/shown'
import { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import type { DetailClassModel, MemberClassModel } from '../models/class_model'
import { PresenceRepository, type WrittenClass } from '../services/presence_repository'
import { gagal } from './gagal'

/** What the form of a class begins with: how many members the unit has, and the class that is changed. */
export class ClassFormController {
  private readonly repository = new PresenceRepository()
  readonly start: Remote<{ total: number; kelas?: DetailClassModel }>

  constructor(unit: string, id?: number) {
    const { getTotalMember, getListClass, getDetailClass } = this.repository
    const loadClass = async (id: number) => {
      const [own, kelas] = await Promise.all([allPages((query) => getListClass(unit, query)), getDetailClass(id)])
      // Saving moves a class to this unit, and an address may name that of another one.
      if (!own.some((one) => one.id === id)) throw new Error('Kelas tidak ditemukan')
      return kelas
    }
    const load = async () => {
      const [total, kelas] = await Promise.all([getTotalMember(unit), id ? loadClass(id) : undefined])
      return { total, kelas }
    }
    this.start = new Remote(load, { isOnce: true })
  }
}

/** A new class of a unit, or the one that is changed. */
export class AddClassController {
  private readonly repository = new PresenceRepository()
  readonly form: Form<{ nama: string }>
  readonly ticks: Ticks<MemberClassModel>
  readonly members = new PagedList((query) => this.loadMembers(query))
  /** Those of the class, as long as they are not everybody. */
  private readonly saved: MemberClassModel[]
  private readonly isWhole: boolean
  private readonly isEdit: boolean
  private readonly written: SavedOnce<WrittenClass, number>
  private isSaved = false

  constructor(
    private readonly unit: string,
    readonly total: number,
    kelas?: DetailClassModel,
  ) {
    const { repository } = this
    const members = kelas?.anggota_kelas ?? []
    this.isEdit = !!kelas
    this.isWhole = members.length > 0 && members.length === total
    this.saved = this.isWhole ? [] : members
    this.ticks = new Ticks(this.saved)
    this.ticks.isAll = this.isWhole
    this.form = new Form({ nama: new Field('Nama Kelas', kelas?.nama ?? '', needed('Nama kelas tidak boleh kosong')) })
    this.written = new SavedOnce<WrittenClass, number>(kelas?.id, {
      create: (kelas) => repository.postClass(unit, kelas),
      edit: (id, kelas) => repository.editClass(id, unit, kelas),
      findAll: (kelas) => this.findAll(kelas),
    })
  }

  get count() {
    return this.ticks.countIn(this.total)
  }
  /** Whether other members are ticked than at first. */
  get isChanged() {
    const { isAll, rows } = this.ticks
    return !this.isSaved && (isAll !== this.isWhole || !areSame(rows, this.saved))
  }

  /** Those of a class that is changed stand above the others, the last one ticked first. */
  onTicked(member: MemberClassModel) {
    const { members, ticks, isEdit } = this
    if (!isEdit || ticks.isAll) return
    const isIn = ticks.has(member)
    if (isIn) ticks.rows = [member, ...without([member], ticks.rows)]
    if (members.keyword) return
    const others = without([member], members.rows)
    const place = isIn ? 0 : ticks.rows.length
    members.rows = [...others.slice(0, place), member, ...others.slice(place)]
  }

  onPostClass() {
    const { isEdit } = this
    return runAction({
      form: this.form,
      run: async () => this.written.save({ nama: this.form.values.nama, anggota: await this.chosen() }),
      after: () => {
        this.isSaved = true
        Nav.back()
        refreshShown()
      },
      success: isEdit ? 'Berhasil Edit Kelas' : { message: 'Kelas disimpan', image: DirectoryAsset.infoSuccess },
      failure: gagal(isEdit ? 'Gagal Edit Kelas' : 'Gagal Tambah Kelas'),
    })
  }

  /** Nobody by name where everybody is meant. */
  private async chosen() {
    const { ticks, total, count } = this
    if (count === total) return undefined
    const members = ticks.isAll ? ticks.among(await allPages(this.loadUnit)) : ticks.rows
    return members.map(({ id }) => id)
  }

  private loadUnit(query: PageQuery) {
    return this.repository.getMemberClass(this.unit, query)
  }

  private async loadMembers(query: PageQuery) {
    const page = await this.loadUnit(query)
    const { ticks, isEdit } = this
    if (query.keyword || !isEdit || ticks.isAll) return page
    const others = without(ticks.rows, page)
    return query.page === 1 ? sentAs(page.length, [...ticks.rows, ...others]) : others
  }

  /** Classes do not tell when they were made. */
  private async findAll({ nama, anggota }: WrittenClass) {
    const { getListClass, getDetailClass } = this.repository
    const all = await allPages((query) => getListClass(this.unit, query))
    const named = await Promise.all(all.filter((one) => isAsSent(one, { nama })).map(({ id }) => getDetailClass(id)))
    const isMeant = ({ anggota_kelas: members }: DetailClassModel) =>
      anggota ? areSame(members, anggota.map(toRow)) : members.length === this.total
    return named.filter(isMeant).map(({ id }) => id)
  }
}

type Row = { id: number }
const toRow = (id: number): Row => ({ id })
const areSame = (some: Row[], others: Row[]) =>
  some.length === others.length && some.every(({ id }) => others.some((other) => other.id === id))
