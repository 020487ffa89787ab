import { ConfigApps } from '@/config/config_apps'
import { sandboxCloud } from './sandbox_cloud'

export type CloudUser = { uid: string; email: string; emailVerified: boolean }
export type PushMessage = { title?: string; body?: string; data: Record<string, unknown> }
export type PushListeners = { onMessage(message: PushMessage): void; onOpened(message: PushMessage): void }

/** What the app asks of the cloud beside its own back end. */
export type Cloud = {
  /** Finds out who signed in on this device before this start of the app. */
  start(): Promise<void>
  readonly user?: CloudUser
  idToken(): Promise<string>
  signIn(email: string, password: string): Promise<void>
  signOut(): Promise<void>

  subscribe(topic: string): Promise<void>
  unsubscribe(topic: string): Promise<void>
  /** Messages that come while the app is open, and those through which it was opened. */
  listenToPushes(listeners: PushListeners): Promise<void>

  remoteValues(): Promise<Record<string, string>>
  logScreen(route: string): Promise<void>
  reportError(error: unknown): Promise<void>
}

/** Says why in a code that stays the same, whoever serves the cloud. */
export class CloudError extends Error {
  constructor(readonly code: string) {
    super(code)
  }
}

/** Firebase where the build has its settings, otherwise the sandbox. */
export let cloud: Cloud = sandboxCloud

/** Runs before anything asks who is signed in. */
export async function startCloud() {
  if (ConfigApps.firebase) cloud = (await import('./firebase_cloud')).firebaseCloud
  await cloud.start()
}
