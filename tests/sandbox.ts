import { vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { createSandbox } from '../sandbox'

const API = 'http://sandbox/api/'

/** A fresh back end in this process, and somebody signed in unless `email` is empty. `requests` lists what it was asked. */
export async function openSandbox({ email = 'budi@mervosa.test' } = {}) {
  const sandbox = createSandbox()
  const requests: string[] = []
  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    if (!url.startsWith(API)) throw new Error(`Nobody answers ${url}`)
    if (url.includes('cloud/pushes')) return new Promise(() => {})
    requests.push(`${init.method ?? 'GET'} ${url.replace(API, '')}`)
    return sandbox.back.app.fetch(new Request(url, init))
  })
  if (email) {
    await cloud.signIn(email, 'pramuka1')
    const repository = new AuthRepository()
    await repository.generateToken()
    await repository.checkUserExits(cloud.user?.uid ?? '')
  }
  requests.length = 0
  return { ...sandbox, requests }
}
