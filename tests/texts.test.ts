import { expect, it } from 'vitest'
import type { PickedFile } from '@/platform/files'
import { readDynamicLink, writeDynamicLink } from '@/utils/dynamic_links'
import { camelcaseTitle } from '@/utils/extention_utils'
import { extensionOf, safeName } from '@/utils/file_names'
import { getFileSize } from '@/utils/file_utils'
import { linkTo } from '@/utils/linked_text'
import { currencyFormatter, getHashTags, parseHtmlString } from '@/utils/utility'

const sizeOf = (size: number) => getFileSize({ size } as PickedFile)

it.each([
  [currencyFormatter(10000), 'Rp10.000'],
  [currencyFormatter(1250000), 'Rp1.250.000'],
  [currencyFormatter(0), 'Rp0'],
  [getHashTags('halo @budi dan @ani.1, @budi @ a@b.test https://c.test/@d').join(), '@budi,@ani.1,@budi'],
  [parseHtmlString('<p class="a">Siaga &amp; <b>Penggalang</b>&hellip; &#8217;&x;</p>'), 'Siaga & Penggalang… ’&x;'],
  [parseHtmlString('<ul><li>satu</li><li>d<b>u</b>a</li></ul>tiga<br>empat'), 'satu dua tiga empat'],
  [camelcaseTitle('BUDI  santoso S.Pd.'), 'Budi  Santoso S.Pd.'],
  [sizeOf(0), '0 B'],
  [sizeOf(1023), '1023.0 B'],
  [sizeOf(1536), '1.5 KB'],
  [sizeOf(1048576), '1.0 MB'],
  [extensionOf('https://a.test/v1.2/surat tugas.PDF?x=a.b'), 'pdf'],
  [extensionOf('https://a.test/surat'), ''],
  [extensionOf('Surat #12? baru.pdf'), 'pdf'],
  [safeName('../Surat 1/II: "baru"'), '..-Surat 1-II- -baru-'],
  [safeName(`${'Undangan '.repeat(30)}- 12.pdf`), `${'Undangan '.repeat(23).slice(0, 200)}.pdf`],
  [safeName(`${'é'.repeat(120)}a${'😀'.repeat(9)}.pdf`), `${'é'.repeat(100)}.pdf`],
  [safeName(`a${'😀'.repeat(60)}.pdf`), `a${'😀'.repeat(49)}.pdf`],
  [linkTo('humas@mervosa.test'), 'mailto:humas@mervosa.test'],
  [linkTo('HTTP://mervosa.test/@humas'), 'https://mervosa.test/@humas'],
])('writes %s', (written, wanted) => expect(written).toBe(wanted))

it.each([
  [writeDynamicLink('https://mervosa.test/abc'), '/open-deep-link-feed-page', 'abc'],
  ['https://mervosa.test/games/7?x=1', '/open-deep-link-games-page', '7'],
  ['https://mervosa.test/games', undefined, undefined],
  // Only the service that has been shut down knows what these led to.
  ['https://link.mervosa.test/Xy12', undefined, undefined],
])('reads where %s leads', (address, name, arg) => expect(readDynamicLink(address)).toEqual(name && { name, arg }))
