import type { Suggestion } from '@/components/forms/custom_text_field_suggestion'
import { Field, Form, optional } from '@/state/form'
import { Controllers } from '@/state/registry'
import { SavedOnce } from '@/state/saved_once'
import { pause } from '@/utils/utility'
import { Validator } from '@/utils/validator'
import type { PeriodeModel } from '../models/periode_model'
import type { SusunanPengurus } from '../models/susunan_pengurus'
import { AndalanRepository } from '../services/andalan_repository'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { isComplete } from './is_complete'
import { UserManagementController } from './user_management_controller'

/** People type a name in one go. */
const TYPED_IN = 500
const SUGGESTED = 5
/** More than any board has. */
const ALL = 100

type Pengurus = Pick<SusunanPengurus, 'no_urut' | 'jabatan' | 'nama'> & { is_active: boolean }

/** An office on the board of one period, new or as it was. */
export class FormUserManagementController {
  private readonly andalanRepository = new AndalanRepository()
  private selectedMember?: Suggestion = undefined
  readonly form
  private readonly saved

  constructor(
    private readonly id: string,
    private readonly periode: PeriodeModel,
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
      async find({ no_urut, jabatan, nama }) {
        const board = await repository.getListSusunanPengurus(id, { page: 1, limit: ALL, keyword: '' }, periode.id)
        return board.find((one) => one.no_urut === no_urut && one.jabatan === jabatan && one.nama === nama)?.id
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
    const entry = { ...this.form.values, periode_pangkalan_id: this.periode.id, ...this.member }
    return Controllers.find(UserManagementController, this.id).save(() => this.saved.save(entry))
  }

  /** A title may be added to the name of a member. Any other name is somebody else's, and lets the member go. */
  private get member() {
    const { selectedMember, oldData, form } = this
    const isNamed = (name = '') => form.values.nama.includes(name)
    if (selectedMember && isNamed(selectedMember.name)) return { anggota_id: selectedMember.id }
    return oldData?.anggota_id && !isNamed(oldData.nama) ? { anggota_id: '' } : {}
  }
}
