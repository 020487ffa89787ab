/*
 * Sends the link to a proposal form to a telephone number, on behalf of the person's body and for
 * one period. The form supplies the values, and the save is given both a way to create the link
 * and a way to find one that has already been sent, by number and time.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, Form, needed } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import type { LinkPengajuanModel } from '../models/pengajuan_model'
import { ownBodyId } from '../rights'
import { ZemkaRepository } from '../services/zemka_repository'

type Penerima = { nama: string; nomor: string }

/** The proposal form as a link for somebody who is reached by WhatsApp. */
export class KirimFormulirController {
  private readonly repository = new ZemkaRepository()
  readonly form = new Form<Penerima>({
    nama: new Field('Nama', ''),
    nomor: new Field('Nomor Telepon (Whatsapp Aktif)', '', needed('Nomor telepon tidak boleh kosong')),
  })
  private readonly link = new SavedOnce<Penerima, number>(undefined, {
    create: async ({ nama, nomor }) => this.repository.onSendForm(this.zemkaId, Number(ownBodyId()), nama, nomor),
    // The number alone stands for what is wanted; a changed name does not make it another wish.
    wish: ({ nomor }) => nomor,
    findNew: async ({ nama, nomor }, since) => {
      const asked = { zemka_id: this.zemkaId, sekolah_id: ownBodyId() }
      const sent = await allPages((query) => this.repository.getListLinkPengajuan(query, asked), nama.trim())
      // The search by name only narrows the list; number and time decide. With `since` at 10:00, a
      // link to the same number from 09:59 is left out and one from 10:00 counts. A link without a
      // creation time never matches.
      const isIt = ({ created_at, ...link }: LinkPengajuanModel) =>
        isAsSent(link, { no_whatsapp: nomor }) && !!created_at && created_at >= since
      return sent.filter(isIt).map(({ id }) => id)
    },
  })

  constructor(private readonly zemkaId: string) {}

  kirim(after: () => void) {
    return runAction({
      form: this.form,
      run: () => this.link.save(this.form.values),
      after: () => after(),
      success: () => this.link.told({ message: 'Link Pengajuan Berhasil dikirim', image: DirectoryAsset.success }),
      failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
    })
  }
}
