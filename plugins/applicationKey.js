const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

const KEY = 'Vorn'

/**
 * The template's native side starts the component "main"; this app registers its root under its own
 * key. The bundle's file is called "main" as well, and stays so.
 */
const withKey = call => config => {
  const { contents } = config.modResults
  const changed = contents.replace(`${call}"main"`, `${call}"${KEY}"`)
  if (changed === contents) throw new Error(`The native template no longer has ${call}"main".`)
  config.modResults.contents = changed
  return config
}

module.exports = config =>
  withMainActivity(
    withAppDelegate(config, withKey('withModuleName: ')),
    withKey('getMainComponentName(): String = '),
  )
