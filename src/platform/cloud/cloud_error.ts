/** Why the cloud said no, in the same words whoever serves it. "cancelled": the person closed the choice of accounts. */
export type CloudErrorCode =
  | 'cancelled'
  | 'email-already-in-use'
  | 'invalid-credential'
  | 'invalid-email'
  | 'network-request-failed'
  | 'not-set-up'
  | 'requires-recent-login'
  | 'too-many-requests'
  | 'user-disabled'
  | 'user-not-found'
  | 'user-token-expired'
  | 'wrong-password'

const texts: Record<string, string> = {
  'network-request-failed': 'Tidak ada koneksi internet, silahkan coba lagi',
  'not-set-up': 'Aplikasi ini dibuat tanpa pengaturan Firebase, jadi belum bisa digunakan',
}

/** Its text is for people, where nobody knows better than the code what to tell them. */
export class CloudError extends Error {
  constructor(readonly code: CloudErrorCode | (string & {})) {
    super(texts[code] ?? 'Terjadi kesalahan, silahkan coba lagi')
  }
}
