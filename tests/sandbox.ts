import { cleanup } from '@testing-library/react'
import { vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { Controllers } from '@/state/registry'
import { Preferences } from '@/utils/preferences'
import { createSandbox } from '../sandbox'
import type { BackEnd } from '../sandbox/core'

const API = 'http://sandbox/api/'

/** Somebody who signed in before the app was opened. */
export async function signInAs(email: string) {
  cleanup()
  const repository = new AuthRepository()
  const account = await cloud.signIn(email, 'mervosa1')
  const person = await repository.checkUserExits(account.uid)
  const tokens = await repository.generateToken(account)
  await cloud.enter(account)
  // What still followed the last tap may have begun one in the old name, or tell of its success only now.
  await new Promise((done) => setTimeout(done, 2))
  Controllers.endSession()
  if (person) Preferences.beginSession(person, tokens)
}

/** Holds the answers to these requests back until they are let go, as a slow network does. */
export function holdAnswers(path: string) {
  const { fetch } = globalThis
  let letGo = () => {}
  const isOver = new Promise<void>((done) => {
    letGo = done
  })
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    if (url.includes(path)) await isOver
    return answer
  })
  return () => {
    letGo()
    return new Promise((done) => setTimeout(done, 20))
  }
}

let onTheirWay = 0

/** Ends once all is answered, and the app has had its turns to ask for more: however busy the machine is. */
export async function quiet() {
  for (let turns = 0; turns < 5; turns = onTheirWay ? 0 : turns + 1) {
    // A page whose code has just come asks, too.
    await vi.dynamicImportSettled()
    await new Promise((done) => setTimeout(done, 5))
  }
}

/** A fresh back end in this process, and somebody signed in unless `email` is empty. `requests` lists what it was asked. */
export async function openSandbox({ email = 'budi@mervosa.test' } = {}) {
  const sandbox = createSandbox()
  const requests: string[] = []
  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    if (!url.startsWith(API)) throw new Error(`Nobody answers ${url}`)
    if (url.includes('cloud/pushes')) return new Promise(() => {})
    requests.push(`${init.method ?? 'GET'} ${url.replace(API, '')}`)
    onTheirWay++
    try {
      return await sandbox.back.app.fetch(new Request(url, init))
    } finally {
      onTheirWay--
    }
  })
  await cloud.start()
  if (email) await signInAs(email)
  requests.length = 0
  return { ...sandbox, requests }
}

export const openSandboxAs = (uid: string) => openSandbox({ email: `${uid}@mervosa.test` })

const cut = () => {
  throw new Error('cut')
}

/** Has the back end fail from now on. What the open pages still ask for would tell of the same trouble. */
export async function breakDown({ switches }: BackEnd) {
  await quiet()
  switches.failure = 'error'
}

/** Has the back end fail at this path, with nothing done. Ends with what it answers. */
export function failAt(path: string) {
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.includes(path)
      ? Response.json({ meta: { message: 'Server sedang bermasalah' } }, { status: 500 })
      : answer(url, init),
  )
  return () => void vi.stubGlobal('fetch', answer)
}

/** Lets requests to this path do their work, but another answer arrives, or none. Ends with what it answers. */
export function loseAnswers(path: string, other: () => Response = cut, method = '') {
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const response = await answer(url, init)
    return url.includes(path) && (init?.method ?? 'GET').includes(method) ? other() : response
  })
  return () => void vi.stubGlobal('fetch', answer)
}
