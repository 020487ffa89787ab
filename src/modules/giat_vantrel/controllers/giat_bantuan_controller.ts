import { openLink } from '@/platform/links'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { Acara } from '../models/acara_model'
import type { GiatBantuanModel } from '../models/giat_bantuan_model'
import { BantuanGiatRepository } from '../services/giat_bantuan_repository'

/** Whom to call in an emergency at an event. */
export class GiatBantuanController {
  private readonly repository = new BantuanGiatRepository()
  readonly listBantuan = new PagedList((query) => this.repository.getListBantuan(this.acara.id, query))
  /** The rows can be changed. Otherwise they are there to be called, and nothing is hit in a hurry. */
  isEdit = false

  constructor(private readonly acara: Acara) {}

  toggleEdit() {
    this.isEdit = !this.isEdit
  }

  /** For a new contact, or to change one. */
  openForm(bantuan?: GiatBantuanModel) {
    this.isEdit = false
    Nav.to('/form-giat-bantuan-page', { acara: this.acara, bantuan })
  }

  async callNumber(telepon: string) {
    try {
      await openLink(`tel:${telepon}`)
    } catch {
      MessageUtils.failed(`Perangkat ini tidak dapat menelepon. Hubungi ${telepon}`)
    }
  }

  deleteBantuan(bantuan: GiatBantuanModel) {
    return runAction({
      about: rowIn(this.listBantuan, bantuan, 'nama', 'nomor'),
      confirm: {
        title: 'Hapus Data Bantuan',
        subTitle: `Anda yakin menghapus data ini?\n${bantuan.nama}`,
        textButtonConfirm: 'Ya',
        textButtonCancel: 'Batal',
        isRed: true,
      },
      run: () => this.repository.deleteBantuan(bantuan.id),
      after: () => this.listBantuan.remove(bantuan),
    })
  }
}

/** An area, such as "(021)", "(+62)" or "+62 (21)". Behind a number stand notes in brackets, such as "(24 jam)". */
const area = /^(\D*\+?\d{0,3}\s*)\((\+?\d+)\)/
/** Behind ten digits, a gap and a zero begin another one. */
const numbers = /\+?\d(?:[\s.\u2010-\u2015-]*\d){0,9}(?:(?![\s.\u2010-\u2015-]+0)[\s.\u2010-\u2015-]*\d)*/g

/** The first number in what people write, such as "0812-3456-7890 / 0813… (Budi)". A phone would dial the rest, too. */
export const teleponIn = (nomor: string) =>
  nomor
    .replace('(0)', '')
    .replace(area, '$1$2 ')
    .match(numbers)
    // People leave out the plus before the country, or keep the zero behind it: neither would reach anybody.
    ?.map((number) => number.replace(/[^\d+]/g, '').replace(/^(\+62|62(?=0?8\d{8}))0?/, '+62'))
    .find((number) => number.length > 2)
