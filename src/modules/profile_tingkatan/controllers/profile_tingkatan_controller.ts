/*
 * Holds the profile of one organisation and runs the actions that change it. The public save and
 * the private delete wrap runAction, and the other methods supply the request: save goes back
 * afterwards, while delete asks for confirmation first. Other controllers call in here with their
 * own forms, so they share this way of saving. The picture sent last is remembered, which lets a
 * repeated save find out whether it has arrived already.
 */
import type { HeldFile } from '@/models/file_model'
import { filesToSend, withoutArrived } from '@/services/repository/download'
import { orRepeat } from '@/services/repository/unanswered'
import type { AnyForm, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { type Action, runAction } from '@/state/run_action'
import { rowAmong, Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'

/** What an organisation tells about itself. Its pages share it, so that each shows what another has changed. */
export class ProfileTingkatanController {
  private readonly repository = new ProfileTingkatanRepository()
  readonly profile = new Remote(() => this.repository.getProfileOther(this.id))

  /** The picture that was sent last. */
  private sent?: HeldFile = undefined

  constructor(private readonly id: string) {}

  saveFotoStruktur(form: Form<{ foto: HeldFile[] }>) {
    return this.save(form, async () => {
      const { foto } = form.values
      const [picked] = foto
      // The same picked object means a second try, and the stored profile is fetched just for that
      // case. If the picture is there, the action ends as a success without sending.
      if (this.sent === picked && (await this.hasArrived(foto))) return
      // Set before the request, so that a try that fails on the way is still recognised next time.
      this.sent = picked
      await this.repository.saveStrukturOrganisasi(this.id, await filesToSend(foto))
    })
  }
  /** A second one would come to light when the first is deleted. */
  private async hasArrived(foto: HeldFile[]) {
    const { foto_struktur_organisasi: stored } = await this.repository.getProfileOther(this.id)
    // Compares with the last stored picture alone. With one picked and one stored, two go in: if
    // one is left, the picture has arrived, and if two are left, it has not. With nothing stored
    // the answer is false.
    const held = stored.slice(-1).map(({ url }) => ({ file: url }))
    return held.length > 0 && (await withoutArrived([...foto, ...held])).length === foto.length
  }
  deleteFotoStruktur() {
    const seen = new Seen(this.profile, ({ foto_struktur_organisasi }) => foto_struktur_organisasi)
    return this.delete('gambar struktur organisasi', seen, () => this.repository.deleteStrukturOrganisasi(this.id))
  }

  editProfilePangkalan(form: AnyForm, getValues: () => Promise<Record<string, string>>) {
    // The catch belongs to the request alone; an error from getValues passes by orRepeat and fails
    // the action directly.
    const send = async () => this.repository.editProfilePangkalan(this.id, await getValues()).catch(orRepeat)
    return this.save(form, send, 'Perubahan tersimpan')
  }

  deleteSarana(sarana: SekolahSekolahSarpas) {
    const seen = new Seen(this.profile, ({ sekolah_sekolah_sarpas }) =>
      rowAmong(sekolah_sekolah_sarpas, sarana, 'sarpras'),
    )
    return this.delete(sarana.sarpras, seen, () => this.repository.deleteSarana(this.id, sarana))
  }

  save(form: AnyForm, send: () => Promise<unknown>, success?: Action<unknown>['success']) {
    return runAction({ form, run: send, after: Nav.back, success })
  }
  private delete(what: string, about: Seen, send: () => Promise<unknown>) {
    return runAction({
      about,
      confirm: { title: `Hapus ${what}?`, isRed: true },
      run: send,
    })
  }
}
