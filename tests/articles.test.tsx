// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { expect, it, vi } from 'vitest'
import { HtmlEditor } from '@/components/forms/html_editor'
import { HtmlView } from '@/components/media/html_view'
import { VideoView } from '@/components/media/video_view'
import { Embedded } from '@/platform/html_embedded'
import { HtmlInput } from '@/platform/html_input'
import * as links from '@/platform/links'
import { Field } from '@/state/form'
import { type Block, type Paragraph, readHtml } from '@/utils/html_reader'
import { readableOn } from '@/utils/readable_color'
import { show } from './show'

vi.mock('@/platform/html_input')

/** The paragraphs as they are read, each with its marker. */
const linesOf = (html: string) => readHtml(html).flatMap(lineOf)
const lineOf = (block: Block): string | string[] => {
  if ('picture' in block) return block.picture
  if ('isLine' in block) return '---'
  if ('rows' in block)
    return block.rows.map((row) => row.map(({ blocks }) => blocks.flatMap(lineOf).join(' ')).join(' | '))
  return (
    (block.marker ? `${block.marker} ` : '') +
    block.pieces
      .map(({ text }) => text)
      .join('')
      .trimEnd()
  )
}

it.each([
  ['<p>Siaga &amp;\n  <b>Penggalang</b> </p><p>&nbsp;</p>lalu<br>pulang<br/>', ['Siaga & Penggalang', 'lalu\npulang']],
  ['<ol><li><p>satu</p><ul><li>a</li></ul></li><li>dua</li></ol>', ['1. satu', '• a', '2. dua']],
  ['<table><tr><td>Luas</td><td>:</td><td>3 m<sup>2</sup></td></tr></table>', ['Luas | : | 3 m²']],
  [
    '<table><tr><th rowspan=2>Senin<th>08.00<td><p>Apel<tr><td></td><td>Lomba</table>lalu',
    ['Senin | 08.00 | Apel', ' |  | Lomba', 'lalu'],
  ],
  ['<table><tr><td><b> </b></td></tr></table>', []],
  ['10<sup><b>-3</b></sup> dan 10<b><sup>2</sup></b>', ['10⁻³ dan 10²']],
  ['<ol start="3"><li>tiga<li>empat</ol>', ['3. tiga', '4. empat']],
  [
    '<ul><li>a</li><li><br></li></ul>lalu<ol><li><img src="https://x/1.png"></ol>b',
    ['• a', 'lalu', 'https://x/1.png', 'b'],
  ],
  ['<center>Judul</center>isi<header>lalu</header>', ['Judul', 'isi', 'lalu']],
  ['&frac12; kg, 30&deg;C &ndash; &yuml;&apos;&x;', ["½ kg, 30°C – ÿ'&x;"]],
  ['5 < 6 dan <tidak-ada>7</tidak-ada><!-- 8 --><?xml 9 ?>', ['5 < 6 dan 7']],
  ['<pre>satu\n  dua</pre><hr>', ['satu\n  dua', '---']],
  // What would run, ask for something or come from elsewhere.
  ['aman<script>alert("<p>x</p>")</script><style>p{}</style><iframe src="//x"></iframe><script>alert(1)', ['aman']],
  ['<form>Nama <input value="x"><select><option>x</option></select><button>Kirim</button></form>', ['Nama']],
  ['<img src="http://x/1.png"><img src="//x/2.png">', ['https://x/1.png', 'https://x/2.png']],
  ['<img src=javascript:x()><img src="data:image/svg+xml;x"><svg><a>x</a></svg>', []],
  [
    '<img alt="" src="https://x/1.png?a=1&amp;b=2"><img src=http://sandbox/api/files/1.png>',
    ['https://x/1.png?a=1&b=2', 'http://sandbox/api/files/1.png'],
  ],
])('reads %s', (html, lines) => expect(linesOf(html)).toEqual(lines))

it.each(['<', '<a"', '<p>', '<b>x', '<b style="color:red">', '</b>', '<li>x', '<!', '&amp; '])(
  'reads a long text of %s as fast as any other',
  (part) => {
    // What it works, not how long it waits for its turn on a busy machine.
    const start = process.cpuUsage()
    readHtml(part + 'a'.repeat(100_000))
    readHtml(part.repeat(50_000))
    expect(process.cpuUsage(start).user / 1000).toBeLessThan(1500)
  },
)

it('takes over the looks that an author can choose, and none that only came along', () => {
  const lookOf = (style: string) => {
    const [block] = readHtml(`<p style="margin-left:80px"><span style="${style}">x</span></p>`) as Paragraph[]
    expect(block?.depth).toBe(2)
    return block?.pieces[0]?.look
  }
  expect(lookOf("font-family: 'Arial'; color: rgb(211, 47, 47); font-size: 18pt")).toEqual({
    color: 'rgb(211, 47, 47)',
    fontSize: 24,
  })
  expect(lookOf('color: hsl(0, 75%, 60%)')).toEqual({})
  expect(lookOf('font-weight: inherit')).toEqual({})
  expect(readHtml('<font color="#ff0000">x</font>')).toMatchObject([{ pieces: [{ look: { color: '#ff0000' } }] }])
  expect(readHtml('<b style="font-weight:normal">x</b>')).toMatchObject([{ pieces: [{ look: { fontWeight: '400' } }] }])
  expect(lookOf('color: #000000; background-color: #FFFFFF; font-size: 400px; position: fixed')).toEqual({
    fontSize: 32,
  })
})

