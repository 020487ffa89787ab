/*
 * Keeps the deposits of each world and serves them twice: as JSON for the app and as an HTML page
 * on which a deposit is paid. A deposit begins as 'pending' in the POST route, and its
 * `redirect_url` leads to the page. The form there ends in `pay`, which settles the row and is the
 * only place here that raises the owner's `saldo`.
 */
import { type BackEnd, found, Refusal } from './core'
import { table } from './table'
import type { Account, World } from './world'

const DAY = 86_400_000
const banks = ['virtual_account', 'e-wallet', 'gerai_toko']

type Deposit = { owner: Account; nominal: number; noTransaksi: string; status: string; bank: string; at: number }

const deposits = table<Deposit>((world) => {
  const owner = found(world.accountOf('budi'))
  return Array.from({ length: 14 }, (_, index) => {
    // Index 0 lies one day before the start, 1 and 2 lie two days before it, and so on to index 13
    // at eight days. No row made here is pending, so `pay` leaves them all alone.
    const at = world.startedAt - (Math.ceil(index / 2) + 1) * DAY
    return {
      owner,
      nominal: [50_000, 20_000, 100_000, 10_000][index % 4] as number,
      noTransaksi: `${20_260_101_080_000 + index}`,
      status: index % 4 === 1 ? 'expired' : 'success',
      bank: banks[index % 3] as string,
      at,
    }
  })
})

const PLACE = '/api/files/tagihan'

const page = (content: string) =>
  `<!doctype html><html lang="id"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
  <title>Pembayaran</title><style>body{font:16px sans-serif;max-width:24em;margin:3em auto;padding:0 1em;text-align:center}
  button{width:100%;margin:.5em 0;padding:1em;border:0;border-radius:.6em;background:#16AE26;color:#fff;font:inherit}</style>
  ${content}</html>`

/** What members pay in, and their balance. */
export function saldo(back: BackEnd) {
  const { world } = back
  // Amounts and ids go out as text, but `no_transaksi` as a number. The status is worked out for
  // the answer and not written back to the row.
  const show = ({ id, owner, nominal, noTransaksi, status, bank, at }: Deposit & { id: number }) => ({
    _id: `${id}`,
    // Nobody waits for longer than a day.
    status: status === 'pending' && Date.now() - at > DAY ? 'expired' : status,
    userId: owner.uid,
    nominal: `${nominal}`,
    no_transaksi: Number(noTransaksi),
    redirect_url: `${PLACE}/${id}`,
    token: `token-${id}`,
    bank,
    created_at: new Date(at).toISOString(),
  })
  // A deposit that belongs to somebody else is reported as not found, not as forbidden.
  const own = (account: Account, id: unknown) => {
    const deposit = deposits(world).find(id)
    if (deposit.owner !== account) throw new Refusal(404, 'Data tidak ditemukan')
    return deposit
  }
  // The `userId` that a request names must be the uid of the account that sends it.
  const isOwn = (account: Account, userId: unknown) => {
    if (userId !== account.uid) throw new Refusal(403, 'Anda tidak memiliki akses')
  }

  back.on('GET', 'user/deposit', ({ account, query }) => {
    isOwn(account, query.userId)
    return deposits(world)
      .rows.filter(({ owner }) => owner === account)
      .map(show)
  })
  back.on('GET', 'user/deposit/:id', ({ account, params }) => show(own(account, params.id)), 'get-deposit-detail')
  back.on(
    'POST',
    'user/deposit',
    ({ account, body }) => {
      isOwn(account, body.userId)
      const nominal = Number(body.nominal)
      // The range is negated as a whole so that NaN, which fails both comparisons, is refused too.
      // Both limits themselves are accepted.
      if (!(nominal >= 10_000 && nominal <= 20_000_000)) throw new Refusal(422, 'Nominal tidak valid')
      // `bank` stays empty until a way to pay has been chosen, and the balance is not touched yet.
      const deposit = { owner: account, nominal, noTransaksi: `${body.no_transaksi}`, status: 'pending', bank: '' }
      return show(deposits(world).add({ ...deposit, at: Date.now() }))
    },
    'post-deposit',
  )

  /** The page of whoever takes the payment. */
  back.app.get(`${PLACE}/:id`, (c) => {
    const { nominal, status } = deposits(world).find(c.req.param('id'))
    // The form's redirect lands here again once the deposit is settled, so this is also the
    // closing page after a payment.
    if (status !== 'pending') return c.html(page('<h1>Selesai</h1><p>Kembali ke aplikasi, lalu ketuk Simpan.</p>'))
    const ways = banks.map(
      (bank) => `<button name="bank" value="${bank}">Bayar dengan ${bank.replace('_', ' ')}</button>`,
    )
    // The empty value is what tells `pay` to call the deposit off.
    const none = '<button name="bank" value="" style="background:#FF3333">Batalkan</button>'
    return c.html(page(`<h1>Rp${nominal}</h1><form method="post">${ways.join('')}${none}</form>`))
  })
  back.app.post(`${PLACE}/:id`, async (c) => {
    const { bank } = await c.req.parseBody()
    pay(world, c.req.param('id'), `${bank}`)
    // The browser follows with a GET, so reloading the page does not send the form again.
    return c.redirect(c.req.path)
  })
}

/** Pays what waits, or without a bank calls it off. */
export function pay(world: World, id: unknown, bank: string) {
  const deposit = deposits(world).find(id)
  // A deposit leaves 'pending' only once, so sending the form twice adds the amount once: 5,000
  // plus a deposit of 10,000 stays at 15,000.
  if (deposit.status !== 'pending') return
  Object.assign(deposit, { bank, status: bank ? 'success' : 'expired' })
  if (bank) deposit.owner.saldo += deposit.nominal
}
