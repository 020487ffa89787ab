// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { openApp, tap } from './app'
import { openSandboxAs } from './sandbox'

/**
 * The order is the order in which the dialogs must appear. The numbers in the table below are
 * indexes into this list, so a new entry belongs at the end or shifts them.
 */
const dialogs = [
  ['Selamat Hari Vantrel', 'Tutup'],
  ['Mohon Maaf, Akun Tidak Valid', 'Tutup'],
  ['Versi baru telah tersedia', 'Kembali'],
] as const

it.each([
  ['budi', [0, 2], '/index-page'],
  // An account that is no membership is signed out, not deleted.
  ['tembrak', [0, 1, 2], '/welcome-page'],
] as const)('greets %s with one after the other', async (uid, shown, end) => {
  const { back, remoteValues, requests } = await openSandboxAs(uid)
  Object.assign(remoteValues, { is_vantrel_day: 'true', app_version_android: '99.0.0', app_version_ios: '99.0.0' })
  openApp('/index-page')
  for (const [about, button] of shown.map((index) => dialogs[index])) {
    await waitFor(() => expect(screen.queryByText(about) ?? screen.queryByLabelText(about)).not.toBeNull())
    // Exactly one dialog may be open before the tap. The first two share the button "Tutup", so
    // with both open the tap could not tell them apart.
    await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
    await tap(button)
  }
  await waitFor(() => expect(window.location.pathname).toBe(end))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(back.world.accountOf(uid)).toBeDefined()
  expect(requests).not.toContain('GET user/delete-account')
})
