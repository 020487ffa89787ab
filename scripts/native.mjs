/** Generates the native projects in a copy, as builds without Firebase, with it, and with it on one platform have them. */
import { match } from 'node:assert/strict'
import { execSync } from 'node:child_process'
import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'

const settings = {
  GOOGLE_SERVICES_ANDROID: './tests/native/google-services.json',
  GOOGLE_SERVICES_IOS: './tests/native/GoogleService-Info.plist',
  CA_CERTIFICATE: './tests/native/ca.pem',
}
const written = /^(android|ios|\.env|\.expo|\.git|dist.*)$/

/** What no test of the app can see, and one update of a library could take away. */
function check(folder, { GOOGLE_SERVICES_IOS }) {
  const read = (name) => readFileSync(join(folder, name), 'utf8')
  const links = /^(?!.*https" android:host="mervosa\.test).*https" android:host="link\.mervosa\.test"/s
  const manifest = read('android/app/src/main/AndroidManifest.xml')
  match(manifest, links)
  for (const permission of ['AD_ID', 'READ_MEDIA_IMAGES'])
    match(manifest, new RegExp(`permission\\.${permission}" tools:node="remove"`))
  const activity = read('android/app/src/main/java/id/mervosa/app/MainActivity.kt')
  match(activity, /"google\.message_id", "message_id".*super\.onCreate/s)
  match(
    read('ios/Mervosa/Mervosa.entitlements'),
    /domains<\/key>\s*<array>\s*<string>applinks:link\.[\w.]+<\/string>\s*<\/array>/,
  )
  const info = read('ios/Mervosa/Info.plist')
  match(info, /^(?!.*(UIFileSharing|InPlace)).*Localizations<\/key>\s*<array>\s*<string>id</s)
  match(info, /NSMotionUsageDescription<\/key>\s*<string>Mervosa/)
  if (GOOGLE_SERVICES_IOS) match(read('ios/Podfile'), /DisableSPM = true.*WithoutAdIdSupport = true/s)
}

const { GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS } = settings
for (const env of [{}, settings, { GOOGLE_SERVICES_ANDROID }, { GOOGLE_SERVICES_IOS }]) {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  try {
    for (const name of readdirSync('.').filter((name) => !written.test(name)))
      if (name === 'package.json') copyFileSync(name, join(folder, name))
      else symlinkSync(resolve(name), join(folder, name))
    execSync('npx expo prebuild --no-install', { cwd: folder, env: { ...process.env, ...env }, stdio: 'inherit' })
    check(folder, env)
  } finally {
    rmSync(folder, { recursive: true })
  }
}
