/*
 * Pins down what the form rules answer and how typed text is rewritten, by pairs of input and
 * expected result. A rule gives a message for text it refuses and undefined for text it accepts.
 */
import { expect, it } from 'vitest'
import { asSearched, CurrencyInputFormatter, withoutBlanks, withoutEmoji } from '@/utils/input_formatters'
import { Validator } from '@/utils/validator'

/**
 * The space at the end belongs to the message, since the comparison is exact.
 */
const FORM = 'Format yang dimasukkan tidak sesuai '

// The rows sit close to the limits: 9.999 is too little and 20.000.000 is still accepted, but one
// more is not. The long address has 251 letters and five further characters, 256 in all.
it.each<[keyof typeof Validator, string, string | undefined]>([
  ['emptyValidation', '', 'Form tidak boleh kosong'],
  ['emptyValidation', ' \n', 'Form tidak boleh kosong'],
  ['emailValidation', ' Budi.S@Mervosa.OR.id ', undefined],
  ['emailValidation', '  ', 'Email tidak boleh kosong'],
  ['emailValidation', 'budi@mervosa', FORM],
  ['emailValidation', 'budi@mervosa.museum', FORM],
  ['emailValidation', `${'a'.repeat(251)}@b.id`, FORM],
  ['passwordValidation', '', 'Password tidak boleh kosong'],
  ['passwordValidation', 'abc', '8 karakter alfanumerik dengan huruf kecil dan besar'],
  ['passwordValidation', 'abcdefgh', undefined],
  ['passwordRegisterValidation', 'aB1!aaa', 'Password minimal harus 8 karakter'],
  ['passwordRegisterValidation', 'abcdefgh', 'Password harus mengandung huruf besar'],
  ['passwordRegisterValidation', 'Abcdefgh', 'Password harus mengandung angka'],
  ['passwordRegisterValidation', 'Abcdefg1%', 'Password harus mengandung karakter khusus'],
  ['passwordRegisterValidation', 'Abcdefg1!', undefined],
  ['topUpValidation', 'Rp9.999', 'Minimal Top Up Rp10.000'],
  ['topUpValidation', '20.000.000', undefined],
  ['topUpValidation', '20000001', 'Maksimal Top Up Rp20.000.000'],
  ['topUpValidation', '', undefined],
])('%s of "%s" says %s', (rule, text, message) => {
  expect(Validator[rule](text)).toBe(message)
})

// A digit typed behind a formatted amount regroups it, so 'Rp1.0005' becomes 'Rp10.005'. Two
// digits after the last separator are dropped as decimals, while three are a group of thousands.
it('forms what is typed', () => {
  const amounts = {
    'Rp1.0005': 'Rp10.005',
    'Rp 1.500.000,00': 'Rp1.500.000',
    '150000,-': 'Rp150.000',
    'Rp 50,000.00 ': 'Rp50.000',
    '1,500,000': 'Rp1.500.000',
    '150000000': 'Rp150.000.000',
    Rp: '',
  }
  for (const [typed, shown] of Object.entries(amounts)) expect(CurrencyInputFormatter(typed)).toBe(shown)
  expect(withoutBlanks(withoutEmoji('ra ha😀sia©❤️'))).toBe('rahasia')
  expect(asSearched('Budi  Ma’ruf ')).toBe("budi ma'ruf")
})
