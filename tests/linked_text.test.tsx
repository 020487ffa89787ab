// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { UrlText } from '@/components/widgets/url_text'
import { partsOf } from '@/utils/linked_text'
import { Nav } from '@/utils/navigation'
import { openSandbox } from './sandbox'
import { show } from './show'

// A dot inside a name belongs to it, but dots at its end do not. A sign right after a letter or
// digit starts no link, which leaves out mail addresses and C#4. An address keeps its own @ and #
// and loses the closing full stop or exclamation mark; other schemes than http and https stay
// plain text.
it.each([
  ['Hai @budi, apa kabar', ['@budi']],
  ['@budi a b\n@ayu_sinaga(#kemah)', ['@budi', '@ayu_sinaga', '#kemah']],
  ['@kakak.dewi... dan @ayu.', ['@kakak.dewi', '@ayu']],
  ['Siap kak..@budi, makasih@.ayu. Lagu C#4', ['@budi', '@.ayu']],
  ['Surel budi@mervosa.test, info@smk-1.sch.id, 50@#, # dan @', []],
  [
    'Lihat https://a.test/x?id=1&b=@budi#isi. Atau Https://b.test!',
    ['https://a.test/x?id=1&b=@budi#isi', 'Https://b.test'],
  ],
  ['javascript://a.test file:///etc/passwd ftp://a.test http://', []],
])('finds the links of %j', (text, links) => {
  const parts = partsOf(text)
  expect(parts.filter(({ kind }) => kind).map(({ text }) => text)).toEqual(links)
  // Joined again, the parts must give the text back, so no character is lost or doubled between
  // links.
  expect(parts.map(({ text }) => text).join('')).toBe(text)
})

it('opens the page of who is mentioned, and says when there is nobody', async () => {
  await openSandbox()
  const open = vi.spyOn(Nav, 'to').mockResolvedValue()
  show(<UrlText text="Hai @gudep dan @entah" />)
  // The unknown name comes first, while the spy has no calls yet that could hide a wrong one.
  fireEvent.click(await screen.findByRole('link', { name: '@entah' }))
  await screen.findByText('Mohon maaf, Akun tidak tersedia')
  expect(open).not.toHaveBeenCalled()
  fireEvent.click(await screen.findByRole('link', { name: '@gudep' }))
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith('/profile-page', 'gudep'))
})
