const NO_ACCOUNT = 'Mohon maaf akun Anda tidak tersedia'
export const DISABLED = 'Akun Anda dinonaktifkan, silakan hubungi Pusat Bantuan'
export const TOO_MANY = 'Terlalu banyak percobaan masuk, coba lagi nanti'
const WRONG = 'Email / password Anda salah'

/** Why the cloud does not let in who gives an address and a password. */
export const passwordReasons: Record<string, string> = {
  'user-not-found': NO_ACCOUNT,
  'invalid-email': NO_ACCOUNT,
  'wrong-password': WRONG,
  // Newer projects do not tell strangers which addresses have an account.
  'invalid-credential': WRONG,
  'too-many-requests': TOO_MANY,
  'user-disabled': DISABLED,
}
