// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { openApp, tap } from './app'
import { openSandbox } from './sandbox'

it('greets one after the other, and deletes no account when a greeting is closed', async () => {
  const { back, remoteValues, requests } = await openSandbox({ email: 'tembrak@mervosa.test' })
  Object.assign(remoteValues, { is_vantrel_day: 'true', app_version_android: '99.0.0', app_version_ios: '99.0.0' })
  openApp('/index-page')
  for (const [about, button] of [
    ['Selamat Hari Vantrel', 'Tutup'],
    ['Mohon Maaf, Akun Tidak Valid', 'Tutup'],
    ['Versi baru telah tersedia', 'Kembali'],
  ] as const) {
    await waitFor(() => expect(screen.queryByText(about) ?? screen.queryByLabelText(about)).not.toBeNull())
    await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
    await tap(button)
  }
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(back.world.accountOf('tembrak')).toBeDefined()
  expect(requests).not.toContain('GET user/delete-account')
  expect(window.location.pathname).toBe('/index-page')
})
