import { fireEvent, screen } from '@testing-library/react'
import { withAddress } from '@/platform/files.web'
import type { HtmlTextProps } from '@/platform/html_text'
import { tap } from './app'

type Props = Pick<HtmlTextProps, 'spoken' | 'load' | 'onChange'>

/** Stands in for the editor, which needs a browser: what is typed counts as HTML. */
export const HtmlInput = ({ spoken, load, onChange }: Props) => (
  <textarea
    aria-label={`${spoken['aria-label']}`}
    defaultValue={`${load()}`}
    onChange={({ target }) => onChange(target.value)}
  />
)

URL.createObjectURL = () => 'blob:foto'
/** Stand in for the gallery, which always has one small picture. */
export const chooseImages = async () => [{}]
export const shrinkImage = async () => withAddress(new File(['isi'], 'foto.jpg'))

/** Stands in for those of the sandbox, which are files. */
export const photo = () => new Uint8Array([1])

export async function pickPhoto() {
  fireEvent.click(await screen.findByText('Pilih gambar dari galeri Anda'))
  await tap('Galeri')
  await screen.findByRole('button', { name: /^Hapus gambar/ })
}
