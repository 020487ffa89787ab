import { type BackEnd, Envelope } from './core'
import { signIn } from './sign_in'

/** What the app's cloud does for it when no real one is set up: sign-in and remote values. */
export function cloud(back: BackEnd) {
  const remoteValues: Record<string, string> = {
    is_maintenance: 'false',
    app_version_android: '1.0.0',
    app_version_ios: '1.0.0',
    force_update: 'false',
    force_logout_version: '1',
    is_vantrel_day: 'false',
    customer_service: '628111000222',
    limit_rto: '10',
    compress_quality: '60',
    option_confirmation: 'Saya menyetujui syarat dan ketentuan||Saya menyetujui kebijakan privasi',
  }
  signIn(back)
  back.open('GET', 'cloud/remote-values', () => new Envelope(remoteValues))

  return remoteValues
}
