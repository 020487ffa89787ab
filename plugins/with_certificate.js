/**
 * Config plugin that makes the Android project trust an extra certificate. One step writes the
 * certificate and two network settings into the native folders, and another points the manifest at
 * them by name, so file names and references have to stay in step.
 */
const { copyFileSync, mkdirSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

/** The development server speaks http, which only debug builds may. */
const trust = (isDebug) => `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <base-config cleartextTrafficPermitted="${isDebug}">
    <trust-anchors>
      <certificates src="system" />
      <certificates src="@raw/ca_certificate" />
    </trust-anchors>
  </base-config>
</network-security-config>
`

function writeFiles(config, certificate) {
  const { projectRoot, platformProjectRoot } = config.modRequest
  const folder = (...names) => {
    const path = join(platformProjectRoot, 'app/src', ...names)
    mkdirSync(path, { recursive: true })
    return path
  }
  copyFileSync(join(projectRoot, certificate), join(folder('main/res/raw'), 'ca_certificate.pem'))
  writeFileSync(join(folder('main/res/xml'), 'network_security_config.xml'), trust(false))
  // Files under debug replace those of the same name under main, so plain http is open to debug
  // builds only.
  writeFileSync(join(folder('debug/res/xml'), 'network_security_config.xml'), trust(true))
  return config
}

/** Android trusts this certificate beside its own; an iPhone takes one from its settings only. */
module.exports = (config, certificate) =>
  withAndroidManifest(withDangerousMod(config, ['android', (inner) => writeFiles(inner, certificate)]), (inner) => {
    const [application] = inner.modResults.manifest.application
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config'
    return inner
  })
