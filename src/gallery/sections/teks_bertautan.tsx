/*
 * Gives `UrlText` mentions, a hashtag, a link and an email address, once whole and once repeated
 * five times within three lines.
 */
import { UrlText } from '@/components/widgets/url_text'

const text = `@budi dan @gudep, jangan lupa #kemah bulan depan! Daftar di https://mervosa.test/daftar?id=7.
Surel: panitia@mervosa.test`

export default {
  UrlText: () => (
    <>
      <UrlText text={text} variant="bodyLarge" />
      <UrlText text={`${text} `.repeat(5)} maxLines={3} />
    </>
  ),
}
