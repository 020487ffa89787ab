/** Why the cloud said no, in the same words whoever serves it. "cancelled": the person closed the choice of accounts. */
export type CloudErrorCode =
  | 'cancelled'
  | 'email-already-in-use'
  | 'invalid-credential'
  | 'invalid-email'
  | 'network-request-failed'
  | 'requires-recent-login'
  | 'too-many-requests'
  | 'user-not-found'
  | 'wrong-password'

export class CloudError extends Error {
  constructor(readonly code: CloudErrorCode | (string & {})) {
    super(code)
  }
}
