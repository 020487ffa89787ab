import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, Form, needed } from '@/state/form'
import { allPages, type PageQuery, sentAs, without } from '@/state/list_pages'
import { mergeRows } from '@/state/merged_rows'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import type { DetailClassModel, MemberClassModel } from '../models/class_model'
import { PresenceRepository, type WrittenClass } from '../services/presence_repository'
import { gagal } from './gagal'

/** What the form of a class begins with: how many members the unit has, and the class that is changed. */
export class ClassFormController {
  private readonly repository = new PresenceRepository()
  readonly start: Remote<{ total: number; kelas?: DetailClassModel; isWhole: boolean }>

  constructor(unit: string, id?: number) {
    const { getTotalMember, getListClass, getDetailClass, getMemberClass } = this.repository
    const loadClass = async (id: number) => {
      const [own, kelas] = await Promise.all([allPages((query) => getListClass(unit, query)), getDetailClass(id)])
      // Saving moves a class to this unit, and an address may name that of another one.
      if (!own.some((one) => one.id === id)) throw new Error('Kelas tidak ditemukan')
      return kelas
    }
    const load = async () => {
      const [total, kelas] = await Promise.all([getTotalMember(unit), id ? loadClass(id) : undefined])
      const members = kelas?.anggota_kelas ?? []
      // One who has left the unit may stand for one who is not in the class.
      const isAsMany = members.length > 0 && members.length === total
      const isWhole = isAsMany && areSame(members, await allPages((query) => getMemberClass(unit, query), '', total))
      return { total, kelas, isWhole }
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
  private readonly isEdit: boolean
  private readonly once: SavedOnce<WrittenClass, number>
  private isSaved = false
  /** Who was chosen last, nobody by name for everybody: they may be in the class by now without an answer having said so. */
  private sent?: { ids?: number[] } = undefined

  constructor(
    private readonly unit: string,
    readonly total: number,
    private kelas?: DetailClassModel,
    private readonly isWhole = false,
  ) {
    const { repository } = this
    this.isEdit = !!kelas
    this.saved = isWhole ? [] : (kelas?.anggota_kelas ?? [])
    this.ticks = new Ticks(this.saved)
    this.ticks.isAll = isWhole
    this.form = new Form({ nama: new Field('Nama Kelas', kelas?.nama ?? '', needed('Nama kelas tidak boleh kosong')) })
    this.once = new SavedOnce<WrittenClass, number>(kelas?.id, {
      create: (kelas) => repository.postClass(unit, kelas),
      edit: (id, kelas) => repository.editClass(id, unit, kelas),
      findAll: (kelas) => this.findAll(kelas),
    })
  }

  get written() {
    const { isChanged, ticks, kelas } = this
    return isChanged ? { isAll: ticks.isAll, rows: ticks.rows, before: kelas?.anggota_kelas } : undefined
  }
  resume({ before, ...written }: NonNullable<AddClassController['written']>) {
    Object.assign(this.ticks, written)
    // What colleagues have changed since is no wish of this person.
    if (this.kelas && before) this.kelas = { ...this.kelas, anggota_kelas: before }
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
      run: async () => {
        const anggota = await this.renewed(await this.chosen())
        return this.once.save({ nama: this.form.values.nama, anggota })
      },
      after: () => {
        this.isSaved = true
        Nav.back()
      },
      success: isEdit ? 'Berhasil Edit Kelas' : { message: 'Kelas disimpan', image: DirectoryAsset.infoSuccess },
      failure: gagal(isEdit ? 'Gagal Edit Kelas' : 'Gagal Tambah Kelas'),
    })
  }

  /** Nobody by name where everybody is meant. */
  private async chosen() {
    const { ticks, total, count } = this
    if (ticks.isWhole) return undefined
    if (!ticks.isAll && count !== total) return ticks.rows.map(toId)
    const unit = await allPages(this.loadUnit, '', this.total)
    const members = ticks.among(unit)
    return areSame(members, unit) ? undefined : members.map(toId)
  }

  /** With those whom others have added meanwhile, and without whom they have taken out. */
  private async renewed(chosen?: number[]) {
    const { kelas, form } = this
    if (!kelas) return chosen
    const now = await this.repository.getDetailClass(kelas.id)
    await form.renew(async () => form.fill({ nama: now.nama }))
    const [before, others] = [kelas, now].map(({ anggota_kelas }) => anggota_kelas.map(({ id }) => id))
    // Everybody was in it, and no longer is: that stays so where nobody is ticked anew.
    const isLeft = !chosen && !this.isChanged && !areSame(kelas.anggota_kelas, now.anggota_kelas)
    const own = isLeft ? before : chosen
    const sent = this.sent && (this.sent.ids ?? others)
    const members = own && mergeRows(own, before ?? [], others ?? [], sent)
    this.sent = { ids: own }
    return members
  }

  private loadUnit(query: PageQuery) {
    return this.repository.getMemberClass(this.unit, query)
  }

  private async loadMembers(query: PageQuery) {
    const page = await this.loadUnit(query)
    const { ticks, isEdit } = this
    if (query.keyword || !isEdit || ticks.isAll) return page
    const others = without(ticks.rows, page)
    const rows = query.page === 1 ? [...ticks.rows, ...others] : others
    // Those of a large class fill pages that bring nobody new.
    return sentAs(page.length, rows, Math.ceil(this.total / query.limit))
  }

  /** Classes do not tell when they were made. */
  private async findAll({ nama, anggota }: WrittenClass) {
    const { getListClass, getDetailClass } = this.repository
    const all = await allPages((query) => getListClass(this.unit, query))
    const named = await Promise.all(all.filter((one) => isAsSent(one, { nama })).map(({ id }) => getDetailClass(id)))
    if (!named.length) return []
    const members = anggota?.map(toRow) ?? (await allPages(this.loadUnit, '', this.total))
    return named.filter(({ anggota_kelas }) => areSame(anggota_kelas, members)).map(({ id }) => id)
  }
}

type Row = { id: number }
const toId = ({ id }: Row) => id
const toRow = (id: number): Row => ({ id })
const areSame = (some: Row[], others: Row[]) =>
  some.length === others.length && some.every(({ id }) => others.some((other) => other.id === id))
