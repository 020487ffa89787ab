import { ConfigApps } from '@/config/config_apps'
import * as secrets from '@/platform/secrets'
import { store } from '@/platform/store'
import { type Cloud, CloudError, type CloudUser, type PushMessage } from './cloud'

const USER = 'sandbox.user'
const TOPICS = 'sandbox.topics'

type SignedIn = CloudUser & { idToken: string }
type SentPush = { number: number; topic: string; isOpened: boolean; message: PushMessage }

async function ask<T>(path: string, body?: unknown): Promise<T> {
  const init = body === undefined ? {} : { method: 'POST', body: JSON.stringify(body) }
  const response = await fetch(`${ConfigApps.apiUrl}cloud/${path}`, init).catch(() => {
    throw new CloudError('network-request-failed')
  })
  const answer = await response.json()
  if (!response.ok) throw new CloudError(answer.code)
  return answer
}

const signedIn = (): SignedIn | undefined => JSON.parse(secrets.getItem(USER) || 'null') ?? undefined
const keep = (user: SignedIn) => secrets.setItem(USER, JSON.stringify(user))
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
  signOut: async () => secrets.setItem(USER, ''),

  subscribe: async (topic) => keepTopics([...new Set([...topics(), topic])]),
  unsubscribe: async (topic) => keepTopics(topics().filter((name) => name !== topic)),
  async listenToPushes({ onMessage, onOpened }) {
    let last: number | undefined
    const listen = async () => {
      const sent = await ask<{ last: number; pushes: SentPush[] }>(`pushes?after=${last ?? ''}`)
      last = sent.last
      for (const { topic, isOpened, message } of sent.pushes) {
        if (topics().includes(topic)) (isOpened ? onOpened : onMessage)(message)
      }
    }
    const again = (): unknown => listen().then(again, () => setTimeout(again, 5000))
    again()
  },

  remoteValues: () => ask('remote-values'),
  async logScreen() {},
  reportError: async (error) => console.error(error),
}
