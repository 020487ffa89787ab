import { Nav } from '@/utils/navigation'
import { PagedList } from '@/utils/paged_list'
import { runAction } from '@/utils/run_action'
import { launchURL } from '@/utils/utility'
import type { GiatBantuanModel } from '../models/giat_bantuan_model'
import { BantuanGiatRepository } from '../services/giat_bantuan_repository'

/** Whom to call in an emergency at an event. */
export class GiatBantuanController {
  private readonly repository = new BantuanGiatRepository()
  readonly listBantuan = new PagedList((query) => this.repository.getListBantuan(this.acara, query))
  /** The rows can be changed. Otherwise they are there to be called, and nothing is hit in a hurry. */
  isEdit = false

  constructor(private readonly acara: number) {}

  toggleEdit() {
    this.isEdit = !this.isEdit
  }

  /** For a new contact, or to change one. */
  async openForm(bantuan?: GiatBantuanModel) {
    this.isEdit = false
    await Nav.to('/form-giat-bantuan-page', { acara: this.acara, bantuan })
    this.listBantuan.reload()
  }

  /** Phones refuse an address with blanks. */
  callNumber({ nomor }: GiatBantuanModel) {
    return launchURL(`tel:${nomor.replace(/[\s().-]/g, '')}`)
  }

  deleteBantuan(bantuan: GiatBantuanModel) {
    return runAction({
      confirm: {
        title: 'Hapus Data Bantuan',
        subTitle: 'Anda yakin menghapus data ini?',
        textButtonConfirm: 'Ya',
        textButtonCancel: 'Batal',
        isRed: true,
      },
      run: () => this.repository.deleteBantuan(bantuan.id),
      after: () => this.listBantuan.remove(bantuan),
    })
  }
}
