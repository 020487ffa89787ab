/** Generates the native projects in a copy, as builds without Firebase, with it, and with it on one platform have them. */
import { execSync } from 'node:child_process'
import { copyFileSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'

const settings = {
  GOOGLE_SERVICES_ANDROID: './tests/native/google-services.json',
  GOOGLE_SERVICES_IOS: './tests/native/GoogleService-Info.plist',
  CA_CERTIFICATE: './tests/native/ca.pem',
}
const written = /^(android|ios|\.env|\.expo|\.git|dist.*)$/

const { GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS } = settings
for (const env of [{}, settings, { GOOGLE_SERVICES_ANDROID }, { GOOGLE_SERVICES_IOS }]) {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  try {
    for (const name of readdirSync('.').filter((name) => !written.test(name)))
      if (name === 'package.json') copyFileSync(name, join(folder, name))
      else symlinkSync(resolve(name), join(folder, name))
    execSync('npx expo prebuild --no-install', { cwd: folder, env: { ...process.env, ...env }, stdio: 'inherit' })
  } finally {
    rmSync(folder, { recursive: true })
  }
}