it.each([
  ['#D32F2F', '#FAFAFA', '#d32f2f'],
  ['#D32F2F', '#121212', '#d74444'],
  ['#F9F9F9', '#FFF176', '#646464'],
])('shows %s on %s as %s', (color, ground, shown) => expect(readableOn(ground, color)).toBe(shown))

it('shows an article whose links open, and whose author has no say in its looks', async () => {
  const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)
  show(
    <HtmlView
      html={`<h2 onclick="alert(1)">Judul</h2><div style="position:fixed;inset:0;color:#fff"><a href="https://mervosa.test/?a&amp;b">buka</a>
        <a href="mailto:humas@mervosa.test">tulis</a> <a href="tel:+62211234">telepon</a>
        <a href=" java&#115;cript:alert(1)">jangan</a> <b style="color:#fff">tebal</b></div>`}
    />,
  )
  for (const link of screen.getAllByRole('link')) fireEvent.click(link)
  const opened = ['https://mervosa.test/?a&b', 'mailto:humas@mervosa.test', 'tel:+62211234']
  expect(openLink.mock.calls).toEqual(opened.map((address) => [address]))

  expect(screen.getByText('tebal').getAttribute('style')).toBe('font-weight: 700;')
  expect(document.body.innerHTML).not.toMatch(/onclick|javascript|inset/)
})

it.each([
  'dQw4w9WgXcQ',
  'https://www.youtube.com/watch?v=dQw4w9WgXcQ',
  'http://m.youtube.com/watch?app=desktop&v=dQw4w9WgXcQ&t=3s',
  'https://youtu.be/dQw4w9WgXcQ?si=abc',
  'youtube.com/shorts/dQw4w9WgXcQ',
  'https://www.youtube-nocookie.com/embed/dQw4w9WgXcQ?rel=0',
  'https://youtube.com/live/dQw4w9WgXcQ/',
])('plays %s, once the player can be reached', async (address) => {
  const fetch = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(new Response())
  vi.stubGlobal('fetch', fetch)
  show(<VideoView address={address} />)
  await screen.findByText(/Periksa koneksi/)
  fireEvent.click(screen.getByRole('button', { name: 'Coba lagi' }))
  const player = (await screen.findByTitle('Video')) as HTMLIFrameElement
  expect(player.src).toContain('https://www.youtube.com/embed/dQw4w9WgXcQ?')
})

it.each(['', 'video', 'https://vimeo.test/dQw4w9WgXcQ', 'https://youtube.com/@saluran', 'javascript:alert(1)'])(
  'says that %j is no video',
  (address) => {
    show(<VideoView address={address} />)
    screen.getByText('Video tidak tersedia')
  },
)

it('keeps a video in an article while somebody writes in it, and takes none from elsewhere', () => {
  const embedded = new Embedded()
  const video = '<iframe src="https://youtube.com/embed/a?b&amp;c" onload="x()"></iframe>'
  const covered = embedded.cover(`<p>Lihat</p>${video}<video src="b.mp4"></video>`)
  expect(covered).not.toMatch(/iframe|<video/)
  expect(embedded.uncover(covered)).toBe(`<p>Lihat</p>${video}<video src="b.mp4"></video>`)
  expect(new Embedded().uncover(covered)).toBe('<p>Lihat</p>')
})

it('holds what is written with its pictures, and nothing while there is nothing to read', async () => {
  const editor = { setHtml: vi.fn() }
  let props = {} as ComponentProps<typeof HtmlInput>
  vi.mocked(HtmlInput).mockImplementation((given) => {
    props = given
    Object.assign(given.ref as object, { current: editor })
    return <p />
  })
  const write = (html: string) => act(() => props.onChange(html))
  const field = new Field('Isi', '<p>lama</p>')
  show(<HtmlEditor field={field} />)
  await waitFor(() => expect(props.load()).toBe('<p>lama</p>'))

  act(() => props.onPicture('picture:0', 'data:image/png;base64,AAAA'))
  write('<p><img src="picture:0"></p>')
  expect(field.value).toBe('<p><img src="data:image/png;base64,AAAA"></p>')
  write('<p><br></p>')
  expect(field).toMatchObject({ value: '', error: 'Isi tidak boleh kosong' })
  expect(editor.setHtml).not.toHaveBeenCalled()
  act(() => field.reset('<p>lain</p>'))
  expect(editor.setHtml).toHaveBeenCalledWith('<p>lain</p>')
})
