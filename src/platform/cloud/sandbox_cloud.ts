import { ConfigApps, isSandbox } from '@/config/config_apps'
import * as secrets from '@/platform/secrets'
import { store } from '@/platform/store'
import type { Cloud, CloudAccount, CloudDocument, Newest, PushMessage } from './cloud'
import { CloudError } from './cloud_error'

const USER = 'sandbox.user'
const TOPICS = 'sandbox.topics'
const HEARD = 'sandbox.heard'

type SignedIn = { uid: string; email: string; idToken: string }
type SentPush = { topic: string; isOpened: boolean; message: PushMessage }

async function ask<T>(path: string, body?: unknown): Promise<T> {
  // A real back end gets no password meant for Firebase.
  if (!isSandbox) throw new CloudError('not-set-up')
  const headers = { 'Content-Type': 'application/json' }
  const init = body === undefined ? {} : { method: 'POST', headers, body: JSON.stringify(body) }
  const response = await fetch(`${ConfigApps.apiUrl}cloud/${path}`, init).catch(() => {
    throw new CloudError('network-request-failed')
  })
  const answer = await response.json().catch(() => undefined)
  if (!response.ok || !answer) throw new CloudError(answer?.code ?? 'network-request-failed')
  return answer
}

type Query = Record<string, string>
const withQuery = (path: string, query: Query) => `${path}?${new URLSearchParams(query)}`

type Following = { query?: Query; last?: number | string | null; onFailure?: (error: unknown) => void }

/** Asks again and again: the sandbox answers when there is something newer than what came last. */
function follow<T>(
  path: string,
  onNews: (news: T & { last: number }) => void,
  { query, last, onFailure = () => {} }: Following,
) {
  let isOver = false
  const listen = async () => {
    while (!isOver) {
      const news = await ask<T & { last: number }>(withQuery(path, { ...query, after: `${last ?? ''}` })).catch(
        (error) => {
          if (!isOver) onFailure(error)
        },
      )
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

/** Stands in for the window in which Google or Apple let a person choose an account. */
async function chooseAccount(company: string) {
  const { DialogUtils } = await import('@/utils/dialog_utils')
  const question = { title: `Akun ${company} di sandbox`, note: `Email ${company}`, textButtonConfirm: 'Pilih' }
  const chosen = await DialogUtils.showConfirmDialog(question)
  if (!chosen) throw new CloudError('cancelled')
  return ask<SignedIn>('sign-in-elsewhere', { email: chosen.note })
}

type Found = { documents: CloudDocument[] }
const queryOf = ({ by, count, upTo = '' }: Newest): Query => ({ by, count: `${count}`, upTo })

class SandboxAccount implements CloudAccount {
  readonly uid: string
  readonly email: string

  constructor(readonly held: SignedIn) {
    this.uid = held.uid
    this.email = held.email
  }

  idToken = async () => this.held.idToken
  async signInAgain(password?: string) {
    const again = password ? ask<SignedIn>('sign-in', { email: this.email, password }) : chooseAccount('Google')
    if ((await again).uid !== this.uid) throw new CloudError('user-mismatch')
  }
  async changePassword(password: string) {
    await ask('change-password', { uid: this.uid, password })
  }
  changeEmail = (email: string) => ask<void>('change-email', { uid: this.uid, email })
}

let user: SandboxAccount | undefined

const topics = (): string[] => JSON.parse(store.getItem(TOPICS) ?? '[]')
const keepTopics = (names: string[]) => store.setItem(TOPICS, JSON.stringify(names))

/** Plays the cloud with the help of the sandbox, where a developer sends pushes and sets the remote values. */
export const sandboxCloud: Cloud = {
  async start() {
    const held = JSON.parse(secrets.getItem(USER) || 'null')
    user = held ? new SandboxAccount(held) : undefined
  },
  get user() {
    return user
  },
  prepareSignIn() {},
  signIn: async (email, password) => new SandboxAccount(await ask('sign-in', { email, password })),
  signInWithGoogle: async () => new SandboxAccount(await chooseAccount('Google')),
  signInWithApple: async () => new SandboxAccount(await chooseAccount('Apple')),
  async enter(newcomer) {
    user = newcomer as SandboxAccount
    secrets.setItem(USER, JSON.stringify(user.held))
  },
  async signOut(account = user) {
    if (account !== user) return
    user = undefined
    secrets.setItem(USER, '')
  },
  sendPasswordReset: (email) => ask('reset-password', { email }),
  isEmailInUse: async (email) => (await ask<{ isInUse: boolean }>('email-in-use', { email })).isInUse,

  subscribe: async (topic) => keepTopics([...new Set([...topics(), topic])]),
  unsubscribe: async (topic) => keepTopics(topics().filter((name) => name !== topic)),
  listenToPushes({ onMessage, onOpened }) {
    const hear = ({ last, pushes }: { last: number; pushes: SentPush[] }) => {
      store.setItem(HEARD, `${last}`)
      for (const { topic, isOpened, message } of pushes) {
        if (topics().includes(topic)) (isOpened ? onOpened : onMessage)({ ...message, topic })
      }
    }
    // What came while the app was closed is news at its next start.
    return follow('pushes', hear, { last: store.getItem(HEARD) })
  },

  remoteValues: () => ask('remote-values'),
  async logScreen() {},
  reportError: async (error) => console.error(error),
  documents: async () => ({
    listen: (collection, newest, onChange, onFailure) =>
      follow<Found>(`documents/${collection}`, ({ documents }) => onChange(documents), {
        query: queryOf(newest),
        onFailure,
      }),
    read: async (collection, newest) =>
      (await ask<Found>(withQuery(`documents/${collection}`, queryOf(newest)))).documents,
    write: (collection, key, fields) => ask(`documents/${collection}`, { key, fields }),
  }),
}
