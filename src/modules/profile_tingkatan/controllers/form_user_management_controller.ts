import type { Suggestion } from '@/components/forms/custom_text_field_suggestion'
import { Field, Form, optional } from '@/state/form'
import { allPages } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { isSameName } from '@/utils/same_name'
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
const SUGGESTED = 5

type Pengurus = Pick<SusunanPengurus, 'no_urut' | 'jabatan' | 'nama'> & { is_active: boolean }

/** An office on the board of one period, new or as it was. */
export class FormUserManagementController {
  private readonly andalanRepository = new AndalanRepository()
  private selectedMember?: Suggestion = undefined
  readonly form
  private readonly saved

  constructor(
    private readonly id: string,
    private readonly periode?: PeriodeModel,
    private readonly oldData?: SusunanPengurus,
  ) {
    this.form = new Form({
      no_urut: new Field('Nomor', oldData?.no_urut ?? '', Validator.emptyValidation),
      jabatan: new Field('Jabatan', oldData?.jabatan ?? '', Validator.emptyValidation),
      nama: new Field('Nama', oldData?.nama ?? '', Validator.emptyValidation),
      is_active: new Field('Status Aktif', oldData?.is_active !== 0, optional),
    })
    const repository = new ProfileTingkatanRepository()
    this.saved = new SavedOnce<Pengurus, number>(oldData?.id, {
      create: ({ is_active, ...entry }) => repository.saveSusunanPengurus(id, entry),
      edit: (entryId, { is_active, ...entry }) =>
        repository.editSusunanPengurus(id, entryId, { ...entry, is_active: is_active ? 1 : 0 }),
      async findAll({ no_urut, jabatan, nama }) {
        const { id: ofPeriode } = periode ?? (await periods().current()) ?? {}
        const board = await allPages((query) => repository.getListSusunanPengurus(id, query, ofPeriode))
        return board.filter((one) => isAsSent(one, { no_urut, jabatan, nama })).map(({ id }) => id)
      },
    })
  }

  /** Members whose name matches. */
  async getListSuggestion(text: string) {
    await pause(TYPED_IN)
    if (text !== this.form.values.nama) return []
    const members = await this.andalanRepository.getListAndalan(this.id, { page: 1, limit: SUGGESTED, keyword: text })
    // Whoever was on several boards comes once for each.
    const people = new Map(members.map((member) => [member.id, member]))
    return [...people.values()].map(({ id, name, photo, jabatan }) => ({
      id,
      name,
      photo_profile: photo,
      text: jabatan,
    }))
  }

  select(member: Suggestion) {
    this.selectedMember = member
    this.form.fields.nama.set(member.name ?? '')
  }

  saveForm() {
    if (!isComplete(this.form)) return
    return Controllers.find(UserManagementController, this.id).save(this.form, () => this.send())
  }

  /** An entry that is sent without its period loses it, so the periods have to be known by now. */
  private async send() {
    const periode = this.periode ?? (await periods().current())
    const ofPeriode = periode && { periode_pangkalan_id: periode.id }
    return this.saved.save({ ...this.form.values, ...ofPeriode, ...this.member })
  }

  /** A member stays when the name gets a title, or a letter is corrected. Any other name lets the member go. */
  private get member() {
    const { selectedMember, oldData, form } = this
    const isNamed = (name = '') => isSameName(form.values.nama, name)
    if (selectedMember && isNamed(selectedMember.name)) return { anggota_id: selectedMember.id }
    return oldData?.anggota_id && !isNamed(oldData.nama) ? { anggota_id: '' } : {}
  }
}
