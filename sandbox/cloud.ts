import { type BackEnd, Envelope } from './core'

type Push = { topic: string; isOpened: boolean; message: { title?: string; body?: string; data: object } }

/** What the app's cloud does for it when no real one is set up: sign-in, remote values and pushes. */
export function cloud(back: BackEnd) {
  const pushes: (Push & { number: number })[] = []
  const remoteValues: Record<string, string> = {
    is_maintenance: 'false',
    app_version_android: '1.0.0',
    app_version_ios: '1.0.0',
    force_update: 'false',
    force_logout_version: '1',
    is_vantrel_day: 'false',
    customer_service: '628111000222',
    limit_rto: '10',
    compress_quality: '60',
    option_confirmation: 'Saya menyetujui syarat dan ketentuan||Saya menyetujui kebijakan privasi',
  }
  const raw = (path: string, answer: Parameters<BackEnd['open']>[2], method = 'GET') =>
    back.open(method, `cloud/${path}`, async (call) => new Envelope((await answer(call)) as object))

  back.app.post('/api/cloud/sign-in', async (c) => {
    const { email, password } = await c.req.json()
    const account = back.world.accounts.find((account) => account.email === email)
    if (!account) return c.json({ code: 'user-not-found' }, 400)
    if (account.password !== password) return c.json({ code: 'wrong-password' }, 400)
    return c.json({ uid: account.uid, email, emailVerified: true, idToken: `id/${account.uid}` })
  })
  raw('remote-values', () => remoteValues)
  raw('pushes', async ({ query: { after } }) => {
    const from = after ? Number(after) : pushes.length
    for (let waited = 0; waited < 20 && pushes.length <= from; waited++)
      await new Promise((done) => setTimeout(done, 1000))
    return { last: pushes.length, pushes: pushes.slice(from) }
  })

  return {
    remoteValues,
    push: (push: Push) => pushes.push({ ...push, number: pushes.length + 1 }),
  }
}
