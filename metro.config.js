const { getConfig } = require('expo/config')
const { getDefaultConfig } = require('expo/metro-config')
const { createHash } = require('node:crypto')

const config = getDefaultConfig(__dirname)

// SQLite in the browser is a WebAssembly module.
config.resolver.assetExts.push('wasm')

// The app's configuration, settings included, is written into the browser build. Metro keeps what
// it has translated, and would go on with the settings of an earlier build.
const { _internal, ...written } = getConfig(__dirname).exp
config.cacheVersion = createHash('md5').update(JSON.stringify(written)).digest('hex')

module.exports = config
