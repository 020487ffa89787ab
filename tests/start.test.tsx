// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { Preferences } from '@/utils/preferences'
import { Remote } from '@/utils/remote'
import { routes } from '@/utils/routes'
import { fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'

it('leads a new person from the splash through the sign-in to the tabs', async () => {
  await openSandbox({ email: '' })
  openApp('/splash-page')
  await tap('Mulai')
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'pramuka1')
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah', selected: true })
  expect(Preferences.getUserId()).toBe('budi')
  await waitFor(() => expect(location.pathname).toBe('/index-page'))
})

it('leads from an address by way of the sign-in to its page', async () => {
  await openSandbox({ email: '' })
  openApp('/profile-page', 'dewasa')
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'pramuka1')
  await tap('Masuk')
  await screen.findByRole('heading', { name: 'Dewi Anggraini' })
  await screen.findByRole('tab', { name: 'Jelajah', hidden: true })
})

it('opens an address once the session is known, with the tabs below it', async () => {
  await openSandbox()
  openApp('/info-page')
  await screen.findByRole('tab', { name: 'Jelajah', hidden: true })
  await tap('Kembali')
  await screen.findByRole('tab', { name: 'Jelajah' })
})

it('asks for a sign-in where an account is needed', async () => {
  await openSandbox({ email: '' })
  openApp('/info-page')
  await screen.findByText('Masuk ke Mervosa Dolvek')
})

it('shows the welcome page and why when the back end refuses the session', async () => {
  const { back } = await openSandbox()
  back.switches.failure = 'error'
  openApp('/splash-page')
  await screen.findByText('Server sedang bermasalah')
  await screen.findByText('Mulai')
  expect(cloud.user).toBeDefined()
})

const Broken = () => {
  throw new Error('broken')
}

it('survives a page that breaks', async () => {
  await openSandbox()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(routes['/faq-page'], 'module').mockReturnValue(new Remote(async () => ({ default: Broken })))
  openApp('/faq-page')
  await screen.findByRole('button', { name: 'Coba lagi' })
})
