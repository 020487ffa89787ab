import { hasFirebase } from './firebase_settings'
import { sandboxCloud } from './sandbox_cloud'

export { CloudError, type CloudErrorCode } from './cloud_error'

export type CloudUser = { uid: string; email: string; emailVerified: boolean }
export type PushMessage = { title?: string; body?: string; data: Record<string, unknown> }
export type PushListeners = { onMessage(message: PushMessage): void; onOpened(message: PushMessage): void }

export type CloudDocument = Record<string, unknown> & { key: string }
/** Records that the app reads and writes without the back end, such as the messages of a chat. */
export type CloudDocuments = {
  /** Tells all documents of a collection, now and after each change, until it is stopped. */
  listen(
    collection: string,
    onChange: (documents: CloudDocument[]) => void,
    onFailure: (error: unknown) => void,
  ): () => void
  /** Without a key it is a new document. */
  write(collection: string, document: object, key?: string): Promise<void>
}

/** What the app asks of the cloud beside its own back end. */
export type Cloud = {
  /** Finds out who signed in on this device before this start of the app. */
  start(): Promise<void>
  readonly user?: CloudUser
  idToken(): Promise<string>
  signIn(email: string, password: string): Promise<void>
  /** Always lets the person choose an account; a new one begins with its first sign-in. */
  signInWithGoogle(): Promise<void>
  /** Apple gets the digest and seals it into its answer, which the nonce then opens. */
  signInWithApple(nonce: string, digest: string): Promise<void>
  signOut(): Promise<void>
  /** Whoever is signed in proves it again: with the password, or without one with Google. */
  signInAgain(password?: string): Promise<void>
  /** Also gives its first password to an account that came with Google. */
  changePassword(password: string): Promise<void>
  changeEmail(email: string): Promise<void>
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

/** Firebase where the build has its settings, otherwise the sandbox. */
export let cloud: Cloud = sandboxCloud

/** Runs before anything asks who is signed in. */
export async function startCloud() {
  if (hasFirebase()) cloud = (await import('./firebase_cloud')).firebaseCloud
  await cloud.start()
}
