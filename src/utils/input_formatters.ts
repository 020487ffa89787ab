import { currencyFormatter } from './utility'

/** "\ufe0f" follows a sign that is to be coloured, and would stay behind unseen. */
const EMOJI =
  /(\u00a9|\u00ae|[\u2000-\u3300]|\ud83c[\ud000-\udfff]|\ud83d[\ud000-\udfff]|\ud83e[\ud000-\udfff]|\ufe0f)/g

/** What an input makes of a text that is typed or pasted into it. */
export type InputFormatter = (text: string) => string

export const UpperCaseTextFormatter: InputFormatter = (text) => text.toUpperCase()
/** Phones write typographic apostrophes by themselves: "Ma’ruf" is the same name as "Ma'ruf". */
const withPlainApostrophes: InputFormatter = (text) => text.replace(/[‘’]/g, "'")
export const withoutEmoji: InputFormatter = (text) => withPlainApostrophes(text).replace(EMOJI, '')

/** By what a name is found. Phones put a blank behind a word that they complete, and registers hold two in a row. */
export const asSearched = (text: string) => withPlainApostrophes(text).trim().replace(/\s+/g, ' ').toLowerCase()
export const digitsOnly: InputFormatter = (text) => text.replace(/\D/g, '')
export const withoutBlanks: InputFormatter = (text) => text.replace(/\s/g, '')

/** An amount in rupiah, of a size that can be read. Nobody pays with cents, which a pasted amount may have. */
export const CurrencyInputFormatter: InputFormatter = (text) => {
  const digits = text
    .trim()
    .replace(/,(\d\d?|-)?$/, '')
    // Some banks write "50,000.00".
    .replace(/(,\d{3})\.\d\d$/, '$1')
    .replace(/\D/g, '')
    .slice(0, 12)
  return digits && currencyFormatter(Number(digits))
}
