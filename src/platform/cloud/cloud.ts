import { isSandbox } from '@/config/config_apps'
import { CloudError } from './cloud_error'
import { hasFirebase } from './firebase_settings'
import { inTime } from './in_time'
import { sandboxCloud } from './sandbox_cloud'

export { CloudError, type CloudErrorCode } from './cloud_error'

/** Somebody who has signed in. An instance of a class, so that no controller takes it apart. */
export interface CloudAccount {
  readonly uid: string
  readonly email: string
  idToken(): Promise<string>
  /** The person proves it again: with the password, or without one with Google. */
  signInAgain(password?: string): Promise<void>
  changePassword(password: string): Promise<void>
  /** Sends a mail to the new address. It counts once the person has opened the link in it. */
  changeEmail(email: string): Promise<void>
}

export type PushMessage = {
  title?: string
  body?: string
  data: Record<string, unknown>
  /** Through which it came, where the phone tells. */
  topic?: string
}
export type PushListeners = { onMessage(message: PushMessage): void; onOpened(message: PushMessage): void }

export type CloudDocument = Record<string, unknown> & { key: string }
/** So many documents of a collection, those with the highest value of a field first. */
export type Newest = { by: string; count: number; upTo?: string }
/** Records that the app reads and writes without the back end, such as the messages of a chat. */
export type CloudDocuments = {
  /** Tells the newest documents, now and after each change, until it is stopped. */
  listen(
    collection: string,
    newest: Newest,
    onChange: (documents: CloudDocument[]) => void,
    onFailure: (error: unknown) => void,
  ): () => void
  read(collection: string, newest: Newest): Promise<CloudDocument[]>
  /** Ends when the cloud has it. Of a document that is there already the other fields stay. */
  write(collection: string, key: string, fields: object): Promise<void>
}

/** What the app asks of the cloud beside its own back end. */
export type Cloud = {
  /** Finds out who signed in on this device before this start of the app. */
  start(): Promise<void>
  readonly user?: CloudAccount
  /** Loads what a sign-in needs: a browser opens Google's window only right after the tap. */
  prepareSignIn(): void
  /** Whoever is signed in stays `user` until `enter` lets the newcomer take that place. */
  signIn(email: string, password: string): Promise<CloudAccount>
  /** Always lets the person choose an account; a new one begins with its first sign-in. */
  signInWithGoogle(): Promise<CloudAccount>
  /** Apple gets the digest and seals it into its answer, which the nonce then opens. */
  signInWithApple(nonce: string, digest: string): Promise<CloudAccount>
  enter(newcomer: CloudAccount): Promise<void>
  /** Of whoever is signed in, or of a newcomer who did not come in. */
  signOut(account?: CloudAccount): Promise<void>
  sendPasswordReset(email: string): Promise<void>
  isEmailInUse(email: string): Promise<boolean>

  subscribe(topic: string): Promise<void>
  unsubscribe(topic: string): Promise<void>
  /** Messages that come while the app is open, and those through which it was opened, until it is stopped. */
  listenToPushes(listeners: PushListeners): () => void

  remoteValues(): Promise<Record<string, string>>
  logScreen(route: string): Promise<void>
  reportError(error: unknown): Promise<void>
  documents(): Promise<CloudDocuments>
}

/** The first page, and faults on the way to it, come before Firebase: they are told once it is there. */
const early: ((cloud: Cloud) => unknown)[] = []
const firebaseToCome: Cloud = {
  ...sandboxCloud,
  logScreen: async (route) => void early.push((cloud) => cloud.logScreen(route)),
  reportError: async (error) => void early.push((cloud) => cloud.reportError(error)),
}

/** Firebase where the build has its settings. The sandbox stands in for it only beside its own back end. */
export let cloud: Cloud = hasFirebase() ? firebaseToCome : sandboxCloud

/** Runs before anything asks who is signed in. */
export const startCloud = () => inTime(start())
async function start() {
  if (hasFirebase()) cloud = (await import('./firebase_cloud')).firebaseCloud
  else if (!isSandbox) throw new CloudError('not-set-up')
  await cloud.start()
  for (const tell of early.splice(0)) tell(cloud)
}
