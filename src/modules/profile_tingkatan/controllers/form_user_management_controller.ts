/*
 * Edits one office on the board of a period, along with the link from its name to a member.
 * Picking a suggestion sets the link. It is kept beside the form, in member and memberName, and is
 * added only when the entry is sent. If the name has moved away from the linked member, saveForm
 * first has isSamePerson settle whether the link still holds, and only then hands over to
 * UserManagementController.
 */
import type { Suggestion } from '@/components/forms/custom_text_field_suggestion'
import { isSamePerson } from '@/members/components/same_person'
import { Field, Form, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Controllers } from '@/state/registry'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere } from '@/state/seen'
import { withoutEmoji } from '@/utils/input_formatters'
import { pause } from '@/utils/utility'
import { Validator } from '@/utils/validator'
import type { PeriodeModel } from '../models/periode_model'
import type { SusunanPengurus } from '../models/susunan_pengurus'
import { AndalanRepository } from '../services/andalan_repository'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { isComplete } from './is_complete'
import { periods } from './periode_controller'
import { UserManagementController } from './user_management_controller'

/** People type a name in one go. */
const TYPED_IN = 500
/**
 * Counts rows, not people: if one member fills two of the five rows, four suggestions are left.
 */
const SUGGESTED = 5

/**
 * The status is a boolean in the form, while the stored entry has it as a number.
 */
type Pengurus = Pick<SusunanPengurus, 'no_urut' | 'jabatan' | 'nama'> & { is_active: boolean }

/** An office on the board of one period, new or as it was. */
export class FormUserManagementController {
  private readonly andalanRepository = new AndalanRepository()
  private readonly repository = new ProfileTingkatanRepository()
  /** What has been said here of the member behind the name. */
  private member: { anggota_id?: Suggestion['id'] } = {}
  /** The name by which the linked member was known last. */
  private memberName?: string
  readonly form
  private readonly saved

  constructor(
    private readonly id: string,
    private readonly periode?: PeriodeModel,
    private oldData?: SusunanPengurus,
  ) {
    this.form = new Form({
      no_urut: new Field('Nomor', oldData?.no_urut ?? '', Validator.emptyValidation),
      jabatan: new Field('Jabatan', oldData?.jabatan ?? '', Validator.emptyValidation),
      nama: new Field('Nama', oldData?.nama ?? '', Validator.emptyValidation),
      is_active: new Field('Status Aktif', oldData?.is_active !== 0, optional),
    })
    // Without a linked member the name stays unknown, and isMemberSure then has nothing to ask.
    if (oldData?.anggota_id) this.memberName = oldData.nama
    const { repository } = this
    this.saved = new SavedOnce<Pengurus, number>(oldData?.id, {
      // A new entry is sent without its status; an edit sends it as 1 or 0.
      create: ({ is_active, ...entry }) => repository.saveSusunanPengurus(id, entry),
      edit: (entryId, { is_active, ...entry }) =>
        repository.editSusunanPengurus(id, entryId, { ...entry, is_active: is_active ? 1 : 0 }),
      wish: ({ nama }) => nama,
      // Looks through the same period that the entry is sent to, and compares number, office and
      // name. The link and the status play no part.
      findAll: async ({ no_urut, jabatan, nama }) => {
        const board = await this.loadBoard()
        return board.filter((one) => isAsSent(one, { no_urut, jabatan, nama })).map(({ id }) => id)
      },
    })
  }

  /**
   * The link that goes with a changed form, or undefined while the form is unchanged. Its keys
   * must be named like the fields of this class, because resume assigns them straight back.
   */
  get written() {
    const { form, member, memberName } = this
    return form.isChanged ? { member, memberName } : undefined
  }
  resume(written: NonNullable<FormUserManagementController['written']>) {
    Object.assign(this, written)
  }

