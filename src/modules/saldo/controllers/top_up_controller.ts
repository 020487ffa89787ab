/*
 * Turns a chosen or typed amount into a deposit and leads on to its payment page. The two ways to
 * give an amount exclude each other, and `nominalTopUp` is the one place that joins them for the
 * check and for submitting. Submitting first looks for an unopened deposit of that amount and
 * creates one through SavedOnce only if there is none. Deposits pass through `keepDeposit`, which
 * is how the payment page can find them by id.
 */
import dayjs from 'dayjs'
import type { TopUpModel } from '@/models/top_up_model'
import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { TopUpRepository } from '@/services/repository/top_up_repository'
import { Field, Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { Validator } from '@/utils/validator'
import { getNewDeposit, keepDeposit } from './payment_controller'

export const listNominal = [10_000, 20_000, 50_000, 100_000, 200_000, 500_000]
const LEAST = 10_000
const MOST = 20_000_000
const MADE = 'Tagihan top up sudah dibuat. Pilih nominal yang sama lagi untuk membayarnya'

type Deposit = { noTransaksi: string }

/** Pays money into the wallet: one of a few amounts, or any other. */
export class TopUpController {
  private readonly repository = new TopUpRepository()
  readonly form = new Form(
    { nominal: new Field('Atau masukkan nominal top up disini', '', Validator.topUpValidation) },
    { isFleeting: true },
  )
  /** One of the amounts that are offered. */
  chosen = 0

  get nominalTopUp() {
    // A chosen amount wins, as 0 stands for none. Otherwise the digits count: "Rp25.000" gives
    // 25000, and an empty field gives 0, which is below LEAST and so can't be submitted.
    return this.chosen || Number(this.form.fields.nominal.value.replace(/\D/g, ''))
  }
  get canSubmit() {
    return this.nominalTopUp >= LEAST && this.nominalTopUp <= MOST
  }

  onInputField() {
    this.chosen = 0
  }
  onChooseRadio(nominal: number) {
    this.chosen = nominal
    this.form.fields.nominal.reset()
  }

  submitButton() {
    // Read once, so that the lookup and the creation use the same amount even if the field changes
    // meanwhile.
    const { nominalTopUp } = this
    return runAction({
      form: this.form,
      permission: 'post-deposit',
      run: async () => getNewDeposit(nominalTopUp) ?? this.deposit(nominalTopUp),
      after: (id) => id !== undefined && Nav.replace('/payment-page', id),
      // The message appears only if no opened page has this id as its argument, as when the person
      // left before the answer came.
      success: (id) => (Nav.opened().some(({ arg }) => arg === id) ? undefined : MADE),
      failure: 'Terjadi Kesalahan',
    })
  }

  /** Whoever tries an amount again, after a lost answer, gets the deposit that was made, unless it is over by now. */
  private deposit(nominal: number) {
    const saved = new SavedOnce<Deposit, string, { id: string }>(undefined, {
      create: async ({ noTransaksi }) => keepDeposit(await this.repository.postTopUp(nominal, noTransaksi)),
      idOf: ({ id }) => id,
      // A retry matches on number, amount and pending status together, so a deposit that was paid
      // or has failed is not offered again.
      async findNew({ noTransaksi }) {
        const all = await new RiwayatRepository().getListData()
        // Two amounts of the same second have the same number.
        const isIt = (one: TopUpModel) =>
          one.no_transaksi === noTransaksi && one.nominal === nominal && one.status === 'pending'
        return all.filter(isIt).map((deposit) => keepDeposit(deposit).id)
      },
      keptAs: `deposit.${nominal}`,
      isOfAccount: true,
    })
    // The number is the local time down to the second, 14 digits, made anew on each call.
    return saved.save({ noTransaksi: dayjs().format('YYYYMMDDHHmmss') })
  }
}
