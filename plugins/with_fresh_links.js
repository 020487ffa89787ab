const { withMainActivity } = require('expo/config-plugins')

const CREATION = '  override fun onCreate(savedInstanceState: Bundle?) {\n'
const forget = `    val isOld = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isOld) {
      intent.data = null
      for (push in arrayOf("google.message_id", "message_id")) intent.removeExtra(push)
    }
`
/** The one that brings the app back after the system has ended it comes before anybody listens. */
const remember = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`

/** Android hands over the link or push that once opened the app again, when the system has ended it meanwhile. */
module.exports = (config) =>
  withMainActivity(config, (inner) => {
    const { modResults } = inner
    if (!modResults.contents.includes(CREATION)) throw new Error('Links find no place in the native project')
    modResults.contents = modResults.contents
      .replace('import android.os.Bundle\n', (line) => `import android.content.Intent\n${line}`)
      .replace(CREATION, `${remember}${CREATION}${forget}`)
    return inner
  })