  /** Members whose name matches. */
  async getListSuggestion(text: string) {
    await pause(TYPED_IN)
    // The name may have changed during the pause. If 'An' has become 'Ani' by now, the call for
    // 'An' ends here without a request, and the one for 'Ani' goes on.
    if (text !== this.form.values.nama) return []
    const keyword = withoutEmoji(text).trim()
    const members = await this.andalanRepository.getListAndalan(this.id, { page: 1, limit: SUGGESTED, keyword })
    // Whoever was on several boards comes once for each.
    const people = new Map(members.map((member) => [member.id, member]))
    // For a repeated member the map keeps the place of the first row but the content of the last,
    // so the office shown is the one from the last row.
    return [...people.values()].map(({ id, name, photo, jabatan }) => ({
      id,
      name,
      photo_profile: photo,
      text: jabatan,
    }))
  }

  /**
   * Field and memberName get the same name, so saving raises no question unless the name is
   * changed afterwards.
   */
  select(member: Suggestion) {
    const { id, name = '' } = member
    this.member = { anggota_id: id }
    this.memberName = name
    this.form.fields.nama.set(name)
  }

  async saveForm() {
    // The form is checked first, so nobody is asked about a member while fields are still wrong.
    // Either failure ends the save before anything is sent.
    if (!isComplete(this.form) || !(await this.isMemberSure())) return
    const { save } = Controllers.find(UserManagementController, this.id)
    return save(
      this.form,
      () => this.send(),
      () => this.saved.told('Perubahan tersimpan'),
    )
  }

  /** An entry that is sent without its period loses it, so the periods have to be known by now. */
  private async send() {
    if (this.oldData) await this.form.renew(this.load)
    const periode = this.periode ?? (await periods().current())
    const ofPeriode = periode && { periode_pangkalan_id: periode.id }
    // The link comes last and wins over the values before it. If nothing was said about the
    // member, it is an empty object and adds nothing.
    return this.saved.save({ ...this.form.values, ...ofPeriode, ...this.member })
  }

  /**
   * Reads all pages of the given period or else the current one. If there is neither, the empty
   * object leaves the period undefined instead of failing.
   */
  private async loadBoard() {
    const { id: ofPeriode } = this.periode ?? (await periods().current()) ?? {}
    return allPages((query) => this.repository.getListSusunanPengurus(this.id, query, ofPeriode))
  }
  private async load() {
    // oldData is replaced as well as the form, so later comparisons of name and member go by the
    // entry as it is stored now.
    const now = stillThere((await this.loadBoard()).find(({ id }) => id === this.oldData?.id))
    this.oldData = now
    // Only 0 means inactive. A missing status counts as active, as it does when the form is set
    // up.
    this.form.fill({ ...now, is_active: now.is_active !== 0 })
  }

  /** Somebody else takes the office without the member and the photo of the one before. */
  private async isMemberSure() {
    const { oldData } = this
    const { nama } = this.form.values
    // The other name could not be saved, and the old one is back.
    if (this.member.anggota_id === '' && nama === oldData?.nama) {
      // Brings back the stored link that an earlier answer had cleared, so the check below finds
      // the name unchanged and asks nothing.
      this.member = { anggota_id: oldData.anggota_id }
      this.memberName = nama
    }
    const { memberName } = this
    if (!memberName || nama === memberName) return true
    const isSame = await isSamePerson(nama, memberName)
    // Neither yes nor no: the save stops, and the link stays as it was for the next try.
    if (isSame === undefined) return false
    // A member picked here goes before the stored one. Say the entry is linked to 12 and its name
    // is changed: if it is the same person, 12 stays and the new name becomes the known one; if
    // not, the link is cleared and no name is known.
    const { anggota_id = oldData?.anggota_id } = this.member
    // The empty id is sent only where a stored link has to be cleared. An entry that had none
    // leaves the field out.
    const nobody = oldData?.anggota_id ? { anggota_id: '' } : {}
    this.member = isSame ? { anggota_id } : nobody
    this.memberName = isSame ? nama : undefined
    return true
  }
}
