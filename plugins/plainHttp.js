const { withAndroidManifest } = require('expo/config-plugins')

/**
 * Some customers run the service in their own network, at an address without a certificate. iPhones
 * let such addresses through as they are; Android knows only all or none.
 */
module.exports = config =>
  withAndroidManifest(config, config => {
    config.modResults.manifest.application[0].$['android:usesCleartextTraffic'] = 'true'
    return config
  })
