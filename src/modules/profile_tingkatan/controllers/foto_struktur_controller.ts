/*
 * Keeps a form with one list of held files, empty at first, and passes it to the
 * ProfileTingkatanController found under the same id, which does the sending.
 */
import type { HeldFile } from '@/models/file_model'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { ProfileTingkatanController } from './profile_tingkatan_controller'

/** A new picture of how an organisation is built. */
export class FotoStrukturController {
  readonly form = new Form({ foto: new Field<HeldFile[]>('Struktur Organisasi', []) })

  constructor(private readonly id: string) {}

  save() {
    return Controllers.find(ProfileTingkatanController, this.id).saveFotoStruktur(this.form)
  }
}
