// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { autorun } from 'mobx'
import { expect, it, vi } from 'vitest'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { WizardPage } from '@/components/pages/wizard_page'
import { routes } from '@/routes'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { Wizard } from '@/state/wizard'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'

const isAt = (title: string) => screen.findByRole('heading', { name: title })

/** Opens a wizard in the place of a page of the app. */
async function openWizard(send: () => Promise<unknown>, finish: () => Promise<unknown>) {
  const step = (title: string) => {
    const field = new Field(title, '')
    return { title, form: new Form({ field }), view: () => <CustomTextField field={field} /> }
  }
  const [first, second, award] = [step('Nama'), step('Alamat'), step('Penghargaan')]
  const isLeftOut = () => first.form.fields.field.value === 'Teladan'
  const last = { title: 'Konfirmasi', view: () => <AppText>Sudah benar?</AppText> }
  const wizard = new Wizard([first, { ...second, send }, { ...award, isLeftOut }, last], { run: finish })
  const module = new Remote(async () => ({ default: () => <WizardPage title="Formulir" wizard={wizard} /> }))
  vi.spyOn(routes['/info-page'], 'module').mockReturnValue(module as never)
  await openSandbox()
  openApp('/info-page')
  await isAt('Nama')
}

it('goes on from valid steps only, sends each once more after a change, and keeps all after a failure', async () => {
  const send = vi.fn(async () => {})
  const finish = vi.fn(async () => {}).mockRejectedValueOnce(new Error('Koneksi terputus'))
  await openWizard(send, finish)
  await tap('Selanjutnya')
  await screen.findByText('Nama tidak boleh kosong')
  await fill('Nama', 'Teladan')
  await tap('Selanjutnya')
  await fill('Alamat', 'Jl. Merdeka')
  await tap('Selanjutnya')
  await isAt('Konfirmasi')

  await tap('1. Nama')
  await fill('Nama', 'Budi')
  expect(screen.queryByRole('button', { name: '3. Penghargaan' })).toBeNull()
  await fill('Nama', 'Teladan')
  await tap('3. Konfirmasi')
  await isAt('Konfirmasi')
  expect(send).toHaveBeenCalledTimes(2)

  await tap('Ajukan')
  await screen.findByText('Koneksi terputus')
  await tap('Ajukan')
  await waitFor(() => expect(Nav.opened()).toHaveLength(1))
  expect(screen.queryByText('Keluar dari formulir?')).toBeNull()
})

/** A back end that answers when the test says so. */
function slowly() {
  let end = () => {}
  const isOver = new Promise<void>((resolve) => {
    end = resolve
  })
  return { send: () => isOver, answer: () => end() }
}
async function leaveOverlay() {
  fireEvent.keyDown(await screen.findByRole('dialog'), { key: 'Escape' })
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
}

it('leaves what is on its way as it is, and lets people read on meanwhile', async () => {
  const { send, answer } = slowly()
  await openWizard(send, vi.fn())
  await fill('Nama', 'Teladan')
  await tap('Selanjutnya')
  await fill('Alamat', 'Jl. Merdeka')
  await tap('Selanjutnya')
  await leaveOverlay()
  await fill('Alamat', 'Jl. Sudirman')
  await screen.findByText('Masih dikirim. Mohon tunggu sebentar')
  expect(screen.getByLabelText<HTMLInputElement>('Alamat').value).toBe('Jl. Merdeka')
  await tap('1. Nama')
  await isAt('Nama')
  await tap('Kembali')
  await screen.findByText(/^Masih dikirim. Bila gagal/)
  await tap('Tidak')
  answer()
  await screen.findByRole('button', { name: '3. Konfirmasi' })
  await isAt('Nama')
})

it('shows what has changed to those who did not wait for the answer', async () => {
  const load = vi.fn(async () => 'Menunggu')
  const list = new Remote(load)
  const { send, answer } = slowly()
  await openWizard(
    vi.fn(async () => {}),
    send,
  )
  const stop = autorun(() => list.value)
  await fill('Nama', 'Teladan')
  await tap('Selanjutnya')
  await fill('Alamat', 'Jl. Merdeka')
  await tap('Selanjutnya')
  await tap('Ajukan')
  await leaveOverlay()
  act(Nav.back)
  await tap('Ya')
  await waitFor(() => expect(Nav.opened()).toHaveLength(1))
  await list.reload()
  answer()
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2))
  stop()
})

it('opens the step that keeps it from being sent', async () => {
  let fault: string | undefined
  const nama = new Field('Nama', 'Budi', () => fault)
  const step = { title: 'Nama', form: new Form({ nama }), view: () => <AppText>Nama</AppText> }
  const finish = vi.fn()
  const wizard = new Wizard([step, { ...step, title: 'Alamat', form: undefined }], { run: finish })
  await wizard.next()
  fault = 'Nama tidak sesuai dengan alamat'
  await wizard.next()
  expect([wizard.index, nama.error, finish.mock.calls.length]).toEqual([0, fault, 0])
})

it('leads nobody on who reads an earlier step meanwhile', async () => {
  const { send, answer } = slowly()
  const titles = ['Nama', 'Alamat', 'Sekolah', 'Konfirmasi']
  const steps = titles.map((title) => ({ title, view: () => <AppText>{title}</AppText> }))
  const wizard = new Wizard(
    steps.map((step, index) => (index === 1 ? { ...step, send } : step)),
    { run: vi.fn() },
  )
  wizard.index = 1
  const opened = wizard.open(3)
  LoadingUtils.leave()
  wizard.back()
  answer()
  await opened
  expect(wizard.index).toBe(0)
})

it('asks before it is left, and only when something would be lost', async () => {
  const nama = new Field('Nama', '')
  const step = { title: 'Nama', form: new Form({ nama }), view: () => <AppText>Nama</AppText> }
  const wizard = new Wizard(
    [
      { ...step, send: async () => {} },
      { ...step, title: 'Alamat', form: undefined },
    ],
    {
      run: async () => {},
    },
  )
  nama.set('Budi')
  await wizard.next()
  expect([wizard.index, wizard.isStarted]).toEqual([1, false])
  nama.set('Ani')
  expect(wizard.isStarted).toBe(true)

  await openWizard(vi.fn(), vi.fn())
  await fill('Nama', 'Budi')
  await tap('Kembali')
  await tap('Tidak')
  expect(screen.getByLabelText<HTMLInputElement>('Nama').value).toBe('Budi')
  await fill('Nama', '')
  await tap('Kembali')
  await waitFor(() => expect(Nav.opened()).toHaveLength(1))
})
