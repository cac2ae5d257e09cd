const { withAndroidManifest } = require('expo/config-plugins')

const NAME = 'android.permission.READ_MEDIA_IMAGES'

/** The screenshot library allows this permission on Android 13 only; pictures need it on later ones too. */
module.exports = config =>
  withAndroidManifest(config, config => {
    const permissions = config.modResults.manifest['uses-permission'] ?? []
    const entry = permissions.find(permission => permission.$['android:name'] === NAME)
    if (!entry) throw new Error(`The manifest no longer asks for ${NAME}.`)
    entry.$['tools:remove'] = 'android:minSdkVersion,android:maxSdkVersion'
    return config
  })
