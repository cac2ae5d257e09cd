const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

const KEY = 'Vorn'

/** The template's native side starts the component "main"; this app registers its root under its own key. */
function replaceKey(config) {
  const { contents } = config.modResults
  const changed = contents.replace(/"main"/g, `"${KEY}"`)
  if (changed === contents) throw new Error('The native template no longer names the component "main".')
  config.modResults.contents = changed
  return config
}

module.exports = config => withMainActivity(withAppDelegate(config, replaceKey), replaceKey)
