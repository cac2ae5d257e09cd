const { withAndroidManifest } = require('expo/config-plugins')

/** Some customers run the service in their own network, at an address without a certificate. */
module.exports = config =>
  withAndroidManifest(config, config => {
    config.modResults.manifest.application[0].$['android:usesCleartextTraffic'] = 'true'
    return config
  })
