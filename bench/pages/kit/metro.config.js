const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// SQLite in the browser is a WebAssembly module.
config.resolver.assetExts.push('wasm')

// Metro keeps what it has translated, and would go on with earlier settings.
config.cacheVersion = JSON.stringify(require('./app.config'))

module.exports = config
