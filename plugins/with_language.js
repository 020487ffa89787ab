const { withMainActivity, withMainApplication } = require('expo/config-plugins')

/** Only what is set here is taken over: the size of letters, too, would otherwise stay as it is at the start. */
const method = `
  override fun attachBaseContext(base: android.content.Context) {
    val locale = java.util.Locale("id", "ID")
    java.util.Locale.setDefault(locale)
    val language = android.content.res.Configuration().apply { fontScale = 0f; setLocale(locale) }
    super.attachBaseContext(base.createConfigurationContext(language))
  }
`

const addTo = (config) => {
  const { modResults } = config
  const changed = modResults.contents.replace(/^class Main\w+ : .*\{$/m, (start) => `${start}${method}`)
  if (changed === modResults.contents) throw new Error('The language of the app finds no place in the native project')
  modResults.contents = changed
  return config
}

/** What Android itself shows in the app, such as its calendar, is Indonesian on every phone. */
module.exports = (config) => withMainActivity(withMainApplication(config, addTo), addTo)
