import { ConfigApps } from '@/config/config_apps'
import * as secrets from '@/platform/secrets'
import { store } from '@/platform/store'
import { overlay } from '@/utils/overlay'
import type { Cloud, CloudDocument, CloudUser, PushMessage } from './cloud'
import { CloudError } from './cloud_error'

const USER = 'sandbox.user'
const TOPICS = 'sandbox.topics'
const HEARD = 'sandbox.heard'

type SignedIn = CloudUser & { idToken: string }
type SentPush = { topic: string; isOpened: boolean; message: PushMessage }

async function ask<T>(path: string, body?: unknown): Promise<T> {
  const headers = { 'Content-Type': 'application/json' }
  const init = body === undefined ? {} : { method: 'POST', headers, body: JSON.stringify(body) }
  const response = await fetch(`${ConfigApps.apiUrl}cloud/${path}`, init).catch(() => {
    throw new CloudError('network-request-failed')
  })
  const answer = await response.json().catch(() => undefined)
  if (!response.ok || !answer) throw new CloudError(answer?.code ?? 'network-request-failed')
  return answer
}

/** Asks again and again: the sandbox answers when there is something newer than what came last. */
function follow<T>(path: string, onNews: (news: T & { last: number }) => void, last?: number | string | null) {
  let isOver = false
  const listen = async () => {
    while (!isOver) {
      const news = await ask<T & { last: number }>(`${path}?after=${last ?? ''}`).catch(() => undefined)
      if (news && !isOver) onNews(news)
      if (news) last = news.last
      else await new Promise((done) => setTimeout(done, 5000))
    }
  }
  listen()
  return () => {
    isOver = true
  }
}

const signedIn = (): SignedIn | undefined => JSON.parse(secrets.getItem(USER) || 'null') ?? undefined
const keep = (user: SignedIn) => secrets.setItem(USER, JSON.stringify(user))
/** Stands in for the window in which Google or Apple let a person choose an account. */
async function chooseAccount(company: string) {
  const { DialogUtils } = await import('@/utils/dialog_utils')
  const { loading } = overlay
  overlay.loading = 0
  const question = { title: `Akun ${company} di sandbox`, note: `Email ${company}`, textButtonConfirm: 'Pilih' }
  const chosen = await DialogUtils.showConfirmDialog(question)
  overlay.loading = loading
  if (!chosen) throw new CloudError('cancelled')
  return ask<SignedIn>('sign-in-elsewhere', { email: chosen.note })
}

const changeAccount = async (changes: { password: string } | { email: string }) =>
  keep(await ask<SignedIn>('change-account', { uid: signedIn()?.uid, ...changes }))

const topics = (): string[] => JSON.parse(store.getItem(TOPICS) ?? '[]')
const keepTopics = (names: string[]) => store.setItem(TOPICS, JSON.stringify(names))

/** Plays the cloud with the help of the sandbox, where a developer sends pushes and sets the remote values. */
export const sandboxCloud: Cloud = {
  start: async () => {},
  get user() {
    return signedIn()
  },
  idToken: async () => signedIn()?.idToken ?? '',
  signIn: async (email, password) => keep(await ask<SignedIn>('sign-in', { email, password })),
  signInWithGoogle: async () => keep(await chooseAccount('Google')),
  signInWithApple: async () => keep(await chooseAccount('Apple')),
  signOut: async () => secrets.setItem(USER, ''),
  async signInAgain(password) {
    const user = signedIn()
    const again = password ? ask<SignedIn>('sign-in', { email: user?.email, password }) : chooseAccount('Google')
    if ((await again).uid !== user?.uid) throw new CloudError('user-mismatch')
  },
  changePassword: (password) => changeAccount({ password }),
  changeEmail: (email) => changeAccount({ email }),
  sendPasswordReset: (email) => ask('reset-password', { email }),
  isEmailInUse: async (email) => (await ask<{ isInUse: boolean }>('email-in-use', { email })).isInUse,

  subscribe: async (topic) => keepTopics([...new Set([...topics(), topic])]),
  unsubscribe: async (topic) => keepTopics(topics().filter((name) => name !== topic)),
  listenToPushes({ onMessage, onOpened }) {
    const hear = ({ last, pushes }: { last: number; pushes: SentPush[] }) => {
      store.setItem(HEARD, `${last}`)
      for (const { topic, isOpened, message } of pushes) {
        if (topics().includes(topic)) (isOpened ? onOpened : onMessage)(message)
      }
    }
    // What came while the app was closed is news at its next start.
    return follow('pushes', hear, store.getItem(HEARD))
  },

  remoteValues: () => ask('remote-values'),
  async logScreen() {},
  reportError: async (error) => console.error(error),
  documents: async () => ({
    listen: (collection, onChange) =>
      follow<{ documents: CloudDocument[] }>(`documents/${collection}`, ({ documents }) => onChange(documents)),
    write: (collection, document, key) => ask(`documents/${collection}`, { document, key }),
  }),
}
