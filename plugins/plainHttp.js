const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins')

/**
 * Some customers run the service in their own network, at an address without a certificate. The
 * phones know only all such addresses or none.
 */
const onAndroid = config => {
  config.modResults.manifest.application[0].$['android:usesCleartextTraffic'] = 'true'
  return config
}

const onIphone = config => {
  config.modResults.NSAppTransportSecurity = { NSAllowsArbitraryLoads: true }
  return config
}

module.exports = config => withInfoPlist(withAndroidManifest(config, onAndroid), onIphone)
