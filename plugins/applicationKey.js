const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

const KEY = 'Vorn'

/**
 * The template's native side starts the component "main"; this app registers its root under its own
 * key. The bundle's file is called "main" as well, and stays so.
 */
const change = (from, to) => config => {
  const { contents } = config.modResults
  const changed = contents.replace(from, to)
  if (changed === contents) throw new Error(`The native template no longer has: ${from}`)
  config.modResults.contents = changed
  return config
}

const ANDROID_NAME = 'getMainComponentName(): String = '

module.exports = config =>
  withMainActivity(
    withAppDelegate(
      config,
      // Expo's scene delegate reads this name.
      change(
        /class AppDelegate: ExpoAppDelegate.*\n/,
        `$&  var reactNativeFactoryModuleName: String { "${KEY}" }\n`,
      ),
    ),
    change(`${ANDROID_NAME}"main"`, `${ANDROID_NAME}"${KEY}"`),
  )
