/** The first of these that the text does not match says why. */
const matching =
  (...rules: [RegExp, string][]) =>
  (text: string) =>
    rules.find(([pattern]) => !pattern.test(text))?.[1]

const emailValidation = matching(
  [/./, 'Email tidak boleh kosong'],
  [/^(?=.{1,255}$)[\w.-]+@[\w.-]+\.[a-z]{2,5}$/i, 'Format yang dimasukkan tidak sesuai '],
)

export const isSameEmail = (one: string, other: string) => one.toLowerCase() === other.toLowerCase()

/** Checks of a `Field`: each answers why the text will not do, or nothing. */
export const Validator = {
  emptyValidation: matching([/\S/, 'Form tidak boleh kosong']),
  emailValidation: (text: string) => emailValidation(text.trim()),
  passwordValidation: matching(
    [/./, 'Password tidak boleh kosong'],
    [/^.{8}/, '8 karakter alfanumerik dengan huruf kecil dan besar'],
  ),
  passwordRegisterValidation: matching(
    [/./, 'Form tidak boleh kosong'],
    [/^.{8}/, 'Password minimal harus 8 karakter'],
    [/[A-Z]/, 'Password harus mengandung huruf besar'],
    [/[a-z]/, 'Password harus mengandung huruf kecil'],
    [/[0-9]/, 'Password harus mengandung angka'],
    [/[!@#$&*~]/, 'Password harus mengandung karakter khusus'],
  ),
  topUpValidation(text: string) {
    const digits = text.replace(/\D/g, '')
    if (digits && Number(digits) < 10_000) return 'Minimal Top Up Rp10.000'
    if (Number(digits) > 20_000_000) return 'Maksimal Top Up Rp20.000.000'
  },
}
