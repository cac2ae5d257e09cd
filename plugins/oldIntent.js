const { withMainActivity } = require('expo/config-plugins')

const START = '    super.onCreate(null)\n  }\n'

/**
 * Android hands the intent that once started the app to every activity that it brings back: the link
 * or notice of last week would open again.
 */
const FORGET = `    val fromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || fromHistory != 0) intent = android.content.Intent()
`

/**
 * When a link restarts an app that Android has ended, the app can't listen yet, and reads the link from
 * the activity's intent. Android leaves the old intent there unless we replace it.
 */
const TAKE_NEW = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`

module.exports = config =>
  withMainActivity(config, config => {
    const { contents } = config.modResults
    if (!contents.includes(START)) throw new Error('The native template starts in another way.')
    config.modResults.contents = contents.replace(START, FORGET + START + TAKE_NEW)
    return config
  })
